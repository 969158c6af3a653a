import { memo, useDeferredValue, useRef, useState } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { isProductAnnouncementUrl } from '../../../model/product-site'
import type { PageManager } from '../../../navigation/page-manager'
import { classNames } from '../../../ui/kit/base/class-names'
import { MockButton } from '../../../ui/kit/base/MockButton'
import { MobileEntryMetadata } from '../../streams/MobileEntryMetadata'
import { useEntryNews } from '../../streams/row/use-entry'
import { NotesList } from '../annotations/NotesList'
import { ArticleBody } from '../content/ArticleBody'
import { visitWebsite } from '../content/visit-website'
import { EntryStackablePrompts } from '../insights/EntryStackablePrompts'
import { RelatedEntriesSection } from '../insights/RelatedEntriesSection'
import { FullEntryFooter } from './FullEntryFooter'
import './MobileFullEntry.css'
import { PdfPreview } from './PdfPreview'
import { useMuteSelection } from './use-mute-selection'

interface MobileFullEntryProps {
  entry: JSONEntry
  pageManager: PageManager
}

/** An article to read. Another one needs another key. It follows its article by itself, whatever the page does. */
export const MobileFullEntry = memo(function MobileFullEntry({ entry, pageManager }: MobileFullEntryProps) {
  useEntryNews(entry.id)
  /** The cloud may send it again while somebody reads it. Its text stays. */
  const [article] = useState(entry)
  const [shouldHighlightAllMitreAttacks, setShouldHighlightAllMitreAttacks] = useState(false)
  const bodyRef = useRef<HTMLDivElement>(null)
  useMuteSelection(bodyRef, article)
  const [filter] = entry.listFilters()
  const pdf = article.getPdfLink()
  /** What stands below the text comes after its first frame. */
  const isTextDrawn = useDeferredValue(true, false)

  return (
    <article className={classNames('MobileFullEntry', article.isContentRTL() && 'MobileFullEntry--rtl')}>
      <header className="MobileFullEntry__header">
        {!article.metadata.hasCustomHeader && (
          <>
            <h1 className="MobileFullEntry__title">
              <MockButton
                tagName="span"
                importance="tertiary"
                role="link"
                onClick={() => visitWebsite(article)}
              >
                {article.getTitle()}
              </MockButton>
            </h1>
            <div className="MobileFullEntry__metadata">
              <MobileEntryMetadata
                entry={entry}
                hideBoardLabel
                layout="fullArticle"
                showSecondarySourceMarker
              />
            </div>
          </>
        )}
        {filter && (
          <p className="MobileFullEntry__warning">
            Article removed from your feeds by your <b>{filter.searchQuery || filter.label || filter.text}</b>{' '}
            mute filter
          </p>
        )}
        <EntryStackablePrompts
          entry={entry}
          onHighlightAllMitreAttacksClick={() => setShouldHighlightAllMitreAttacks(true)}
        />
        {!isProductAnnouncementUrl(article.feedId) && (
          <div className="annotationsHolder">
            <NotesList entryId={article.id} />
          </div>
        )}
      </header>
      <ArticleBody
        key={String(shouldHighlightAllMitreAttacks)}
        ref={bodyRef}
        entry={article}
        pageManager={pageManager}
        shouldHighlightAllMitreAttacks={shouldHighlightAllMitreAttacks}
      />
      {pdf && <PdfPreview href={pdf} title={article.getTitle()} />}
      {isTextDrawn && (
        <>
          <FullEntryFooter entry={article} />
          <RelatedEntriesSection entry={article} isInlineEntry />
        </>
      )}
    </article>
  )
})
