/**
 * Holds the scales and names that components share: spacing, importance, focus ring placement,
 * window widths and element names.
 */
export type NamedSpace = 'none' | 'xxs' | 'xs' | 's' | 'twelve' | 'm' | 'l' | 'xl' | 'xxl'
export type SpaceStep = 0 | 100 | 200 | 300 | 400 | 500 | 600 | 700 | 750 | 800 | 825 | 900 | 1000 | 1100
export type SpacingScale = NamedSpace | SpaceStep

export type Importance = 'primary' | 'secondary' | 'tertiary'
export type FocusRingPlacement = 'outside' | 'both' | 'inside' | 'border'

/**
 * `satisfies` demands a valid placement for each importance, while `as const` keeps the literal
 * values. The keys also serve as the type of `importance` in `MockButton`, so a new key widens
 * that prop.
 */
export const focusRingPlacement = {
  primary: 'outside',
  secondary: 'both',
  tertiary: 'inside',
  quaternary: 'border',
} as const satisfies Record<Importance | 'quaternary', FocusRingPlacement>

/** Window widths in pixels from which each name holds. */
export const Breakpoints = Object.freeze({ xs: 0, sm: 544, md: 768, lg: 988, xl: 1200 })

export type ElementName = keyof HTMLElementTagNameMap
