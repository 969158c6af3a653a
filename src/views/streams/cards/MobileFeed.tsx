/*
 * Renders one source as a row: a tap opens it, a deep press or the button after the title brings
 * up a drawer about it, and another button follows it. Whether the drawer is open is the only
 * state, and both ways of opening it go through `showInfo`. The follow button and the drawer stand
 * outside the touchable area, so clicks on them don't bubble to its handlers.
 */
import { useState } from 'react'
import { hapticFeedback } from '../../../core/shell/shell'
import { getHostname } from '../../../model/address/url-parts'
import type { FeedShape } from '../../../model/library/feed'
import { Feed as FeedGlyph, Icon } from '../../../ui/icons'
import { Thumbnail } from '../../../ui/kit/media/Thumbnail'
import { DeepPressButton } from '../../../ui/mobile/row/DeepPressButton'
import { FollowSourceButton } from '../../../ui/mobile/source/FollowSourceButton'
import { ForceTouchable } from '../../../ui/motion/ForceTouchable'
import { openSource } from '../../article/metadata/open-source'
import { FeedInfoDrawer } from './FeedInfoDrawer'
import './MobileFeed.css'

interface MobileFeedProps {
  /**
   * The id is required here because opening, following and the `data-key` attribute all use it.
   */
  feed: FeedShape & { id: string }
  /** To which the source is said to be relevant. */
  topic?: string
}

/** A source among others, to look at or to follow. */
export function MobileFeed({ feed, topic }: MobileFeedProps) {
  const [isInfoOpen, setIsInfoOpen] = useState(false)
  // Without its default, a source that has no title would get a button labelled "About undefined".
  const { id, title = '', visualUrl, website } = feed
  const showInfo = () => setIsInfoOpen(true)
  return (
    <div className="MobileFeed OpenAnimationOverview" data-key={id}>
      <ForceTouchable
        className="MobileFeed__force-touchable"
        onClick={() => openSource(id)}
        onDeepPress={() => {
          // Goes with the deep press only; the button for the same drawer calls `showInfo` alone.
          hapticFeedback()
          showInfo()
        }}
      >
        <Thumbnail
          alt={title}
          className="MobileFeed__visual"
          placeholderIcon={<Icon glyph={FeedGlyph} color="accent" />}
          url={visualUrl}
        />
        <button type="button" className="MobileFeed__title">
          <span dir="auto">{title}</span>
          {website && <span className="MobileFeed__host">{getHostname(website)}</span>}
        </button>
        <DeepPressButton label={`About ${title}`} onClick={showInfo} />
      </ForceTouchable>
      <FollowSourceButton className="MobileFeed__follow" feedId={id} name={title} />
      {isInfoOpen && <FeedInfoDrawer feed={feed} topic={topic} onClose={() => setIsInfoOpen(false)} />}
    </div>
  )
}
