/*
 * Shows a card with the article's title, the whole of which is one link. A click hands the address
 * to the tab manager, to be opened outside the app.
 */
import { Article, Icon } from '../../../ui/icons'
import { H4 } from '../../../ui/kit/base/Heading'
import { MockButton } from '../../../ui/kit/base/MockButton'
import './PdfPreview.css'

interface PdfPreviewProps {
  /**
   * Address of the PDF. Callers draw the card only if there is one, as it has no empty state.
   */
  href: string
  title: string
}

/** Leads to the PDF that comes with an article. */
export function PdfPreview({ href, title }: PdfPreviewProps) {
  return (
    <div className="PdfPreview">
      <H4 tagName="h2" className="PdfPreview__heading" margin="none">
        Link
      </H4>
      <MockButton
        importance="tertiary"
        className="PdfPreview__button"
        role="link"
        onClick={() => void corvane.service('tabsManager').askOpenExternalUrl(href)}
      >
        <div className="PdfPreview__visual item-image">
          <Icon glyph={Article} color="secondary" />
        </div>
        <div className="PdfPreview__text">
          <div className="item-header">{title}</div>
          <div className="item-meta">PDF</div>
        </div>
      </MockButton>
    </div>
  )
}
