/*
 * Presents a source's description and figures in a drawer. The followers are left out for a
 * private feed, and the relevance appears only when there are both a topic and a score.
 */
import pluralize from 'pluralize'
import type { FeedShape } from '../../../model/library/feed'
import { formatCompactNumber } from '../../../model/text/compact-number'
import { Drawer } from '../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../ui/mobile/drawer/DrawerHeader'
import { FeedStat } from '../../../ui/mobile/source/FeedStat'
import './FeedInfoDrawer.css'

interface FeedInfoDrawerProps {
  feed: FeedShape
  onClose: () => void
  topic?: string
}

/** What a source writes about, for how many, and how often. */
export function FeedInfoDrawer({ feed, onClose, topic }: FeedInfoDrawerProps) {
  // Missing follower and article numbers count as 0. The velocity is rounded below, so 2.6 shows
  // as 3 and 0.4 as 0. `relevanceScore` has no default, which lets an unknown score be left out
  // while a score of 0 is still shown.
  const { description, relevanceScore, subscribers = 0, title, velocity = 0 } = feed
  return (
    <Drawer onClose={onClose}>
      <DrawerHeader>About {title}</DrawerHeader>
      <div className="FeedInfoDrawer__sub">{description}</div>
      <div className="FeedInfoDrawer__metrics">
        {!feed.private && (
          <FeedStat
            value={formatCompactNumber(subscribers) ?? ''}
            label={pluralize('follower', subscribers)}
          />
        )}
        <FeedStat value={Math.round(velocity)} label="articles/week" />
        {topic && relevanceScore !== undefined && <FeedStat bar value={relevanceScore} label={topic} />}
      </div>
    </Drawer>
  )
}
