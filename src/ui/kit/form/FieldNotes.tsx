import type { ReactNode } from 'react'
import { Text } from '../base/Text'
import { InlineMessage } from '../display/InlineMessage'
import styles from './FieldNotes.module.css'

interface FieldNotesProps {
  /** A message; true and false mark the field's frame only. */
  error?: ReactNode
  errorId: string
  hint?: ReactNode
  hintId: string
}

/** What stands under a field: what is wrong with the text, and what belongs into it. */
export function FieldNotes({ error, errorId, hint, hintId }: FieldNotesProps) {
  const hasMessage = error != null && typeof error !== 'boolean'
  return (
    <>
      {hasMessage && (
        <InlineMessage id={errorId} color="danger" small className={styles.error}>
          {error}
        </InlineMessage>
      )}
      {hint && (
        <Text id={hintId} size="03" color="tertiary" className={styles.hint}>
          {hint}
        </Text>
      )}
    </>
  )
}
