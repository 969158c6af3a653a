import { type ReactNode, useState } from 'react'
import { Flex } from '../base/Flex'
import { Link } from '../base/Link'
import { InlineMessage } from '../display/InlineMessage'
import styles from './PdfViewer.module.css'

interface PdfViewerProps {
  /** Shown below the link to the document, where it can't be viewed. */
  fallback?: ReactNode
  /** Within a text, not in a window of its own. */
  inline?: boolean
  title?: string
  url: string
}

/** A PDF in the web view's own viewer. Phones with Android have none: there it is a link to the document. */
export function PdfViewer({ fallback, inline = false, title = 'PDF document', url }: PdfViewerProps) {
  const [failedUrl, setFailedUrl] = useState<string>()
  const failure = (
    <Flex direction="column" align="start" gap="m" className={inline ? undefined : styles.failure}>
      <InlineMessage background>
        We were unable to load the PDF viewer.{' '}
        <Link href={url} download="ArticleFromTandro.pdf">
          Download
        </Link>
      </InlineMessage>
      {fallback}
    </Flex>
  )
  if (url === failedUrl) return failure

  return (
    <object
      // React hears no error of this element.
      ref={(viewer) => {
        const fail = () => setFailedUrl(url)
        viewer?.addEventListener('error', fail)
        return () => viewer?.removeEventListener('error', fail)
      }}
      type="application/pdf"
      data={`${url}#view=FitH`}
      title={title}
      width="100%"
      height="400"
      className={inline ? styles.inline : styles.window}
    >
      {failure}
    </object>
  )
}
