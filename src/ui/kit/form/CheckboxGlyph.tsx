/*
 * Draws the box of a checkbox as an SVG: a rounded frame with a tick, a dash or nothing inside. It
 * is hidden from screen readers and takes no input, so whatever surrounds it must tell the state.
 */
import { Check, type IconColor, Indeterminate, iconProps } from '../../icons'
import { classNames } from '../base/class-names'
import styles from './CheckboxGlyph.module.css'

interface CheckboxGlyphProps {
  checked?: boolean
  indeterminate?: boolean
  disabled?: boolean
  color?: IconColor
  size?: '16' | '20' | '24'
  /** Set by kit components that draw the glyph themselves. */
  fromUI?: boolean
  className?: string
}

export function CheckboxGlyph({
  checked = false,
  indeterminate = false,
  disabled = false,
  color = 'accent',
  size = '20',
  fromUI = false,
  className,
}: CheckboxGlyphProps) {
  // With both flags set the tick wins; with neither there is no mark, and the empty styling and
  // neutral colour apply.
  const Mark = checked ? Check : indeterminate ? Indeterminate : undefined
  const stateClass = classNames(
    checked && styles.checked,
    !Mark && styles.empty,
    !Mark && disabled && styles.disabled,
    className,
  )
  // The frame is inset by half a unit: at size 20 it runs from 0.5 to 19.5, so a stroke one unit
  // wide isn't cut off at the edge.
  return (
    <svg
      {...iconProps({ className: stateClass, color: Mark ? color : 'svgColor', disabled, fromUI })}
      width={size}
      height={size}
      viewBox={`0 0 ${size} ${size}`}
      fill="none"
      stroke="currentColor"
      aria-hidden="true"
    >
      <rect x="0.5" y="0.5" width={Number(size) - 1} height={Number(size) - 1} rx="3.5" />
      {Mark && <Mark className={styles.mark} x="15%" y="15%" width="70%" height="70%" strokeWidth={2.5} />}
    </svg>
  )
}
