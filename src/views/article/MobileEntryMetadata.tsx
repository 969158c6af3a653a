/*
 * Draws the line in three steps: flags are derived from the entry and the layout, `chooseChips`
 * picks up to two reasons, and these are set around source, author and age. The compact title-only
 * list on a tablet keeps just the reasons. Author parts bring their own slash behind them, so a
 * part left out leaves no stray separator.
 */
import type { DisplayMode } from '../../model/display-mode'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntryLayout } from '../../model/preferences/entry-layouts'
import type { MobileDensity } from '../../model/preferences/values'
import { classNames } from '../../ui/kit/base/class-names'
import './MobileEntryMetadata.css'
import { type ChipKind, type ChipOptions, chooseChips } from './metadata/chips'
import { drawChip } from './metadata/draw-chip'
import { EntryDate } from './metadata/EntryDate'
import { EntryMetadataTweet } from './metadata/EntryMetadataTweet'
import { EntryMetadataSeparator, InterestingMetadataWrapper } from './metadata/InterestingMetadata'
import { MobileEntrySource } from './metadata/MobileEntrySource'

export interface MetadataOptions extends ChipOptions {
  hideAuthor?: boolean
  hideSourceTitle?: boolean
}

/**
 * Options not named here end up in `chipOptions` and go to `chooseChips` as they are.
 */
interface MobileEntryMetadataProps extends MetadataOptions {
  entry: JSONEntry
  density?: MobileDensity
  displayMode?: DisplayMode
  /** In the reading view, `fullArticle`, its parts can be tapped. */
  layout?: EntryLayout
  streamId?: string
}

/** The line under a title: why the article is here, its source, author and age. */
export function MobileEntryMetadata({
  density = 'comfortable',
  displayMode,
  entry,
  hideAuthor = false,
  hideSourceTitle = false,
  layout = 'magazine',
  streamId = '',
  ...chipOptions
}: MobileEntryMetadataProps) {
  const { googleNews, hasLinkedArticle, isTwitterFeed, tweet } = entry.metadata
  const isFull = layout === 'fullArticle'
  // A tweet that links to an article is drawn like an article, with its source instead of the
  // tweet's author.
  const isOnlyTweet = isTwitterFeed && !hasLinkedArticle
  // `hideSourceTitle` counts only for ordinary sources: Google News, Twitter feeds and web alerts
  // show theirs even so.
  const isSourceShown = googleNews || isTwitterFeed || entry.isFromWebAlertSource() || !hideSourceTitle
  // There, source and age stand in columns of their own.
  const isInColumns = displayMode === 'tablet' && density === 'compact' && layout === 'titleOnly'

  const { first, second } = chooseChips(entry, chipOptions)
  // Without a kind the result is undefined, and the wrapper gets nothing to show.
  const draw = (kind: ChipKind | undefined, isClickable: boolean) =>
    kind && drawChip(kind, { entry, isClickable, streamId })
  const firstChip = (
    <InterestingMetadataWrapper layout={layout} separatorSide={isInColumns ? 'none' : 'right'}>
      {draw(first, isFull)}
    </InterestingMetadataWrapper>
  )
  // In second place a meme or keyword alert can't be tapped, not even in the reading view.
  const secondChip = (
    <InterestingMetadataWrapper layout={layout} separatorSide="left">
      {draw(second, isFull && second !== 'meme' && second !== 'keywordAlert')}
    </InterestingMetadataWrapper>
  )
  // This may be false or null as well as markup; the branch below relies on both being falsy.
  const author = !isOnlyTweet && !hideAuthor && drawAuthor(entry)
  const date = <EntryDate entry={entry} fullDate={isFull} />

  // With a source shown, author and age share a group in which the author has a span of its own:
  // on a narrow line the author gives way and the age stays.
  return (
    <div
      className={classNames('MobileEntry__metadata metadata', isFull && 'MobileEntry__metadata--tappable')}
    >
      {isInColumns ? (
        firstChip
      ) : (
        <span className="MobileEntry__origin">
          {firstChip}
          {isSourceShown && !isOnlyTweet && <MobileEntrySource entry={entry} clickable={isFull} />}
          {isOnlyTweet && <TweetAuthor entry={entry} />}
          {author && isSourceShown ? (
            <span className="MobileEntry__rest">
              <span className="MobileEntry__spare">{author}</span>
              {date}
            </span>
          ) : (
            <>
              {author}
              {date}
            </>
          )}
          {isOnlyTweet && tweet?.isRetweet && (
            <>
              <EntryMetadataSeparator />
              <span className="MobileEntry__retweet">{tweet.twitterFeedAuthorHandle} retweeted</span>
            </>
          )}
        </span>
      )}
      {secondChip}
    </div>
  )
}

/**
 * The no-break space ties the slash to the name, so a line can break only after it.
 */
function TweetAuthor({ entry }: { entry: JSONEntry }) {
  return (
    <>
      <EntryMetadataTweet entry={entry} />
      {'\u00a0/ '}
    </>
  )
}

function drawAuthor(entry: JSONEntry) {
  const author = entry.getFirstAuthor()
  // Feeds often name themselves as author: "Tidewright" by "Tidewright" would say it twice. The
  // Twitter check still matters for tweets with a linked article, which the caller lets through.
  if (!author || author === entry.getSourceTitle() || entry.metadata.isTwitterFeed) return null
  return (
    <>
      <span className="authors">{`${entry.isContentRTL() ? '' : 'by\u00a0'}${author}`}</span>
      {'\u00a0/ '}
    </>
  )
}
