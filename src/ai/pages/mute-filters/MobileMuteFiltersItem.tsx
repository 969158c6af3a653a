/*
 * Draws one mute filter as a menu item with two lines: its label, and either its folder or its
 * date of creation. It changes nothing itself, as a click anywhere on the row only calls
 * `onMuteOptionsClick`.
 */
import { formatShortDate } from '../../../model/time/dates'
import { classNames } from '../../../ui/kit/base/class-names'
import { MobileMenuItem } from '../../../ui/mobile/menu/MobileMenuItem'
import type { MuteRule } from '../../mute-filters/rule-actions'
import './MobileMuteFiltersItem.css'

interface MobileMuteFiltersItemProps {
  filter: MuteRule
  onMuteOptionsClick: () => void
  /** Replaces the name of the folder, for lists of a single folder. */
  showCreatedDate?: boolean
}

export function MobileMuteFiltersItem({
  filter,
  onMuteOptionsClick,
  showCreatedDate = false,
}: MobileMuteFiltersItemProps) {
  const { active, created, label, streamLabel } = filter
  // Only an explicit false means paused. A rule whose `active` is undefined counts as running.
  const isPaused = active === false
  // When `created` is undefined, so is `date`, and React leaves the second line empty.
  const date = created && `Created on ${formatShortDate(created)}`
  return (
    <MobileMenuItem className="MobileMuteFiltersItem" onClick={onMuteOptionsClick}>
      <span
        className={classNames(
          'MobileMuteFiltersItem__content',
          isPaused && 'MobileMuteFiltersItem__content--is-muted',
        )}
      >
        <span dir="auto" className="MobileMuteFiltersItem__row MobileMuteFiltersItem__label">
          {label}
          {isPaused && ' (Paused)'}
        </span>
        <span className="MobileMuteFiltersItem__row MobileMuteFiltersItem__stream">
          {showCreatedDate ? date : `in ${streamLabel}`}
        </span>
      </span>
    </MobileMenuItem>
  )
}
