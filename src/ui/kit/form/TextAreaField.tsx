/*
 * Puts a growing text area and an optional button into one frame, with the notes below. The area
 * reports its number of rows, and the first count other than one moves the button below the text.
 * From then on the count is no longer listened to: in a column the area has the full width, so the
 * same text could fit one row again and the button would jump back and forth.
 */
import { useMergeRefs } from '@floating-ui/react'
import {
  type KeyboardEvent,
  type ReactElement,
  type ReactNode,
  type Ref,
  useId,
  useRef,
  useState,
} from 'react'
import { isMac } from '../../../model/platform'
import { classNames } from '../base/class-names'
import { Flex } from '../base/Flex'
import { AutoGrowTextArea, type AutoGrowTextAreaProps } from './AutoGrowTextArea'
import { FieldNotes, wireNotes } from './FieldNotes'
import frame from './field-frame.module.css'
import styles from './TextAreaField.module.css'

interface TextAreaFieldProps extends Omit<AutoGrowTextAreaProps, 'onRowsChange' | 'ref'> {
  /** The text area. */
  elementRef?: Ref<HTMLTextAreaElement>
  /** For the bordered box; `className` is for the block with the lines below it. */
  inputClassName?: string
  /** Ctrl and Enter press it too, or ⌘ and Enter on a Mac. */
  submitButton?: ReactElement<{ onClick?: () => void; disabled?: boolean; loading?: boolean }>
  error?: ReactNode
  hint?: string
}

export function TextAreaField({
  elementRef,
  className,
  inputClassName,
  submitButton,
  error,
  hint,
  value = '',
  rows,
  disabled = false,
  readOnly = false,
  onKeyDown,
  'aria-describedby': describedBy,
  ...props
}: TextAreaFieldProps) {
  // One object for both the wiring of the area and the notes themselves, so that the ids on the
  // two sides agree.
  const notes = { id: useId(), error, hint }
  const areaRef = useRef<HTMLTextAreaElement>(null)
  // The frame needs the element for its focus, and the caller may want it as well.
  const mergedRef = useMergeRefs([areaRef, elementRef])
  // The button moves below the text once, and stays there: it must not jump while someone writes.
  const [isSingleRow, setIsSingleRow] = useState(rows === 1)

  // Runs the caller's handler first, then calls the button's `onClick` directly from its props. No
  // click takes place, so the button's own checks do not apply and are repeated here: disabled or
  // loading means no press. A text of blanks only is refused as well.
  function submitByKey(event: KeyboardEvent<HTMLTextAreaElement>) {
    onKeyDown?.(event)
    if (event.key !== 'Enter' || !(isMac() ? event.metaKey : event.ctrlKey)) return
    const button = submitButton?.props
    if (value.trim() && !button?.disabled && !button?.loading) button?.onClick?.()
  }

  // A click anywhere in the frame focuses the area, so its padding feels like part of the field.
  // Clicks on the button bubble up to the same handler.
  return (
    <div className={classNames(styles.field, className)}>
      <Flex
        direction={isSingleRow ? 'row' : 'column'}
        align={isSingleRow ? 'center' : 'end'}
        gap="s"
        className={classNames(
          frame.frame,
          styles.box,
          Boolean(error) && frame.error,
          disabled && classNames(frame.disabled, styles.disabled),
          readOnly && classNames(frame.disabled, styles.readOnly),
          inputClassName,
        )}
        onClick={() => areaRef.current?.focus()}
      >
        <AutoGrowTextArea
          {...props}
          {...wireNotes(notes, describedBy)}
          ref={mergedRef}
          className={styles.area}
          value={value}
          rows={rows}
          disabled={disabled}
          readOnly={readOnly}
          onKeyDown={submitByKey}
          onRowsChange={isSingleRow ? (count) => setIsSingleRow(count === 1) : undefined}
        />
        {submitButton}
      </Flex>
      <FieldNotes {...notes} />
    </div>
  )
}
