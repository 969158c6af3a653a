import type { AriaAttributes, ReactNode } from 'react'
import { Text } from '../base/Text'
import { InlineMessage } from '../display/InlineMessage'
import styles from './FieldNotes.module.css'
import { joinIds } from './join-ids'

interface FieldNotesProps {
  /** Of the field. */
  id: string
  /** True marks only the frame. */
  error?: ReactNode
  hint?: ReactNode
}

/** What stands under a field: what is wrong with the text, and what belongs into it. */
export function FieldNotes({ id, error, hint }: FieldNotesProps) {
  return (
    <>
      {error && error !== true && (
        <InlineMessage id={`${id}-error`} color="danger" small className={styles.error}>
          {error}
        </InlineMessage>
      )}
      {hint && (
        <Text id={`${id}-hint`} size="04" color="tertiary" className={styles.hint}>
          {hint}
        </Text>
      )}
    </>
  )
}

/** The attributes by which screen readers read the notes with the field, beside the owner's own description. */
export function wireNotes({ id, error, hint }: FieldNotesProps, describedBy?: string): AriaAttributes {
  return {
    'aria-invalid': error ? true : undefined,
    'aria-describedby': joinIds(
      Boolean(error) && error !== true && `${id}-error`,
      describedBy,
      Boolean(hint) && `${id}-hint`,
    ),
  }
}
