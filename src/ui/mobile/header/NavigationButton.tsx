/*
 * Draws the arrow that leads back from a stacked page, or nothing where the page manager has no
 * parent. The parent is asked at each render, and its page type becomes a visible label on tablets
 * only. What a tap does is left to the caller's `onClick`.
 */
import type { DisplayMode } from '../../../model/display-mode'
import { capitalize } from '../../../model/text/letter-case'
import { Back, Icon, type IconColor } from '../../icons'
import { Button } from '../../kit/base/Button'
import { classNames } from '../../kit/base/class-names'

export interface StackedPage {
  getParentPageManager(): { getPageType(): string } | undefined
}

interface NavigationButtonProps {
  className?: string
  color?: IconColor
  displayMode?: DisplayMode
  /** Closes the page. */
  onClick: () => void
  pageManager: StackedPage
}

/** Leads back to the page below; the first page of a tab has none. */
export function NavigationButton({
  className,
  color = 'secondary',
  displayMode = 'phone',
  onClick,
  pageManager,
}: NavigationButtonProps) {
  const parent = pageManager.getParentPageManager()
  if (!parent) return null
  return (
    <Button
      importance="tertiary"
      className={classNames('NavigationButton MobileHeader__button-icon-only', className)}
      title="Back"
      iconStart={<Icon glyph={Back} color={color} />}
      label={displayMode === 'tablet' ? getPageName(parent.getPageType()) : undefined}
      onClick={onClick}
    />
  )
}

/** Types such as "muteFilterForm" say nothing to a reader. */
function getPageName(type: string): string {
  // Must come before the test for capitals below, which would turn "personalCollection" into
  // "Back".
  if (/^(personal|team)Collection$/.test(type)) return 'Folder'
  if (/^(personal|team)Tag$/.test(type)) return 'Board'
  // A capital marks a compound type, so "muteFilterForm" gives "Back".
  return /[A-Z]/.test(type) ? 'Back' : capitalize(type)
}
