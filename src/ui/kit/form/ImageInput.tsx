/*
 * Keeps one picture as a URL in its own state and shows it as the background of a drop zone. Files
 * come in through the zone's drop handler or through an ImageUploadButton, and both ways end in
 * `changeFile`, which updates the state and then tells the owner. Without a picture the button
 * sits inside the zone; with one, a second instance below it offers to replace or remove. Loading
 * hides the picture and the buttons but keeps the state.
 */
import { type CSSProperties, type DragEvent, type ReactNode, useEffect, useId, useState } from 'react'
import { Icon, Photo } from '../../icons'
import { classNames } from '../base/class-names'
import { Flex } from '../base/Flex'
import { Text } from '../base/Text'
import { CaptionText } from '../display/CaptionText'
import { InlineMessage } from '../display/InlineMessage'
import { Loading } from '../display/Loading'
import { cssUrl } from '../display/use-picture'
import styles from './ImageInput.module.css'
import { ImageUploadButton, imageTypes } from './ImageUploadButton'

interface ImageInputProps extends Pick<CSSProperties, 'backgroundSize' | 'height' | 'width'> {
  /** The picture at first; from then on only the user changes it. */
  imageUrl?: string
  /** Uploading the file is up to the owner. */
  onFileChange: (file: File | null | undefined) => void
  isLoading?: boolean
  hint?: ReactNode
  /** Takes the place of the hint. */
  error?: ReactNode
}

/** A picture from the phone, chosen or dropped. */
export function ImageInput({
  imageUrl,
  onFileChange,
  isLoading = false,
  hint,
  error,
  height = '188px',
  width,
  backgroundSize = 'cover',
}: ImageInputProps) {
  // Error and hint share one id, because only one of them is rendered at a time; the buttons can
  // point to it in either case.
  const noteId = `ImageInput__hint-${useId()}`
  const [picture, setPicture] = useState(imageUrl)
  const [isDraggedOver, setIsDraggedOver] = useState(false)
  const isShown = Boolean(picture) && !isLoading

  // An object URL keeps its file in memory until it is revoked. The cleanup runs when another
  // picture takes its place and on unmount; a URL that came from the owner does not start with
  // "blob:" unless it is an object URL too, and is left alone.
  useEffect(() => {
    if (picture?.startsWith('blob:')) return () => URL.revokeObjectURL(picture)
  }, [picture])

  function changeFile(file: File | null | undefined) {
    // Null and undefined both empty the zone, but the owner gets the value as it came and can tell
    // a removal from an empty choice.
    setPicture(file ? URL.createObjectURL(file) : undefined)
    onFileChange(file)
  }

  function drop(event: DragEvent) {
    // Without this the browser would handle the dropped file itself, for example by opening it in
    // place of the page.
    event.preventDefault()
    // A drop is not followed by a dragleave event, so the mark has to be taken away here.
    setIsDraggedOver(false)
    const file = event.dataTransfer.files[0]
    // The `accept` list of the file field has no say over drops, so the type is checked here. Only
    // the first of several files counts: if that one is a PDF, a PNG behind it is not taken.
    if (file && imageTypes.includes(file.type)) changeFile(file)
  }

  return (
    <div className="ImageInput">
      <Flex
        justify="center"
        className={classNames(
          styles.zone,
          isShown && styles.shown,
          isLoading && styles.loading,
          isDraggedOver && styles.draggedOver,
        )}
        style={{
          height,
          width,
          ...(picture && isShown && { backgroundImage: cssUrl(picture), backgroundSize }),
        }}
        onDragEnter={() => setIsDraggedOver(true)}
        onDragLeave={() => setIsDraggedOver(false)}
        onDragOver={(event) => event.preventDefault()}
        onDrop={drop}
      >
        {isDraggedOver ? (
          !picture && (
            <Flex justify="center" className={styles.target}>
              <Text size="03">Drag an image here</Text>
            </Flex>
          )
        ) : isLoading ? (
          <Loading />
        ) : (
          !picture && (
            <Flex direction="column" gap={200}>
              <Icon glyph={Photo} color="tertiary" />
              <Text size="03">Drag and drop or</Text>
              <ImageUploadButton
                uploadButtonLabel="Upload image"
                onChange={changeFile}
                aria-describedby={noteId}
              />
            </Flex>
          )
        )}
      </Flex>
      {error ? (
        <InlineMessage id={noteId} color="danger" small className={styles.error}>
          {error}
        </InlineMessage>
      ) : (
        hint && <CaptionText id={noteId}>{hint}</CaptionText>
      )}
      {isShown && <ImageUploadButton imageUrl={picture} onChange={changeFile} aria-describedby={noteId} />}
    </div>
  )
}
