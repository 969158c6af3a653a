import { useState } from 'react'
import { usePreference, useServiceObserver } from '../../core/base/service-hooks'
import type { JSONEntry } from '../../model/entry/entry'
import { getEntryCollectionId } from '../../model/entry/entry-labels'
import { isProductAnnouncementUrl } from '../../model/product-site'
import { classNames } from '../../ui/kit/base/class-names'
import { Link } from '../../ui/kit/base/Link'
import { DarkCodeBlock } from '../../ui/kit/media/CodeBlock'
import { useEntryNews } from '../article/use-entry'
import { EntryStackablePrompts } from '../entry/insights/EntryStackablePrompts'
import { RelatedEntriesSection } from '../entry/insights/RelatedEntriesSection'
import { PdfPreview } from '../entry/page/PdfPreview'
import './Article.css'
import { ArticleMetadata } from './metadata/ArticleMetadata'
import { CommonTopics } from './metadata/CommonTopics'
import { EditableNotes } from './notes/EditableNotes'
import { ArticleText } from './text/ArticleText'
import { ShareBar } from './toolbar/ShareBar'

interface ArticleProps {
  /** Where the article was opened from. */
  contextStream?: string
  entry: JSONEntry
  /** Opened within a list, below its row. */
  isInlined?: boolean
  /** Of the articles that are open in a list, the one that keys are for. */
  isSelected?: boolean
  onKeepUnread: () => void
}

/** An article to read on a wide screen. Another one needs another key. */
export function Article({
  contextStream,
  entry,
  isInlined = false,
  isSelected = false,
  onKeepUnread,
}: ArticleProps) {
  useEntryNews(entry.id)
  const isDebugged = useIsDebugged(entry.id)
  const [shouldHighlightAllMitreAttacks, setShouldHighlightAllMitreAttacks] = useState(false)
  const [enableAnnotations] = usePreference('enableAnnotations')
  const [enableCommonTopics] = usePreference('enableCommonTopics')
  const [filter] = entry.listFilters()
  const pdf = entry.getPdfLink()
  const isOwnNews = isProductAnnouncementUrl(entry.feedId)

  return (
    <article className={classNames('Article', isInlined && 'Article--inlined')}>
      <header className="Article__header">
        {!entry.metadata.hasCustomHeader && (
          <h1 className="Article__title" dir="auto">
            <Link color="inherit" href={entry.getBestLink()} newWindow underline="never">
              {entry.getTitle()}
            </Link>
          </h1>
        )}
        <ArticleMetadata contextStream={contextStream} entry={entry} showTranslation={false} />
        {isInlined && (
          <ShareBar
            contextStream={contextStream}
            entry={entry}
            isSelected={isSelected}
            onKeepUnread={onKeepUnread}
          />
        )}
      </header>
      {isDebugged && (
        <DarkCodeBlock
          code={JSON.stringify(entry.jsonInfo, null, 2)}
          language="json"
          modalTitle="Article metadata"
        />
      )}
      {filter && (
        <p className="Article__warning">
          Article removed from your feeds by your <b>{filter.searchQuery || filter.label || filter.text}</b>{' '}
          mute filter
        </p>
      )}
      {!isOwnNews && (
        <EntryStackablePrompts
          contextStream={contextStream}
          entry={entry}
          onHighlightAllMitreAttacksClick={() => setShouldHighlightAllMitreAttacks(true)}
        />
      )}
      {!isOwnNews && enableAnnotations === 'yes' && (
        <EditableNotes contextStream={contextStream} entry={entry} />
      )}
      <ArticleText entry={entry} shouldHighlightAllMitreAttacks={shouldHighlightAllMitreAttacks} />
      {pdf && <PdfPreview href={pdf} title={entry.getTitle()} />}
      {!isInlined && enableCommonTopics === 'yes' && (
        <CommonTopics entry={entry} streamId={getEntryCollectionId(entry)} />
      )}
      <RelatedEntriesSection entry={entry} isInlineEntry />
    </article>
  )
}

function useIsDebugged(entryId: string) {
  const [isDebugged, setIsDebugged] = useState(false)
  useServiceObserver('reader', {
    onDebugEntry(id) {
      if (id === entryId) setIsDebugged(!isDebugged)
    },
  })
  return isDebugged
}
