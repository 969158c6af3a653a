/*
 * Draws text in whatever element `tagName` names, turning each style prop into a class and passing
 * the remaining attributes, children included, straight to the element.
 */
import { type AllHTMLAttributes, createElement, memo, type Ref } from 'react'
import styles from './BaseText.module.css'
import { classNames } from './class-names'
import type { ElementName, SpaceStep } from './scales'
import spacing from './spacing.module.css'

export type TextColor =
  | 'inherit'
  | 'primary'
  | 'secondary'
  | 'tertiary'
  | 'accent'
  | 'accent-main'
  | 'accent-vivid'
  | 'danger'
  | 'lightest'
  | 'notification'
  | 'warning'
  | 'white'

export interface BaseTextProps extends Omit<AllHTMLAttributes<HTMLElement>, 'color' | 'size'> {
  ref?: Ref<HTMLElement>
  tagName?: ElementName
  color?: TextColor
  disabled?: boolean
  interactive?: boolean
  bold?: boolean
  align?: 'center' | 'left' | 'right'
  /**
   * Becomes part of a class name, 3 giving `maxLines--3`, so a number works only if the stylesheet
   * has a class for it. 0 adds no class.
   */
  maxLines?: number
  marginTop?: SpaceStep
  marginBottom?: SpaceStep
  underline?: 'never' | 'hover' | 'always'
  uppercase?: boolean
}

export const BaseText = memo(function BaseText({
  tagName = 'p',
  color = 'secondary',
  disabled = false,
  interactive = false,
  bold = false,
  align,
  maxLines,
  marginTop,
  marginBottom,
  underline,
  uppercase = false,
  className,
  ...attributes
}: BaseTextProps) {
  // `inherit` and `accent-vivid` get neither the disabled nor the interactive class. For the other
  // colours `disabled` beats `interactive`, so a text with both set does not react like an active
  // one.
  const hasVariants = color !== 'inherit' && color !== 'accent-vivid'
  return createElement(tagName, {
    ...attributes,
    className: classNames(
      styles.text,
      styles[`color--${color}`],
      hasVariants && disabled && styles.disabled,
      hasVariants && interactive && !disabled && styles.interactive,
      bold && styles.bold,
      align && styles[`align--${align}`],
      maxLines && styles[`maxLines--${maxLines}`],
      marginTop && spacing[`marginTop--${marginTop}`],
      marginBottom && spacing[`marginBottom--${marginBottom}`],
      underline && styles[`underline--${underline}`],
      uppercase && styles.uppercase,
      className,
    ),
  })
})
