/*
 * Draws a button with an optional icon, a text of at most two lines and an arrow. It holds no
 * value and knows no options: a click goes to the caller, who later passes in the new text.
 */
import type { LucideIcon } from 'lucide-react'
import { Expand, Icon } from '../../icons'
import { classNames } from '../../kit/base/class-names'
import { MockButton, type MockButtonProps } from '../../kit/base/MockButton'
import { InheritText } from '../../kit/display/InheritText'
import './MobileSelect.css'

interface MobileSelectProps extends Pick<MockButtonProps, 'className' | 'id' | 'onClick'> {
  iconComponent?: LucideIcon
  placeholder?: string
  /**
   * The text to show, not an id. An empty string counts as no choice: the placeholder appears,
   * with the class for an empty field.
   */
  selectedValue?: string
}

/** Looks like a field with a choice in it. Whoever shows it opens the page or the drawer to choose from. */
export function MobileSelect({
  className,
  iconComponent,
  placeholder = 'none',
  selectedValue = '',
  ...props
}: MobileSelectProps) {
  // `className` is taken out of the props beforehand, so the caller's class is added to
  // 'MobileSelect' and doesn't replace it.
  return (
    <MockButton {...props} importance="primary" className={classNames('MobileSelect', className)}>
      <span className={classNames('MobileSelect__value', !selectedValue && 'MobileSelect__value--empty')}>
        {iconComponent && <Icon glyph={iconComponent} color="secondary" className="MobileSelect__icon" />}
        <InheritText tagName="span" dir="auto" maxLines={2}>
          {selectedValue || placeholder}
        </InheritText>
      </span>
      <span className="MobileSelect__arrow">
        <Icon glyph={Expand} color="tertiary" />
      </span>
    </MockButton>
  )
}
