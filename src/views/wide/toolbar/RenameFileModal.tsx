/*
 * Passes a file's current name to `TextInputModal` and sends the new one to the `files` service,
 * closing the dialog only when that has worked.
 */
import { useState } from 'react'
import { findWideService } from '../services'
import { TextInputModal } from './TextInputModal'

interface RenameFileModalProps {
  fileId: string
  fileName: string
  onClose: () => void
}

export function RenameFileModal({ fileId, fileName, onClose }: RenameFileModalProps) {
  const [isSaving, setIsSaving] = useState(false)
  const rename = async (name: string) => {
    setIsSaving(true)
    try {
      await findWideService('files')?.askNameFile(fileId, name)
      onClose()
    } catch (error) {
      corvane.service('toast').showError(error)
      // Only a failure ends the loading state, so the user can submit again; success closes the
      // dialog.
      setIsSaving(false)
    }
  }
  return (
    <TextInputModal
      buttonLabel="Save"
      heading="Rename file"
      initialInput={fileName}
      isLoading={isSaving}
      onClose={onClose}
      onSuccess={(name) => void rename(name)}
    />
  )
}
