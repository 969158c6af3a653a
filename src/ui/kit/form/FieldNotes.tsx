import type { ReactNode } from 'react'
import { Text } from '../base/Text'
import { InlineMessage } from '../display/InlineMessage'
import styles from './FieldNotes.module.css'

interface FieldNotesProps {
  /** True marks only the frame. */
  error?: ReactNode
  errorId: string
  hint?: ReactNode
  hintId: string
}

/** What stands under a field: what is wrong with the text, and what belongs into it. */
export function FieldNotes({ error, errorId, hint, hintId }: FieldNotesProps) {
  return (
    <>
      {error && error !== true && (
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
