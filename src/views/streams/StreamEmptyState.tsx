/*
 * Explains why a stream has nothing to show, going from the most particular reason to the
 * plainest. Read Later, boards and Google News previews are dealt with first, then feeds that are
 * dormant or still empty, and whatever is left counts as all done. That last state hands
 * `onRefresh` to a pull gesture, while a website still being converted offers it as a Reload
 * button.
 */
import { isEmailFeed, isFeedInactive, isWebFeed } from '../../model/library/feed-kinds'
import { classifyStreamId } from '../../model/stream/stream-id'
import { isBoardSource, isFeedSource, type StreamInfo } from '../../model/stream/stream-source'
import { Board, Icon } from '../../ui/icons'
import { Text } from '../../ui/kit/base/Text'
import { LottieAnimation } from '../../ui/kit/display/LottieAnimation'
import { EmptyStateWithActions } from '../../ui/mobile/page/EmptyStateWithActions'
import { MobilePageMessage } from '../../ui/mobile/page/MobilePageMessage'
import { AllDoneEmptyState } from './AllDoneEmptyState'
import { GoogleNewsSearchHeader, isGoogleNewsPreview, quoteKeyword } from './GoogleNewsSearchHeader'
import { NewsletterEmptyState } from './NewsletterEmptyState'
import readLaterAnimation from './read-later-animation.json?url'
import { PullToRefresh } from './scroll/PullToRefresh'
import './StreamEmptyState.css'

interface StreamEmptyStateProps {
  /**
   * Tells a feed with nothing in it from one whose list is empty for another reason: when false,
   * email and web feeds fall through to the all-done state.
   */
  isFeedEmpty: boolean
  isSubscribed: boolean
  onRefresh: () => Promise<void>
  /** Shows the articles that have been read. */
  onShowAll: () => void
  streamId: string
  streamInfo: StreamInfo
}

/** Why a stream shows no articles. */
export function StreamEmptyState({
  isFeedEmpty,
  isSubscribed,
  onRefresh,
  onShowAll,
  streamId,
  streamInfo,
}: StreamEmptyStateProps) {
  // Decided by the id alone, before the stream's info is looked at, so a Read Later list can't end
  // up with the message of a board or a feed.
  if (classifyStreamId(streamId).isReadLater) {
    return (
      <div className="Page Page--white-padded">
        <EmptyStateWithActions
          header="No Read Later stories yet"
          description="The articles you want to read later will be here."
          animation={<LottieAnimation path={readLaterAnimation} />}
          animationDark={<LottieAnimation path={readLaterAnimation} />}
        />
      </div>
    )
  }
  // On a board of the team that has had articles, all of them are read.
  if (isBoardSource(streamInfo) && !(isTeamStream(streamInfo) && streamInfo.lastEntryAdded)) {
    // A personal board gets this message whether or not `lastEntryAdded` is set, a team board only
    // while that field is missing or 0.
    return (
      <div className="Page Page--white-padded Page--centered">
        <EmptyStateWithActions
          header="Save articles to this board"
          description={
            <Text size="02" margin="both" className="StreamEmptyState__description">
              When you find an article in your Tandro you want to keep
              {isTeamStream(streamInfo) && ' and share with your teammates'}, use the{' '}
              <Icon glyph={Board} color="secondary" tiny className="StreamEmptyState__icon" /> icon to save it
              to this board.
            </Text>
          }
        />
      </div>
    )
  }
  // An undefined velocity isn't 0, so a preview whose frequency is unknown goes on to the feed
  // checks.
  if (isGoogleNewsPreview(streamInfo, isSubscribed) && streamInfo.velocity === 0) {
    return (
      <div className="Page Page--white">
        <GoogleNewsSearchHeader feed={streamInfo} />
        <MobilePageMessage>No results for {quoteKeyword(streamInfo)} yet</MobilePageMessage>
      </div>
    )
  }
  // Narrows the info to a feed for the kind checks inside. A feed that matches none of them leaves
  // the block and reaches the final return.
  if (isFeedSource(streamInfo)) {
    // Subscribers are not told that a feed is dormant; for them it goes on to the checks below.
    if (!isSubscribed && isFeedInactive(streamInfo)) {
      return (
        <div className="Page Page--white-padded Page--centered">
          <EmptyStateWithActions
            header="Dormant"
            description="This source has not published in a long time!"
          />
        </div>
      )
    }
    if (isFeedEmpty && isEmailFeed(streamInfo)) return <NewsletterEmptyState streamId={streamId} />
    if (isFeedEmpty && isWebFeed(streamInfo)) {
      return (
        <div className="Page Page--white-padded Page--centered">
          <EmptyStateWithActions
            header="Almost done!"
            description="Tandro is converting the articles on this website into an RSS feed. This may take a few minutes..."
            illustration="/images/illustrations/ixo-reading-day.svg"
            illustrationDark="/images/illustrations/ixo-reading-night.svg"
            actions={[{ label: 'Reload', onClick: () => void onRefresh() }]}
          />
        </div>
      )
    }
  }
  // Reached by team boards that have had articles, by feeds that no case above has taken, and by
  // streams that are neither board nor feed.
  return (
    <PullToRefresh onRefresh={onRefresh}>
      <div className="Page Page--white-padded Page--centered">
        <AllDoneEmptyState onShowAll={onShowAll} />
      </div>
    </PullToRefresh>
  )
}

/**
 * Can stand below the component that uses it, because it is first called on render, when the whole
 * module has run.
 */
const isTeamStream = ({ id }: StreamInfo) => classifyStreamId(id).isEnterprise
