import type { ComponentProps } from 'react'
import { uniqueBy } from '../../../model/unique-by'
import { useDisplayMode } from '../../../ui/mobile/use-display'
import { MobileFeed } from '../../streams/cards/MobileFeed'
import { DiscoverFeed } from './DiscoverFeed'
import './FoundSources.css'

interface FoundSourcesProps {
  /** May contain a source twice when several answers were joined. */
  feeds: ComponentProps<typeof MobileFeed>['feed'][]
  /** The topic for which the sources are said to be relevant. */
  topic?: string
}

export function FoundSources({ feeds, topic }: FoundSourcesProps) {
  const isTablet = useDisplayMode() === 'tablet'
  return (
    <div className="FoundSources">
      {uniqueBy(feeds, ({ id }) => id).map((feed) =>
        isTablet ? (
          <DiscoverFeed key={feed.id} feed={feed} />
        ) : (
          <MobileFeed key={feed.id} feed={feed} topic={topic} />
        ),
      )}
    </div>
  )
}
