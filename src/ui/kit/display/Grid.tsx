/*
 * Renders a grid whose columns and gaps depend on the width of the window. The component sets no
 * media queries: getTracks writes the values for every breakpoint into CSS variables in the inline
 * style, for the stylesheet to pick from.
 */
import { type AllHTMLAttributes, createElement } from 'react'
import { classNames } from '../base/class-names'
import { Breakpoints, type ElementName, type SpacingScale } from '../base/scales'
import styles from './Grid.module.css'

type Breakpoint = keyof typeof Breakpoints
type ColumnCount = '1' | '2' | '3' | '4' | '5' | '6' | '7' | '8' | '9' | '10' | '11' | '12'
/** One for both, or that between columns and that between rows. */
type Gap = SpacingScale | [SpacingScale, SpacingScale]

interface GridProps extends AllHTMLAttributes<HTMLElement> {
  align?: 'center' | 'start' | 'end' | 'stretch'
  /** From each width of the window up. */
  columns?: Partial<Record<Breakpoint, ColumnCount>>
  gap?: Partial<Record<Breakpoint, Gap>>
  justify?: 'center' | 'start' | 'end' | 'stretch' | 'evenly' | 'between'
  tagName?: ElementName
}

export function Grid({
  align,
  className,
  columns = {},
  gap = {},
  justify,
  style,
  tagName = 'div',
  ...attributes
}: GridProps) {
  // The caller's style is spread last, so it wins over the variables where both set the same
  // property.
  return createElement(tagName, {
    ...attributes,
    className: classNames(
      styles.grid,
      className,
      align && styles[`align--${align}`],
      justify && styles[`justify--${justify}`],
    ),
    style: { ...getTracks(columns, gap), ...style },
  })
}

/** Each breakpoint has its own variables, so that a grid within a grid takes none from around it. */
function getTracks(columns: NonNullable<GridProps['columns']>, gap: NonNullable<GridProps['gap']>) {
  const tracks: Record<string, string> = {}
  let count: ColumnCount = '1'
  let space: Gap = 'none'
  // A breakpoint without a value takes the one before it: { xs: '1', md: '3' } gives sm '1' as
  // well. This needs Breakpoints to list its keys from narrow to wide.
  for (const breakpoint of Object.keys(Breakpoints) as Breakpoint[]) {
    count = columns[breakpoint] ?? count
    space = gap[breakpoint] ?? space
    const [columnGap, rowGap] = Array.isArray(space) ? space : [space, space]
    tracks[`--columns-${breakpoint}`] = count
    // CSS wants the row gap first, the reverse of the prop's order: ['l', 's'] becomes
    // "var(--space-s) var(--space-l)".
    tracks[`--gap-${breakpoint}`] = `${getLength(rowGap)} ${getLength(columnGap)}`
  }
  return tracks
}

function getLength(space: SpacingScale) {
  return space === 'none' ? '0' : `var(--space-${space})`
}
