import { useRef } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import type { PageManager } from '../../../navigation/page-manager'
import { classNames } from '../../../ui/kit/base/class-names'
import { MobileEntryMetadata } from '../../streams/MobileEntryMetadata'
import { ArticleBody } from '../content/ArticleBody'
import './MobileFullEntry.css'

interface MobileFullEntryProps {
  entry: JSONEntry
  pageManager: PageManager
}

/** An article to read. Another one needs another key. */
export function MobileFullEntry({ entry, pageManager }: MobileFullEntryProps) {
  const bodyRef = useRef<HTMLDivElement>(null)
  return (
    <article className={classNames('MobileFullEntry', entry.isContentRTL() && 'MobileFullEntry--rtl')}>
      <header className="MobileFullEntry__header">
        <h1 className="MobileFullEntry__title">{entry.getTitle()}</h1>
        <div className="MobileFullEntry__metadata">
          <MobileEntryMetadata entry={entry} hideBoardLabel layout="fullArticle" showSecondarySourceMarker />
        </div>
      </header>
      <ArticleBody ref={bodyRef} entry={entry} pageManager={pageManager} />
    </article>
  )
}
