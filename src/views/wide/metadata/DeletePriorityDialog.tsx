import { ConfirmDialog } from '../../../ui/kit/overlay/ConfirmDialog'

interface DeletePriorityDialogProps {
  priorityLabel: string
  /** The first folder that it watches. */
  collectionLabel?: string
  createdByName?: string
  isCreatedByMe: boolean
  /** Whether it is the team's. */
  isEnterprise: boolean
  isLoading: boolean
  onCancel: () => void
  onConfirm: () => void
}

/** Asks before a priority is deleted, and tells whom else that concerns. */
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
  const author = isCreatedByMe ? '' : `${createdByName} created this priority${place}. `
  return (
    <ConfirmDialog
      danger
      small
      title={`Are you sure you want to delete ${priorityLabel}?`}
      description={isEnterprise && `${author}This will impact everyone in your team.`}
      cancelLabel="No, Keep This Priority"
      successLabel="Delete"
      isLoading={isLoading}
      onCancel={onCancel}
      onSuccess={onConfirm}
    />
  )
}
