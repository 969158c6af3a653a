import type { LucideIcon } from 'lucide-react'
import type { SVGProps } from 'react'
import { classNames } from '../kit/base/class-names'
import styles from './Icon.module.css'

export type IconColor =
  | 'primary'
  | 'secondary'
  | 'tertiary'
  | 'accent'
  | 'accent-main'
  | 'danger'
  | 'notification'
  | 'warning'
  | 'white'
  | 'lightest'
  | 'bluesky'
  | 'reddit'
  | 'twitter'
  | 'data-viz-primary'
  | 'data-viz-primary-light'
  | 'data-viz-primary-bold'
  | 'data-viz-neutral-light'
  | 'data-viz-secondary'
  | 'data-viz-tertiary'
  | 'data-viz-quaternary'
  | 'data-viz-quinary'
  | 'data-viz-sextenary'

export interface GlyphProps extends Omit<SVGProps<SVGSVGElement>, 'color'> {
  /** `svgColor` keeps the picture's own colours. */
  color?: IconColor | 'svgColor'
  disabled?: boolean
  hover?: boolean
  /** Set by kit components that draw the glyph themselves. */
  fromUI?: boolean
  /** 16 px square. */
  tiny?: boolean
}

export interface IconProps extends GlyphProps {
  glyph: LucideIcon
}

/** Draws a glyph of `ui/icons`, 24 px square. `fill="currentColor"` fills it, as for what is saved. */
export function Icon({ glyph: Glyph, ...props }: IconProps) {
  return <Glyph strokeWidth={1.75} {...iconProps(props)} />
}

export function iconProps({
  className,
  color = 'primary',
  disabled = false,
  hover = false,
  fromUI = false,
  tiny = false,
  ...attributes
}: GlyphProps) {
  const state = disabled ? '--disabled' : hover ? '--hover' : ''
  return {
    ...attributes,
    ...(tiny && { width: 16, height: 16 }),
    className: classNames(
      styles.glyph,
      !fromUI && 'icon',
      color !== 'svgColor' && (styles[`color--${color}${state}`] ?? styles[`color--${color}`]),
      className,
    ),
  }
}
