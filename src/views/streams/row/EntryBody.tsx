/*
 * Decides which parts of an article a row shows, from the display, the layout and the density.
 * Headline and metadata line are built first and shared by two arrangements: columns side by side,
 * which return early, and a stack of picture, head, notes, summary and related articles. The parts
 * do their own drawing and may still turn out empty, as `EntryNotes` does without notes.
 */
import type { DisplayMode } from '../../../model/display-mode'
import type { JSONEntry } from '../../../model/entry/entry'
import type { EntryLayout } from '../../../model/preferences/entry-layouts'
import type { MobileDensity } from '../../../model/preferences/values'
import { classifyStreamId } from '../../../model/stream/stream-id'
import { MobileEntryMetadata } from '../../article/MobileEntryMetadata'
import { EntryDate } from '../../article/metadata/EntryDate'
import { MobileEntrySource } from '../../article/metadata/MobileEntrySource'
import { RelatedEntries } from '../../article/metadata/RelatedEntries'
import type { EntryRowOptions } from '../MobileEntry'
import { EntryNotes } from './EntryNotes'
import { EntryPicture } from './EntryPicture'
import { EntrySummary } from './EntrySummary'
import { EntryTitle } from './EntryTitle'

/**
 * The options not named in the parameters of `EntryBody` are handed on to `MobileEntryMetadata` as
 * they are.
 */
interface EntryBodyProps extends Omit<EntryRowOptions, 'contextStream' | 'pageManager'> {
  density: MobileDensity
  displayMode: DisplayMode
  entry: JSONEntry
  /** A tablet has room for source, headline and age side by side. */
  isInColumns: boolean
  layout: EntryLayout
  theme: string
}

/** What a row shows of its article. */
export function EntryBody({
  density,
  displayMode,
  entry,
  hideRelatedEntries = false,
  highlightKeywords = false,
  isInColumns,
  layout,
  streamId,
  theme,
  ...metadata
}: EntryBodyProps) {
  // Within a single feed the source would be the same on all rows, so both arrangements leave it
  // out. With no `streamId` it is shown.
  const isOfFeed = classifyStreamId(streamId).isFeed
  const title = <EntryTitle entry={entry} highlightKeywords={highlightKeywords} />
  const line = (
    <MobileEntryMetadata
      {...metadata}
      {...{ displayMode, entry, layout, streamId }}
      // A tablet too narrow for columns has source and age in this line.
      density={isInColumns ? density : 'comfortable'}
      hideSourceTitle={isOfFeed}
    />
  )

  // Columns have no place for picture, notes or summary, so nothing below this branch applies to
  // them.
  if (isInColumns) {
    return (
      <div className="MobileEntry__content MobileEntry__content--columns">
        {!isOfFeed && <MobileEntrySource className="MobileEntry__source-column" entry={entry} hideSlash />}
        <div className="MobileEntry__title-column">
          {title}
          {line}
        </div>
        <RelatedEntries entry={entry} isCompact />
        <div className="MobileEntry__ago-column metadata">
          <EntryDate entry={entry} />
        </div>
      </div>
    )
  }

  const isTablet = displayMode === 'tablet'
  const isCompact = density === 'compact'
  // Such a tweet gets no summary at any density. For other articles a comfortable row has one,
  // while a compact row needs a tablet and a layout other than `titleOnly` or `cards`: compact
  // `magazine` has a summary on a tablet and none on a phone.
  const isOnlyTweet = entry.metadata.isTwitterFeed && !entry.metadata.hasLinkedArticle
  // On a phone compact rows say no more than the headline.
  const hasSummary =
    !isOnlyTweet && (!isCompact || (isTablet && layout !== 'titleOnly' && layout !== 'cards'))
  // Compact headlines on a tablet go without related articles even if the caller has not hidden
  // them; the same rows on a phone keep them.
  const hasRelated = !hideRelatedEntries && !(layout === 'titleOnly' && isCompact && isTablet)
  return (
    <div className="MobileEntry__content">
      <Picture {...{ entry, isTablet, layout, theme }} />
      <div className="MobileEntry__head">
        {title}
        {line}
      </div>
      {!isCompact && <EntryNotes entry={entry} />}
      {hasSummary && <EntrySummary {...{ density, entry, highlightKeywords, isTablet, layout }} />}
      {hasRelated && <RelatedEntries entry={entry} />}
    </div>
  )
}

interface PictureProps {
  entry: JSONEntry
  isTablet: boolean
  layout: EntryLayout
  theme: string
}

function Picture({ entry, isTablet, layout, theme }: PictureProps) {
  // The table stands further down as a `const`, which works because it is read when a row renders,
  // after the module has loaded. A layout that is not in it, such as `titleOnly`, has no size, so
  // the image service is not asked and no picture is drawn.
  const size = pictureSizes[layout]
  const url = size && corvane.service('image').getBestVisual(entry, { layout, theme, ...size })
  // Cards side by side have the same height, so one without a picture keeps its place.
  return url || (layout === 'cards' && isTablet) ? <EntryPicture url={url} /> : null
}

/** As the image service is asked for them, in px. */
const pictureSizes: Partial<Record<EntryLayout, { width: number; height: number }>> = {
  magazine: { width: 110, height: 70 },
  cards: { width: 254, height: 182 },
  featuredLarge: { width: 604, height: 320 },
}
