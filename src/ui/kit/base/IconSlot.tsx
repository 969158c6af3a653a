import { cloneElement, memo, type ReactElement, type Ref } from 'react'
import type { IconColor, IconProps } from '../../icons'
import { classNames } from './class-names'
import styles from './IconSlot.module.css'

interface IconSlotProps {
  ref?: Ref<SVGSVGElement>
  children?: ReactElement<Partial<IconProps>>
  disabled?: boolean
  hover?: boolean
  /** Keeps the glyph's room. */
  hidden?: boolean
  focusColor?: IconColor
  showFocusColor?: boolean
}

/** A glyph within a control: it takes the control's state, and nobody reads it aloud. */
export const IconSlot = memo(function IconSlot({
  ref,
  children: glyph,
  disabled = false,
  hover = false,
  hidden = false,
  focusColor = 'accent',
  showFocusColor = false,
}: IconSlotProps) {
  if (!glyph) return null
  return cloneElement(glyph, {
    ...(ref && { ref }),
    'aria-hidden': true,
    className: classNames(styles.slot, hidden && styles.hidden, glyph.props.className),
    disabled,
    hover,
    color: showFocusColor ? focusColor : glyph.props.color,
  })
})
