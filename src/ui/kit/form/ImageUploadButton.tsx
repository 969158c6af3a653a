/*
 * Puts ordinary buttons in front of a hidden native file field. A click on "Replace" or on the
 * single upload button is passed on to the field, whose change event reports the file, while
 * "Remove" reports null without opening anything. No picture is kept here: `imageUrl` alone
 * decides which buttons are shown, so the owner has to update it after each report.
 */
import { type MouseEvent, useRef } from 'react'
import { Delete, Icon, Upload } from '../../icons'
import { Button } from '../base/Button'
import { ButtonRow } from '../base/ButtonRow'
import { classNames } from '../base/class-names'
import styles from './ImageUploadButton.module.css'

interface ImageUploadButtonProps {
  /** The picture to replace or to remove. */
  imageUrl?: string
  /** Gets the chosen file, nothing where none was chosen, or null where the picture was removed. */
  onChange: (file: File | null | undefined) => void
  /**
   * Called for a first choice and for a replacement, right after the chooser was asked to open and
   * before any file is known.
   */
  onOpenChooseFile?: () => void
  uploadButtonLabel?: string
  className?: string
  'aria-describedby'?: string
}

/**
 * Also the list by which ImageInput checks dropped files, so a type added here is accepted both
 * ways.
 */
export const imageTypes = ['image/png', 'image/jpeg', 'image/gif']

export function ImageUploadButton({
  imageUrl,
  onChange,
  onOpenChooseFile,
  uploadButtonLabel = 'Choose file',
  className,
  'aria-describedby': describedBy,
}: ImageUploadButtonProps) {
  const chooserRef = useRef<HTMLInputElement>(null)
  // `as const` keeps the literal types, so that the spread fits props that take only certain
  // words.
  const look = { importance: 'secondary', size: 'small', 'aria-describedby': describedBy } as const

  function openChooser(event: MouseEvent) {
    event.preventDefault()
    chooserRef.current?.click()
    onOpenChooseFile?.()
  }

  function remove() {
    // Or the same file could not be chosen again.
    if (chooserRef.current) chooserRef.current.value = ''
    // Emptying the field by script fires no change event, so the removal has to be reported by
    // hand.
    onChange(null)
  }

  return (
    <ButtonRow className={classNames(styles.buttons, className)}>
      <input
        ref={chooserRef}
        hidden
        type="file"
        accept={imageTypes.join(', ')}
        onChange={(event) => onChange(event.target.files?.[0])}
      />
      {imageUrl ? (
        <>
          <Button {...look} iconStart={<Icon glyph={Upload} color="secondary" />} onClick={openChooser}>
            Replace
          </Button>
          <Button {...look} iconStart={<Icon glyph={Delete} color="secondary" />} onClick={remove}>
            Remove
          </Button>
        </>
      ) : (
        <Button {...look} onClick={openChooser}>
          {uploadButtonLabel}
        </Button>
      )}
    </ButtonRow>
  )
}
