/*
 * Gives the buttons of the header one look: an icon without text, coloured by whether it is on.
 * Callers should pass an `aria-label` or a title, as there are no words to read.
 */
import type { LucideIcon } from 'lucide-react'
import { Icon } from '../../../../ui/icons'
import { Button, type ButtonProps } from '../../../../ui/kit/base/Button'

interface HeaderButtonProps
  extends Pick<ButtonProps, 'aria-disabled' | 'aria-label' | 'aria-pressed' | 'onClick' | 'title'> {
  glyph: LucideIcon
  /** The article has what the button gives it. */
  isOn?: boolean
  /**
   * Matters only together with `isOn`; otherwise the icon stays an outline.
   */
  isFilled?: boolean
}

export function HeaderButton({ glyph, isFilled = false, isOn = false, ...button }: HeaderButtonProps) {
  return (
    <Button
      {...button}
      importance="tertiary"
      className="MobileHeader__button-icon-only"
      iconStart={
        <Icon
          glyph={glyph}
          color={isOn ? 'accent' : 'secondary'}
          fill={isOn && isFilled ? 'currentColor' : 'none'}
        />
      }
    />
  )
}
