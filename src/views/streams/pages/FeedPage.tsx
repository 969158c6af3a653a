/*
 * Shows one source together with whether the user follows it, and lets the page outlive its
 * source. The id to show comes from state that starts with the route's and can move on when an AI
 * feed is deleted or a keyword alert is replaced. Metadata, subscription and preferences are asked
 * for that id, not for the route's. Until the first two have come a pending page is shown, then
 * the list of articles.
 */
import { useEffect, useMemo, useState } from 'react'
import { useAsked, useServiceObserver } from '../../../core/base/service-hooks'
import { isChangelogFeed } from '../../../model/product-site'
import { AiFeedIdPrefix, classifyStreamId, getFeedPageUri } from '../../../model/stream/stream-id'
import type { PageProps } from '../../../navigation/page-manager'
import { Button } from '../../../ui/kit/base/Button'
import { followFeed } from '../follow-feed'
import { PendingPage } from '../PendingPage'
import { SimpleStreamPage } from '../SimpleStreamPage'
import { usePagePrefContext } from '../use-page-pref-context'
import { useUserId } from '../use-user-id'

/** The articles of one source. */
export function FeedPage({ pageInfo, pageManager }: PageProps) {
  const streamId = useFeedId({ pageInfo, pageManager })
  // Everything below gets the id that is shown now, along with the preference context that belongs
  // to it. The memo keeps the same object between renders until the route's info or the id
  // changes.
  const shownInfo = useMemo(
    () => ({ ...pageInfo, streamId, prefContext: getFeedPageUri(streamId) }),
    [pageInfo, streamId],
  )
  const page = { pageInfo: shownInfo, pageManager }
  const userId = useUserId()
  const feeds = corvane.service('feeds')
  const onCollectionsChanged = ['onCollectionsChanged' as const]
  // The key names the user as well as the stream, since the subscription depends on both. Changes
  // to personal or team collections are listened for because they can turn a source into a
  // followed one.
  const source = useAsked(
    async () => {
      const [streamInfo, isSubscribed] = await Promise.all([
        feeds.askMetadata(streamId),
        feeds.askIsSubscribed(streamId),
      ])
      return { streamInfo, isSubscribed }
    },
    { personalcollections: onCollectionsChanged, enterprisecollections: onCollectionsChanged },
    `${userId} ${streamId}`,
  )
  // Used only when the page has no articles.
  const { answer: hasContent } = useAsked(() => feeds.askHasContent(streamId), {}, streamId)
  const { pagePrefContext, unreadOnly } = usePagePrefContext(shownInfo, source.answer?.streamInfo)

  if (!source.answer) return <PendingPage {...page} asked={source} />
  const { isSubscribed, streamInfo } = source.answer
  // Follow goes away only for somebody who is signed in and subscribed. An unknown hasContent is
  // not taken for an empty feed: just a definite false is. The unread filter is dropped for
  // sources that aren't followed and for the changelog, whatever the preferences say.
  return (
    <SimpleStreamPage
      {...page}
      actions={
        userId && isSubscribed ? undefined : (
          <Button color="accent" importance="tertiary" label="Follow" onClick={() => followFeed(streamId)} />
        )
      }
      isFeedEmpty={hasContent === false}
      isSubscribed={isSubscribed}
      pagePrefContext={pagePrefContext}
      streamInfo={streamInfo}
      unreadOnly={unreadOnly && isSubscribed && !isChangelogFeed(streamId)}
    />
  )
}

/** The source that the page shows: another one once that of the route has been replaced or deleted. */
function useFeedId({ pageInfo, pageManager }: PageProps): string {
  // The route's id is only the initial state: a later change of pageInfo alone does not move the
  // page to another source.
  const [streamId, setStreamId] = useState(pageInfo.streamId ?? '')
  const { isAiFeed } = classifyStreamId(streamId)
  // Asked while the AI feed still exists: afterwards it has no place among the streams.
  const { answer: next, askAgain } = useAsked(
    async () => (isAiFeed ? corvane.service('transitions').askSuggestNextStream(streamId) : undefined),
    {},
    streamId,
  )
  useEffect(() => {
    if (next) pageManager.getNavigo().setNextStreamInfo(next)
  }, [next, pageManager])

  // When alert "x" is deleted and the page shows AiFeedIdPrefix + "x", the suggestion fetched
  // earlier is used: a feed is shown in place, any other stream replaces the location. If another
  // alert was deleted, the suggestion is asked anew, as it may have been that very alert.
  useServiceObserver('alerts', {
    onAlertDeleted(alertId: string) {
      if (streamId !== AiFeedIdPrefix + alertId || !next) askAgain()
      else if (classifyStreamId(next.id).isFeed) setStreamId(next.id)
      else void pageManager.askReplaceLocation(next.uri)
    },
  })

  useServiceObserver('keywordalerts', {
    onKeywordAlertReplaced(oldFeedId: string, newFeedId: string) {
      if (oldFeedId === streamId) setStreamId(newFeedId)
    },
  })
  return streamId
}
