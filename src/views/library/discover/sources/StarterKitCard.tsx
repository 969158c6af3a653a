/*
 * Shows a starter kit as a card with pictures, a title and the number of its feeds. The card and
 * its button share one handler, which opens the page of the kit in a new tab page.
 */
import type { StarterKit } from '../../../../services/discover/starter-kits'
import { Add, Icon } from '../../../../ui/icons'
import { Button } from '../../../../ui/kit/base/Button'
import { useDisplayMode } from '../../../../ui/mobile/use-display'
import { ForceTouchable } from '../../../../ui/motion/ForceTouchable'
import '../../../streams/cards/MobileFeed.css'
import { StarterKitVisualGrid } from './StarterKitVisualGrid'

/** A folder of sources that can be followed together. */
export function StarterKitCard({ starterKit }: { starterKit: StarterKit }) {
  // The count covers all feeds, but the pictures come only from those listed in faviconFeedIds.
  // They keep the order of feeds, and the grid then takes the first four that have both a title
  // and a picture.
  const { description, faviconFeedIds, feeds, id, label } = starterKit
  const isTablet = useDisplayMode() === 'tablet'
  const title = `${label} Starter Kit`
  // Hands over the whole kit as a prop of the page, not just its id. The promise is deliberately
  // not awaited.
  const open = () =>
    void corvane
      .service('tabsManager')
      .askOpenNewPage('starterKit', { props: { starterKit }, helperPage: true })
  return (
    <div className="MobileFeed OpenAnimationOverview" data-key={id}>
      <ForceTouchable className="MobileFeed__force-touchable" onClick={open}>
        <StarterKitVisualGrid items={feeds.filter((feed) => faviconFeedIds.includes(feed.id))} />
        <button type="button" className="MobileFeed__title">
          <span dir="auto">{title}</span>
          <span className="MobileFeed__host">{feeds.length} feeds</span>
          {isTablet && description && <span className="MobileFeed__host">{description}</span>}
        </button>
      </ForceTouchable>
      <Button
        importance="tertiary"
        className="MobileFeed__follow"
        aria-label={`Follow ${title}`}
        iconStart={<Icon glyph={Add} color="accent" />}
        onClick={open}
      />
    </div>
  )
}
