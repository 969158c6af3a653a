/*
 * Lays out a question with two answers in a `DialogModal`. The primary button reports yes, the
 * secondary one no, and the dialog's other ways of closing go to `onClose`, which is `onCancel`
 * unless the caller sets it. Nothing here takes the dialog away: the caller has to stop rendering
 * it in its callbacks.
 */
import type { ReactNode } from 'react'
import { Button } from '../base/Button'
import { DialogModal } from './DialogModal'
import { DialogText } from './DialogText'

interface ConfirmDialogProps {
  title: ReactNode
  description?: ReactNode
  /**
   * Follows the description and is rendered as it is, without a `DialogText` around it.
   */
  body?: ReactNode
  successLabel?: string
  cancelLabel?: string
  onSuccess: () => void
  onCancel: () => void
  /** Where closing means something else than saying no. */
  onClose?: () => void
  danger?: boolean
  disabled?: boolean
  /**
   * Shown on the yes button alone. It is not passed on as the dialog's `loading`, so the no
   * button, the close button and Escape go on working.
   */
  isLoading?: boolean
  small?: boolean
  className?: string
}

/** Asks a question that is answered by yes or no. */
export function ConfirmDialog({
  title,
  description,
  body,
  successLabel = 'Yes',
  cancelLabel = 'No',
  onSuccess,
  onCancel,
  onClose = onCancel,
  danger = false,
  disabled = false,
  isLoading = false,
  small = false,
  className,
}: ConfirmDialogProps) {
  return (
    <DialogModal
      className={className}
      small={small}
      title={title}
      onClose={onClose}
      primaryButton={
        <Button
          label={successLabel}
          color={danger ? 'danger' : undefined}
          disabled={disabled}
          loading={isLoading}
          onClick={onSuccess}
        />
      }
      secondaryButton={<Button importance="secondary" label={cancelLabel} onClick={onCancel} />}
    >
      {(description || body) && (
        <>
          {description && <DialogText>{description}</DialogText>}
          {body}
        </>
      )}
    </DialogModal>
  )
}
