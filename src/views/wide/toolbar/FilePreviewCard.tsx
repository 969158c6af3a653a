/*
 * Renders a PDF preview and keeps one piece of state, whether the rename dialog is open. The
 * preview's button sets it and the dialog's `onClose` clears it. That button is passed on only if
 * the `files` service is found, so without the service the dialog can't be opened from here.
 * `fileName` serves both as the title and as the dialog's first text.
 */
import { type ReactNode, useState } from 'react'
import { Button } from '../../../ui/kit/base/Button'
import { PdfInlinePreview } from '../../../ui/kit/media/PdfInlinePreview'
import { AnimateModal } from '../../../ui/kit/overlay/AnimateModal'
import { findWideService } from '../services'
import { RenameFileModal } from './RenameFileModal'

interface FilePreviewCardProps {
  /** Shown when the file can't be displayed. */
  fallback: ReactNode
  fileId: string
  fileName: string
  href: string
}

/** Shows a PDF file that the user has uploaded, and lets them rename it. */
export function FilePreviewCard({ fallback, fileId, fileName, href }: FilePreviewCardProps) {
  const [isRenaming, setIsRenaming] = useState(false)
  return (
    <>
      <PdfInlinePreview
        buttons={
          findWideService('files') && (
            <Button importance="tertiary" label="Rename File" onClick={() => setIsRenaming(true)} />
          )
        }
        fallback={fallback}
        href={href}
        title={fileName}
        useProxy
      />
      <AnimateModal>
        {isRenaming && (
          <RenameFileModal fileId={fileId} fileName={fileName} onClose={() => setIsRenaming(false)} />
        )}
      </AnimateModal>
    </>
  )
}
