import { useMergeRefs } from '@floating-ui/react'
import { type ReactNode, type Ref, useId, useRef } from 'react'
import { Close, Icon } from '../../icons'
import { Button } from '../base/Button'
import { classNames } from '../base/class-names'
import { LoadingIcon } from '../base/LoadingIcon'
import { FieldNotes, wireNotes } from './FieldNotes'
import frame from './field-frame.module.css'
import { Input, type InputProps } from './Input'
import styles from './SearchInput.module.css'

export interface SearchInputProps extends Omit<InputProps, 'ref'> {
  /** The outer block. */
  ref?: Ref<HTMLDivElement>
  /** The native field. */
  elementRef?: Ref<HTMLInputElement>
  className?: string
  value?: string
  /** A message under the field, or true for a red frame without one. */
  error?: ReactNode
  hint?: ReactNode
  loading?: boolean
  /** Adds a button that clears the field, and hears the new, empty text. */
  onClear?: (value: '') => void
}

/** The text field of the app. With the type "search" it is filled, else outlined. */
export function SearchInput({
  ref,
  elementRef,
  className,
  wrapperClassName,
  size = 'large',
  type,
  id,
  value,
  disabled = false,
  loading = false,
  error,
  hint,
  onClear,
  elementsAfter,
  'aria-describedby': describedBy,
  ...props
}: SearchInputProps) {
  const ownId = useId()
  const notes = { id: id ?? ownId, error, hint }
  const canClear = onClear && value && !loading

  const fieldRef = useRef<HTMLInputElement>(null)
  const mergedFieldRef = useMergeRefs([fieldRef, elementRef])

  return (
    <div ref={ref} className={className}>
      <Input
        {...props}
        {...wireNotes(notes, describedBy)}
        ref={mergedFieldRef}
        id={notes.id}
        type={type}
        size={size}
        value={value}
        disabled={disabled}
        wrapperClassName={classNames(
          frame.frame,
          type === 'search' && frame.filled,
          Boolean(error) && frame.error,
          disabled && frame.disabled,
          wrapperClassName,
        )}
        elementsAfter={
          (loading || canClear || elementsAfter) && (
            <>
              {loading && (
                <LoadingIcon size={size === 'small' ? '16' : '20'} className={styles[`spinner--${size}`]} />
              )}
              {canClear && (
                <Button
                  importance="tertiary"
                  size={size === 'small' ? 'small' : 'large'}
                  disabled={disabled}
                  aria-label="Clear search"
                  iconStart={<Icon glyph={Close} color="tertiary" />}
                  // The field keeps the focus while this is pressed: nobody is leaving it.
                  onMouseDown={(event) => event.preventDefault()}
                  onClick={() => {
                    onClear('')
                    fieldRef.current?.focus()
                  }}
                />
              )}
              {elementsAfter}
            </>
          )
        }
      />
      <FieldNotes {...notes} />
    </div>
  )
}
