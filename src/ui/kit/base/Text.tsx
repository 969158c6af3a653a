import { BaseText, type BaseTextProps } from './BaseText'
import { classNames } from './class-names'
import styles from './Text.module.css'

export type TextAppearance = 'body' | 'link' | 'code' | 'label'
export type TextSize = '01' | '02' | '03' | '04' | 'inherit' | 'none'

export interface TextProps extends BaseTextProps {
  appearance?: TextAppearance
  size?: TextSize
  /** Stays as it is whatever text size the reader has chosen. */
  sizeInPixels?: boolean
  /** The older way to set margins. Any `marginTop` or `marginBottom`, 0 included, switches it off. */
  margin?: 'none' | 'top' | 'bottom' | 'both'
}

export function Text({
  appearance = 'body',
  size = '01',
  sizeInPixels = false,
  margin = 'none',
  className,
  ...props
}: TextProps) {
  const hasSteps = props.marginTop !== undefined || props.marginBottom !== undefined
  return (
    <BaseText
      {...props}
      className={classNames(
        styles[size === 'inherit' ? 'inherit' : `${appearance}--${size}`],
        sizeInPixels && 'type--fixed',
        !hasSteps && styles[`margin--${margin}`],
        className,
      )}
    />
  )
}

export interface StrongTextProps extends Omit<TextProps, 'appearance' | 'bold' | 'tagName'> {
  /** Important to what is said, not only to how it looks. */
  strong?: boolean
}

export function StrongText({
  strong = false,
  color = 'inherit',
  size = 'inherit',
  ...props
}: StrongTextProps) {
  return <Text {...props} tagName={strong ? 'strong' : 'span'} color={color} size={size} bold />
}
