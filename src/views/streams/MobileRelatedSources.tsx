/*
 * Asks which feeds are recommended beside the given one and shows the first three at most.
 */
import { useAsked } from '../../core/base/service-hooks'
import { H5 } from '../../ui/kit/base/Heading'
import { MobileFeed } from './cards/MobileFeed'
import './MobileRelatedSources.css'

/** Sources like the one that somebody looks at. Without any, nothing. */
export function MobileRelatedSources({ feedId }: { feedId: string }) {
  const { answer: feeds } = useAsked(
    () => corvane.service('feeds').askUnsubscribedFeedRecommendations(feedId),
    {},
    feedId,
  )
  // Covers an answer that has not come yet as well as an empty one, so the heading never stands
  // alone.
  if (!feeds?.length) return null
  return (
    <div className="MobileRelatedSources">
      <H5 light tagName="h2" className="MobileRelatedSources__heading">
        Discover
      </H5>
      {feeds.slice(0, 3).map((feed) => (
        <MobileFeed key={feed.id} feed={feed} />
      ))}
    </div>
  )
}
