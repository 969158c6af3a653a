import type { JSONEntry } from '../../../model/entry/entry'
import { classNames } from '../../../ui/kit/base/class-names'
import { MarkedText } from './MarkedText'

interface EntryTitleProps {
  entry: JSONEntry
  highlightKeywords: boolean
}

/** The headline. By its id, whoever marks what has been scrolled past knows the row. */
export function EntryTitle({ entry, highlightKeywords }: EntryTitleProps) {
  const { hasLinkedArticle, isTwitterFeed } = entry.metadata
  const title = entry.getTitle()
  return (
    <h3
      data-entry-id={entry.id}
      className={classNames('entry__title', isTwitterFeed && !hasLinkedArticle && 'entry__title--tweet')}
    >
      {/* A click belongs to the whole row. */}
      <button type="button" dir="auto" className="MobileEntry__open">
        {highlightKeywords ? <MarkedText keywords={entry.getHighlightableKeywords()} text={title} /> : title}
        {entry.isRead() && <span className="MobileEntry__state">, Read</span>}
      </button>
    </h3>
  )
}
