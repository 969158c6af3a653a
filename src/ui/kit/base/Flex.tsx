/*
 * Turns layout props into classes on an element of the caller's choice. Nothing is measured in
 * script: directions for narrow windows are extra classes, and the stylesheet decides which of
 * them applies.
 */
import { type AllHTMLAttributes, createElement, type Ref } from 'react'
import { classNames } from './class-names'
import styles from './Flex.module.css'
import type { ElementName, SpacingScale } from './scales'
import spacing from './spacing.module.css'

type Direction = 'row' | 'row-reverse' | 'column' | 'column-reverse'

export interface FlexProps extends Omit<AllHTMLAttributes<HTMLElement>, 'wrap'> {
  ref?: Ref<HTMLElement>
  tagName?: ElementName
  /** `tablet` holds up to 767 px of window width, `phone` up to 543. */
  direction?: Direction | { default?: Direction; tablet?: Direction; phone?: Direction }
  align?: 'start' | 'end' | 'center' | 'stretch'
  justify?: 'start' | 'end' | 'center' | 'space-between' | 'stretch'
  gap?: SpacingScale
  wrap?: boolean
  inline?: boolean
  fullWidth?: boolean
}

/**
 * `align` defaults to `center`, whereas plain CSS would stretch the children.
 */
export function Flex({
  tagName = 'div',
  direction = 'row',
  align = 'center',
  justify = 'start',
  gap = 'none',
  wrap = false,
  inline = false,
  fullWidth = false,
  className,
  ...attributes
}: FlexProps) {
  // A plain string is short for `{ default: … }`. An object may leave the default out: `{ phone:
  // 'column' }` gives `direction--row` and `phone--column`, a row that becomes a column in narrow
  // windows.
  const directions = typeof direction === 'string' ? { default: direction } : direction
  return createElement(tagName, {
    ...attributes,
    className: classNames(
      inline ? styles.inline : styles.flex,
      styles[`align--${align}`],
      styles[`direction--${directions.default ?? 'row'}`],
      styles[`justify--${justify}`],
      className,
      directions.tablet && styles[`tablet--${directions.tablet}`],
      directions.phone && styles[`phone--${directions.phone}`],
      gap === 'none' && styles.gapless,
      fullWidth && styles.fullWidth,
      spacing[`gap--${gap}`],
      wrap && styles.wrap,
    ),
  })
}
