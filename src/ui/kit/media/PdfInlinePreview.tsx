import { type ReactNode, useState } from 'react'
import { settings } from '../../../core/base/settings'
import { Button } from '../base/Button'
import { ButtonRow } from '../base/ButtonRow'
import { ControlledModal } from '../overlay/ControlledModal'
import styles from './PdfInlinePreview.module.css'
import { PdfViewer } from './PdfViewer'

interface PdfInlinePreviewProps {
  /** Beside the one that opens the document. */
  buttons?: ReactNode
  fallback?: ReactNode
  href: string
  title?: string
  /** For documents whose host lets no other page show them. */
  useProxy?: boolean
}

/** A PDF within a text, and in a large window. */
export function PdfInlinePreview({
  buttons,
  fallback,
  href,
  title = 'PDF document',
  useProxy = false,
}: PdfInlinePreviewProps) {
  const [isOpen, setIsOpen] = useState(false)
  const url = useProxy ? `${settings.authBase}/edge-proxy/pdf?url=${encodeURIComponent(href)}` : href
  return (
    <div>
      <ButtonRow wrap className={styles.buttons}>
        <Button importance="secondary" onClick={() => setIsOpen(true)}>
          Open fullscreen PDF
        </Button>
        {buttons}
      </ButtonRow>
      <PdfViewer inline url={url} title={title} fallback={fallback} />
      <ControlledModal aria-label={title} isOpen={isOpen} onOpenChange={setIsOpen}>
        <PdfViewer url={url} title={title} />
      </ControlledModal>
    </div>
  )
}
