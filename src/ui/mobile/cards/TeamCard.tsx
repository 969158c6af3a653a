/*
 * Draws a row with two buttons, one that opens a route and one that follows or leaves. The callers
 * supply the requests, so the card knows nothing about boards or collections. Whether it is
 * followed comes from `askIsFollowed` through `useAsked`, with `occasions` naming the events that
 * may change it. A click sends the opposite request and never sets that state itself.
 */
import type { LucideIcon } from 'lucide-react'
import { useState } from 'react'
import type { Occasions } from '../../../core/base/hear'
import { useAsked } from '../../../core/base/service-hooks'
import { tellWhenSlow } from '../../../core/base/tell-when-slow'
import { Add, Check, Icon } from '../../icons'
import { Button } from '../../kit/base/Button'
import { MockButton } from '../../kit/base/MockButton'
import { Thumbnail } from '../../kit/media/Thumbnail'
import './TeamCard.css'

interface TeamCardProps {
  id: string
  /**
   * The button shows that it is loading until this promise settles, and a rejection ends up in a
   * toast.
   */
  askFollow: () => Promise<void>
  askIsFollowed: () => Promise<boolean>
  askUnfollow: () => Promise<void>
  cover?: string
  /** Stands in for a cover. */
  glyph: LucideIcon
  label: string
  /** When it may have been followed, or no longer. */
  occasions: Occasions
  route: string
  /**
   * The small line below the label, such as "3 members".
   */
  sub: string
}

/** A row that leads to something of the team, and beside it a button that follows it. */
export function TeamCard({
  id,
  askFollow,
  askIsFollowed,
  askUnfollow,
  cover,
  glyph,
  label,
  occasions,
  route,
  sub,
}: TeamCardProps) {
  // Until the first answer is there, the card counts as not followed and offers "Follow".
  const { answer: isFollowed = false } = useAsked(askIsFollowed, occasions, id)
  const [isChanging, setIsChanging] = useState(false)

  // Which request is sent depends on the state last drawn. As that state isn't changed ahead of
  // the answer, a failure needs nothing turned back.
  async function toggle() {
    setIsChanging(true)
    try {
      await tellWhenSlow(isFollowed ? askUnfollow() : askFollow())
      // The button waits until it can show what has changed.
      await askIsFollowed()
    } catch (error) {
      // Catches a failure of the change as well as of the question after it.
      corvane.service('toast').showError(error)
    } finally {
      // Runs after a failure too, or the button would go on loading.
      setIsChanging(false)
    }
  }

  // The two buttons are siblings, so a click on the second doesn't open the route. It has only an
  // icon, hence the `aria-label`, which tells what a click will do.
  return (
    <div className="MobileCollection OpenAnimationOverview" data-key={id}>
      <MockButton
        importance="tertiary"
        className="MobileCollection__link"
        onClick={() => void corvane.service('tabsManager').askOpenNewPage(route)}
      >
        {cover ? (
          <Thumbnail url={cover} alt={label} className="MobileCollection__visual" />
        ) : (
          <span className="MobileCollection__visual MobileCollection__icon">
            <Icon glyph={glyph} color="tertiary" />
          </span>
        )}
        <span className="MobileCollection__content">
          <span dir="auto" className="MobileCollection__label">
            {label}
          </span>
          <span className="MobileCollection__sub">{sub}</span>
        </span>
      </MockButton>
      <Button
        importance="tertiary"
        className="MobileCollection__button"
        aria-label={`${isFollowed ? 'Unfollow' : 'Follow'} ${label}`}
        iconStart={<Icon glyph={isFollowed ? Check : Add} color="accent" />}
        loading={isChanging}
        onClick={toggle}
      />
    </div>
  )
}
