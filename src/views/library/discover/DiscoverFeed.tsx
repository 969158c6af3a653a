/*
 * Draws a card for one source: picture, title, buttons, website, condition, description and
 * figures. The inner area takes the tap that opens the source, and what lies within it has to keep
 * its own clicks from getting there, as the website link does by stopping propagation. Parts
 * without data are left out, while missing figures for followers and velocity count as 0.
 */
import pluralize from 'pluralize'
import type { ReactNode } from 'react'
import { getHostname } from '../../../model/address/url-parts'
import { toWebAddress } from '../../../model/address/web-address'
import type { FeedShape, FeedState } from '../../../model/library/feed'
import { formatCompactNumber } from '../../../model/text/compact-number'
import { Feed as FeedGlyph, Icon, Warning } from '../../../ui/icons'
import { classNames } from '../../../ui/kit/base/class-names'
import { Link } from '../../../ui/kit/base/Link'
import { Text } from '../../../ui/kit/base/Text'
import { Thumbnail } from '../../../ui/kit/media/Thumbnail'
import { itemHeaderClass } from '../../../ui/mobile/menu/item-header'
import { FeedStat } from '../../../ui/mobile/source/FeedStat'
import { FeedVelocity } from '../../../ui/mobile/source/FeedVelocity'
import { FollowSourceButton } from '../../../ui/mobile/source/FollowSourceButton'
import { ForceTouchable } from '../../../ui/motion/ForceTouchable'
import { openSource } from '../../article/metadata/open-source'
import './DiscoverFeed.css'

/**
 * Leaving out `buttons` gives the follow button, since the default steps in for `undefined`.
 * Passing `null` shows no buttons and drops their container, too.
 */
interface DiscoverFeedProps {
  /** Replace the button that leads to the folders. */
  buttons?: ReactNode
  className?: string
  feed: FeedShape & { id: string }
  /**
   * Hides the whole footer: followers, relevance and velocity.
   */
  hideFeedStats?: boolean
  /** A tap opens the articles of the source. */
  isTappable?: boolean
  /**
   * Is placed after the tappable area, not in it, so a tap here does not open the source of the
   * card.
   */
  recommendedSourcesSection?: ReactNode
}

/** A card that describes a source in detail, where there is room for that. */
export function DiscoverFeed({
  className,
  feed,
  hideFeedStats = false,
  isTappable = true,
  recommendedSourcesSection,
  buttons = <FollowSourceButton className="DiscoverFeed__follow" feedId={feed.id} name={feed.title} />,
}: DiscoverFeedProps) {
  // With no `subscribers`, a public source reads "0 followers". `relevanceScore` and `velocity`
  // get no default here: a missing or zero relevance hides its bar, whereas a missing velocity
  // becomes 0 further down.
  const { description, id, relevanceScore, state, subscribers = 0, title = '', velocity, visualUrl } = feed
  // Shared by both forms of the title, so that it looks the same whether or not the card can be
  // tapped. The button form has no handler of its own and leaves the click to the surrounding
  // `ForceTouchable`.
  const titleClass = itemHeaderClass({ className: 'DiscoverFeed__header-title', normalCase: true })
  // The address comes with the feed and may be something other than a web page. For one like
  // `javascript:alert(1)` the result is empty, and the link is not rendered.
  const website = toWebAddress(feed.website)
  return (
    <div className={classNames('DiscoverFeed OpenAnimationOverview', className)} data-key={id}>
      <ForceTouchable className="DiscoverFeed__info" onClick={isTappable ? () => openSource(id) : undefined}>
        <Thumbnail
          alt={title}
          className={classNames('DiscoverFeed__visual', !visualUrl && 'DiscoverFeed__visual--placeholder')}
          placeholderIcon={<Icon glyph={FeedGlyph} color="accent" />}
          url={visualUrl}
        />
        <div className="DiscoverFeed__content">
          <div className="DiscoverFeed__header">
            {isTappable ? (
              <button type="button" dir="auto" className={titleClass}>
                {title}
              </button>
            ) : (
              <div dir="auto" className={titleClass}>
                {title}
              </div>
            )}
            {buttons && (
              <div className="DiscoverFeed__buttons-container">
                <div className="DiscoverFeed__buttons">{buttons}</div>
              </div>
            )}
          </div>
          <div className="DiscoverFeed__metadata">
            {website && (
              <Link
                color="tertiary"
                href={website}
                newWindow
                underline="hover"
                onClick={(event) => event.stopPropagation()}
              >
                {getHostname(website)}
              </Link>
            )}
            <Condition state={state} />
          </div>
          {description && (
            <Text size="02" dir="auto" className="DiscoverFeed__description">
              {description}
            </Text>
          )}
          {!hideFeedStats && (
            <div className="DiscoverFeed__footer">
              {!feed.private && (
                <FeedStat
                  value={formatCompactNumber(subscribers) ?? 0}
                  label={pluralize('follower', subscribers)}
                />
              )}
              {Boolean(relevanceScore) && <FeedStat bar value={relevanceScore ?? 0} label="relevance" />}
              <FeedVelocity velocity={velocity ?? 0} />
            </div>
          )}
        </div>
      </ForceTouchable>
      {recommendedSourcesSection}
    </div>
  )
}

/** Warns that the source may not get any new articles. */
function Condition({ state }: { state?: FeedState }) {
  // Matches "dead" and longer states that contain it, except "dead.notaccessed", which gets no
  // warning at all. Without a state this is `undefined`, and the next line returns `null`.
  const isUnreachable = state?.includes('dead') && state !== 'dead.notaccessed'
  if (!isUnreachable && state !== 'dormant') return null
  // "dormant" is the one state that gets here without being unreachable, so two colors and two
  // words are enough.
  const color = isUnreachable ? 'danger' : 'warning'
  return (
    <Text tagName="span" size="04" color={color} className="DiscoverFeed__condition">
      <Icon glyph={Warning} color={color} width={14} height={14} />
      {isUnreachable ? 'Unreachable' : 'Inactive'}
    </Text>
  )
}
