/*
 * Asks for confirmation, then deletes one file and closes both the sheet and the dialog.
 */
import { useState } from 'react'
import { ConfirmDialog } from '../../../ui/kit/overlay/ConfirmDialog'
import { closeEntrySheet } from '../open-sheet'
import { findWideService } from '../services'

interface DeleteFileModalProps {
  fileId: string
  onClose: () => void
}

export function DeleteFileModal({ fileId, onClose }: DeleteFileModalProps) {
  const [isDeleting, setIsDeleting] = useState(false)
  // The sheet and the dialog close only after the request is done. If it fails, both stay open,
  // the error is shown, and the button is freed for another try.
  const deleteFile = async () => {
    setIsDeleting(true)
    try {
      await findWideService('files')?.askDeleteFile(fileId)
      closeEntrySheet()
      onClose()
    } catch (error) {
      corvane.service('toast').showError(error)
      setIsDeleting(false)
    }
  }
  return (
    <ConfirmDialog
      title="Delete 1 file"
      description="Are you sure you want to delete this file?"
      danger
      isLoading={isDeleting}
      successLabel="Delete"
      cancelLabel="No, keep file"
      onCancel={onClose}
      onSuccess={() => void deleteFile()}
    />
  )
}
