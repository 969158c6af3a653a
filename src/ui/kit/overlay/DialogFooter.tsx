/*
 * Lays out the bottom row of a dialog, with free content first and the buttons after it. The
 * buttons come as finished elements and are cloned, which gives them one size and the dialog's
 * loading state.
 */
import { cloneElement, type ReactElement, type ReactNode } from 'react'
import type { ButtonProps } from '../base/Button'
import { ButtonRow } from '../base/ButtonRow'
import { Flex } from '../base/Flex'
import styles from './DialogFooter.module.css'

export interface DialogFooterProps {
  elementsBefore?: ReactNode
  /**
   * Disables the secondary button and sets the primary one loading. When false, each button keeps
   * what its own props say.
   */
  loading?: boolean
  primaryButton?: ReactElement<ButtonProps>
  /** Only shown beside a primary one. */
  secondaryButton?: ReactElement<ButtonProps>
}

export function DialogFooter({
  elementsBefore,
  loading = false,
  primaryButton,
  secondaryButton,
}: DialogFooterProps) {
  // A secondary button alone does not count: it would leave an empty row.
  if (!elementsBefore && !primaryButton) return null
  return (
    <Flex wrap justify="space-between" gap="s" className={styles.footer}>
      {elementsBefore}
      {primaryButton && (
        <ButtonRow wrap justify="end" className={styles.buttons}>
          {secondaryButton &&
            cloneElement(secondaryButton, {
              size: 'medium',
              disabled: loading || secondaryButton.props.disabled,
            })}
          {cloneElement(primaryButton, { size: 'medium', loading: loading || primaryButton.props.loading })}
        </ButtonRow>
      )}
    </Flex>
  )
}
