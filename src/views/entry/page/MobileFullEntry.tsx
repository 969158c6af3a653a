/*
 * Draws an article in steps, so that the head doesn't wait for the rest. One flag lets in the
 * prompts, the notes and the body; a second one, which starts only with the body, lets in the
 * footer and the related articles. Two entries are in use: the latest from the props for metadata,
 * mute filter and prompts, and the one of the first render for title, text and footer.
 */
import { memo, useRef, useState } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { isProductAnnouncementUrl } from '../../../model/product-site'
import type { PageManager } from '../../../navigation/page-manager'
import { classNames } from '../../../ui/kit/base/class-names'
import { MockButton } from '../../../ui/kit/base/MockButton'
import { useIsSeen } from '../../../ui/motion/use-is-seen'
import { MobileEntryMetadata } from '../../article/MobileEntryMetadata'
import { useEntryNews } from '../../article/use-entry'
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
  /** Its title is on the screen already. */
  isInPlace: boolean
  pageManager: PageManager
}

/** An article to read; each needs a `key` of its own. It is drawn again by its article's events, not with the page. */
export const MobileFullEntry = memo(function MobileFullEntry({
  entry,
  isInPlace,
  pageManager,
}: MobileFullEntryProps) {
  // `memo` skips renders with the same props, so changes of the entry have to come in through this
  // hook.
  useEntryNews(entry.id)
  /** The cloud may send it again while somebody reads it. Its text stays. */
  const [article] = useState(entry)
  // Part of the body's key: once it turns true, the body is mounted anew with the highlights, and
  // loses what state it had. Nothing here turns it back.
  const [shouldHighlightAllMitreAttacks, setShouldHighlightAllMitreAttacks] = useState(false)
  // Shared by the body, which fills it, and the mute selection, which reads it. It is null until
  // the title has been seen, as there is no body before.
  const bodyRef = useRef<HTMLDivElement>(null)
  useMuteSelection(bodyRef, article)
  // Only the first filter is named in the warning. It comes from the latest entry, so the warning
  // can appear while the article is being read.
  const [filter] = entry.listFilters()
  const pdf = article.getPdfLink()
  // Everything but title, metadata and warning waits for this. A title that is on the screen
  // already passes 0 instead of 1.
  const isTitleSeen = useIsSeen(isInPlace ? 0 : 1)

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
        {isTitleSeen && (
          <>
            <EntryStackablePrompts
              entry={entry}
              onHighlightAllMitreAttacksClick={() => setShouldHighlightAllMitreAttacks(true)}
            />
            {!isProductAnnouncementUrl(article.feedId) && (
              <div className="annotationsHolder">
                <NotesList entryId={article.id} />
              </div>
            )}
          </>
        )}
      </header>
      {isTitleSeen && (
        <>
          <ArticleBody
            key={String(shouldHighlightAllMitreAttacks)}
            ref={bodyRef}
            entry={article}
            pageManager={pageManager}
            shouldHighlightAllMitreAttacks={shouldHighlightAllMitreAttacks}
          />
          {pdf && <PdfPreview href={pdf} title={article.getTitle()} />}
          <AfterText entry={article} />
        </>
      )}
    </article>
  )
})

/** Comes after the text's first frame. */
function AfterText({ entry }: { entry: JSONEntry }) {
  // Has a component of its own because the hook must start when the body is drawn; called in the
  // article itself, it would start with the header.
  const isTextSeen = useIsSeen()
  return (
    isTextSeen && (
      <>
        <FullEntryFooter entry={entry} />
        <RelatedEntriesSection entry={entry} isInlineEntry />
      </>
    )
  )
}
