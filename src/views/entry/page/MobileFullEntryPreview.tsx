/*
 * Draws the head of an article and no body: title, metadata and notes. It uses the class names and
 * the stylesheet of the full article, so a change of either shows in both. Title and direction
 * come straight from the entry it is given, and the title is plain text without a link.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import { classNames } from '../../../ui/kit/base/class-names'
import { MobileEntryMetadata } from '../../article/MobileEntryMetadata'
import { NotesList } from '../annotations/NotesList'
import './MobileFullEntry.css'

/** The beginning of an article that is still beside the screen. */
export function MobileFullEntryPreview({ entry }: { entry: JSONEntry }) {
  return (
    <div
      className={classNames(
        'MobileFullEntry OpenAnimationFull',
        entry.isContentRTL() && 'MobileFullEntry--rtl',
      )}
      data-key={entry.id}
    >
      <header className="MobileFullEntry__header">
        <div className="MobileFullEntry__title">{entry.getTitle()}</div>
        <div className="MobileFullEntry__metadata">
          <MobileEntryMetadata entry={entry} hideBoardLabel />
        </div>
        <div className="annotationsHolder">
          <NotesList entryId={entry.id} />
        </div>
      </header>
    </div>
  )
}
