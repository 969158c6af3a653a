import type { ReactNode } from 'react'
import { Icon, Warning } from '../../icons'
import { Flex } from '../base/Flex'
import { Text } from '../base/Text'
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
        <Flex id={errorId} gap={200} className={styles.note}>
          <Icon glyph={Warning} color="danger" tiny />
          <Text size="04" color="danger">
            {error}
          </Text>
        </Flex>
      )}
      {hint && (
        <Text id={hintId} size="03" color="tertiary" className={styles.note}>
          {hint}
        </Text>
      )}
    </>
  )
}
