/*
 * Shows the title with its keywords marked and decides what a click on it does. If there is a file
 * address, the click sets the state that opens a modal with the PDF viewer. Otherwise the title is
 * a link that opens in a new window, except for newsletters, which answer with a message.
 */
import { useState } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { ButtonLink } from '../../../ui/kit/base/ButtonLink'
import { classNames } from '../../../ui/kit/base/class-names'
import { Link } from '../../../ui/kit/base/Link'
import { PdfViewer } from '../../../ui/kit/media/PdfViewer'
import { ControlledModal } from '../../../ui/kit/overlay/ControlledModal'
import { MarkedText } from '../../streams/row/MarkedText'

interface ArticleTitleProps {
  entry: JSONEntry
  /** Of the document that the user has uploaded. */
  fileUrl?: string
  isInlined: boolean
  showTranslation: boolean
}

/** Leads to the article's own page, or opens its document. */
export function ArticleTitle({ entry, fileUrl, isInlined, showTranslation }: ArticleTitleProps) {
  // The modal reports its own closing through the same setter, so this state stays in step with
  // it.
  const [isFileOpen, setIsFileOpen] = useState(false)
  // Kept as plain text beside the marked version, because the modal and the viewer need it as
  // their name.
  const title = entry.getTitle({ showTranslation })
  const text = <MarkedText keywords={entry.getHighlightableKeywords()} text={title} />
  const link = entry.getBestLink()
  // The style for read articles is applied only where the article is inlined.
  return (
    <h1
      className={classNames('Article__title', isInlined && entry.isRead() && 'Article__title--read')}
      dir="auto"
    >
      {fileUrl ? (
        <ButtonLink color="inherit" underline="never" onClick={() => setIsFileOpen(true)}>
          {text}
        </ButtonLink>
      ) : (
        <Link
          color="inherit"
          href={link}
          newWindow
          underline="never"
          onClick={(event) => {
            // Other articles just follow their link. For a newsletter the default action has to be
            // prevented, or the new window would open along with the message.
            if (!entry.metadata.isNewsletter) return
            event.preventDefault()
            corvane
              .service('toast')
              .showMessage('Newsletter articles do not have a web page associated with them')
          }}
        >
          {text}
        </Link>
      )}
      {fileUrl && (
        <ControlledModal aria-label={title} isOpen={isFileOpen} onOpenChange={setIsFileOpen}>
          <PdfViewer title={title} url={fileUrl} />
        </ControlledModal>
      )}
    </h1>
  )
}
