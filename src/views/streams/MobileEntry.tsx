import { pageRoute } from '../../model/address/page-route'
import type { EntryLayout } from '../../model/preferences/entry-layouts'
import type { MobileDensity } from '../../model/preferences/values'
import { classifyStreamId } from '../../model/stream/stream-id'
import type { PageManager } from '../../navigation/page-manager'
import { classNames } from '../../ui/kit/base/class-names'
import { ForceTouchable } from '../../ui/motion/ForceTouchable'
import './MobileEntry.css'
import { type MetadataOptions, MobileEntryMetadata } from './MobileEntryMetadata'
import { EntryPicture } from './row/EntryPicture'
import { useEntry } from './row/use-entry'
import { useRowSurroundings } from './row/use-row-surroundings'

/** What a list decides about all its rows. */
export interface EntryRowOptions extends Omit<MetadataOptions, 'hideSourceTitle'> {
  /** The stream that somebody reads here. What is marked or saved is counted for it. */
  contextStream?: string
  /** The stream of the list. A feed's own list needs no names of sources. */
  streamId?: string
  layout?: EntryLayout
  density?: MobileDensity
  hideRelatedEntries?: boolean
  highlightKeywords?: boolean
  /** Without it a long press offers nothing. */
  pageManager?: PageManager
}

export interface MobileEntryProps extends EntryRowOptions {
  entryId: string
  className?: string
  selected?: boolean
  /** Shows once, by itself, how the row slides. */
  demo?: boolean
}

/** An article in a list. Whatever the reader changes about it shows at once. */
export function MobileEntry({
  className,
  contextStream,
  density = 'comfortable',
  entryId,
  layout = 'magazine',
  selected = false,
  streamId,
  ...metadata
}: MobileEntryProps) {
  const entry = useEntry(entryId)
  const surroundings = useRowSurroundings()
  if (!entry) return <div />

  const { availableWidth, displayMode, theme } = surroundings
  const isNarrowTablet = displayMode === 'tablet' && availableWidth <= 740
  const size = pictureSizes[layout]
  const picture = size && corvane.service('image').getBestVisual(entry, { layout, theme, ...size })

  const open = () => {
    const options = { props: { contextStream } }
    void corvane.service('tabsManager').askOpenNewPage(pageRoute('entry', entryId), options)
  }

  return (
    <ForceTouchable onClick={open}>
      <article
        id={`entry-${entryId}`}
        data-entry-id={entryId}
        data-key={entryId}
        className={classNames(
          'entry mobile OpenAnimationOverview MobileEntry',
          `MobileEntry--${displayMode}`,
          !isNarrowTablet && `MobileEntry--density-${density}`,
          entry.isRead() && 'entry--read',
          entry.isPrioritized() && 'prioritized',
          entry.isContentRTL() && 'MobileEntry--rtl',
          selected && 'selected',
          layout,
          className,
        )}
      >
        <div className="MobileEntry__content">
          {picture && <EntryPicture url={picture} />}
          <div className="MobileEntry__head">
            <h3 className="entry__title" data-entry-id={entryId}>
              <button type="button" className="MobileEntry__open">
                {entry.getTitle()}
              </button>
            </h3>
            <MobileEntryMetadata
              {...metadata}
              {...{ density, displayMode, entry, layout, streamId }}
              hideSourceTitle={classifyStreamId(streamId).isFeed}
            />
          </div>
          {density !== 'compact' && <div className="summary">{entry.getBestSummary()}</div>}
        </div>
      </article>
    </ForceTouchable>
  )
}

/** As the image service is asked for them, in px. */
const pictureSizes: Partial<Record<EntryLayout, { width: number; height: number }>> = {
  magazine: { width: 110, height: 70 },
  cards: { width: 254, height: 182 },
  featuredLarge: { width: 604, height: 320 },
}
