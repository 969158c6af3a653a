import { ConfirmDialog } from '../../../ui/kit/overlay/ConfirmDialog'

interface DeletePriorityDialogProps {
  priorityLabel: string
  /** The first folder that the priority applies to. */
  collectionLabel?: string
  createdByName?: string
  isCreatedByMe: boolean
  /** Whether the priority belongs to the team. */
  isEnterprise: boolean
  isLoading: boolean
  onCancel: () => void
  onConfirm: () => void
}

/** Asks the user to confirm that a priority is deleted, and says who else is affected. */
export function DeletePriorityDialog({
  priorityLabel,
  collectionLabel,
  createdByName = 'A teammate',
  isCreatedByMe,
  isEnterprise,
  isLoading,
  onCancel,
  onConfirm,
}: DeletePriorityDialogProps) {
  const place = collectionLabel ? ` for the ${collectionLabel} feed` : ''
  const author = !isCreatedByMe && (
    <>
      <bdi>{createdByName}</bdi> created this priority{place}.{' '}
    </>
  )
  return (
    <ConfirmDialog
      danger
      small
      title={`Are you sure you want to delete ${priorityLabel}?`}
      description={isEnterprise && <>{author}This will impact everyone in your team.</>}
      cancelLabel="No, Keep This Priority"
      successLabel="Delete"
      isLoading={isLoading}
      onCancel={onCancel}
      onSuccess={onConfirm}
    />
  )
}
