/*
 * Draws a primary button with an icon and a label, and leaves what a click does to the caller.
 */
import { addClass, type Classed } from '../../kit/base/add-class'
import { classNames } from '../../kit/base/class-names'
import { MockButton, type MockButtonProps } from '../../kit/base/MockButton'
import './SimpleMobileCard.css'

interface SimpleMobileCardProps extends Pick<MockButtonProps, 'className' | 'onClick'> {
  /**
   * Must be able to take a class, because the card adds its own to style it.
   */
  icon: Classed
  label: string
}

/** A glyph and a few words that lead to a page. */
export function SimpleMobileCard({ className, icon, label, onClick }: SimpleMobileCardProps) {
  // A caller's `className` joins the card's own. `dir="auto"` lets the label's text decide its
  // direction.
  return (
    <MockButton importance="primary" className={classNames('SimpleMobileCard', className)} onClick={onClick}>
      {addClass(icon, 'SimpleMobileCard__icon')}
      <span dir="auto" className="SimpleMobileCard__label">
        {label}
      </span>
    </MockButton>
  )
}
