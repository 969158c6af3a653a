/*
 * Works out which of source, tweet and author an article gets, then draws them with the date, the
 * original source it refers to and the person who saved it. The choice is made before drawing,
 * because the separators depend on what is shown. `Reference` and `SavedBy` each bring the
 * separator that precedes them and return nothing when their data is missing, so no separator is
 * left dangling.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import type { EntryLayout } from '../../../model/preferences/entry-layouts'
import { classifyStreamId } from '../../../model/stream/stream-id'
import { formatAge } from '../../../model/time/dates'
import { ButtonLink } from '../../../ui/kit/base/ButtonLink'
import { Link } from '../../../ui/kit/base/Link'
import { DateLabel } from '../../../ui/kit/display/DateLabel'
import { Tooltip } from '../../../ui/kit/overlay/Tooltip'
import { EntryMetadataTweet } from '../../article/metadata/EntryMetadataTweet'
import { EntryMetadataSeparator } from '../../article/metadata/InterestingMetadata'
import { getSourceLabel } from '../../article/metadata/source-label'
import { apart, openSource } from '../open-route'
import { openEntrySheet } from '../open-sheet'

export interface EntryMetadataBasicProps {
  /** The stream that lists the article, or from which it was opened. */
  contextStream?: string
  entry: JSONEntry
  hideAuthor?: boolean
  /**
   * Has no effect on articles from Google News, Twitter, Reddit or a web alert, which keep their
   * source label.
   */
  hideSourceTitle?: boolean
  /**
   * Only `fullArticle` makes a difference in this component: it asks for full dates.
   */
  layout?: EntryLayout
  /** Replaces opening the page of the source. */
  onSourceClick?: (feedId: string) => void
}

/** Where an article comes from, who wrote it and when, and who has saved it. */
export function EntryMetadataBasic({
  contextStream,
  entry,
  hideAuthor = false,
  hideSourceTitle = false,
  layout,
  onSourceClick = openSource,
}: EntryMetadataBasicProps) {
  const { feedId, metadata } = entry
  const { googleNews, hasLinkedArticle, isRedditFeed, isTwitterFeed, tweet } = metadata
  const isFull = layout === 'fullArticle'
  // A tweet that links to an article is treated like an article and gets a source label; any other
  // gets `EntryMetadataTweet` in that place.
  const isTweet = isTwitterFeed && !hasLinkedArticle
  const isFoundElsewhere = googleNews || isTwitterFeed || isRedditFeed || entry.isFromWebAlertSource()
  // A Reddit post keeps its label in a list that hides sources, an ordinary feed article loses it
  // there, and a plain tweet has none in either case.
  const source = !isTweet && (isFoundElsewhere || !hideSourceTitle) ? getSourceLabel(entry) : undefined
  // The empty string means that there is no author to show, which is how `isAuthorShown` reads it.
  const authors = hideAuthor || isTwitterFeed ? '' : entry.listAuthors()
  // Keeps a name from appearing twice: if feed and author are both called “Daily Notes”, it stands
  // there once, as the source.
  const isAuthorShown = authors !== '' && authors !== entry.getSourceTitle()
  // The slash before the date needs something in front of it, so it is tied to the same three
  // conditions. Its no-break space keeps it on the line of the preceding text. The word “by” is
  // left out for right-to-left content.
  return (
    <>
      <span className="EntryMetadataBasic__source-info">
        {source && <Source entry={entry} label={source} onClick={onSourceClick} />}
        {source && isAuthorShown && ' '}
        {isTweet && <EntryMetadataTweet entry={entry} />}
        {isAuthorShown && <span className="authors">{`${entry.isContentRTL() ? '' : 'by '}${authors}`}</span>}
        {(source || isTweet || isAuthorShown) && '\u00a0/ '}
        <DateLabel
          date={entry.getCrawledDate()}
          fullDate={isFull}
          lastModifiedDate={entry.getLastModifiedDate()}
        />
        {isTweet && tweet?.isRetweet && feedId && (
          <>
            <EntryMetadataSeparator />
            <ButtonLink color="inherit" underline="hover" onClick={apart(() => openSource(feedId))}>
              {tweet.twitterFeedAuthorHandle} retweeted
            </ButtonLink>
          </>
        )}
      </span>
      <Reference entry={entry} fullDate={isFull} />
      <SavedBy entry={entry} isFile={classifyStreamId(contextStream).isFiles} />
    </>
  )
}

interface SourceProps {
  entry: JSONEntry
  label: string
  onClick: (feedId: string) => void
}

/**
 * Tries three forms in turn: a button that calls `onClick` if the feed is known, a link to the web
 * page of the source in a new window, and plain text if there is neither.
 */
function Source({ entry, label, onClick }: SourceProps) {
  // A constant of its own, so that the check for a missing id still holds inside the click
  // handler, which runs later.
  const { feedId } = entry
  const page = entry.getSourceAlternateLink()
  if (feedId) {
    return (
      <ButtonLink color="inherit" underline="hover" onClick={apart(() => onClick(feedId))}>
        {label}
      </ButtonLink>
    )
  }
  if (!page) return label
  return (
    <Link newWindow color="inherit" href={page} underline="hover">
      {label}
    </Link>
  )
}

/** The source that the article refers to. */
function Reference({ entry, fullDate }: { entry: JSONEntry; fullDate: boolean }) {
  // The empty object lets an article without references leave by the same check as one with
  // incomplete data.
  const { crawled, entryId, feedTitle } = entry.getFirstReference() ?? {}
  // Both are needed: the id to open the article, the title as the text of the button. The date is
  // optional.
  if (!entryId || !feedTitle) return null
  return (
    <>
      <EntryMetadataSeparator />
      Original source:{' '}
      <ButtonLink color="inherit" underline="hover" onClick={apart(() => openEntrySheet(entryId))}>
        {feedTitle}
      </ButtonLink>
      {crawled && (
        <>
          {'\u00a0/ '}
          <DateLabel date={new Date(crawled)} fullDate={fullDate} />
        </>
      )}
    </>
  )
}

function SavedBy({ entry, isFile }: { entry: JSONEntry; isFile: boolean }) {
  // Only the first tag counts, so an article saved several times names one person.
  const { actionTimestamp, addedByUser } = entry.listEnterpriseTags()[0] ?? {}
  if (!addedByUser?.name) return null
  const deed = isFile ? 'Uploaded' : 'Saved'
  // An empty age is filtered out of the tooltip, which then reads “Saved” without a trailing
  // space.
  const age = formatAge(actionTimestamp, { longLabels: true, includeAgo: true })
  return (
    <>
      <EntryMetadataSeparator />
      <Tooltip content={[deed, age].filter(Boolean).join(' ')}>
        <span className="EntryMetadataWrapper__more">
          {deed} by {addedByUser.name}
        </span>
      </Tooltip>
    </>
  )
}
