/*
 * Draws the circle of a radio as an SVG that is hidden from screen readers, and leaves meaning and
 * input to the children laid over it.
 */
import type { ReactNode } from 'react'
import { classNames } from '../base/class-names'
import styles from './RadioGlyph.module.css'

export type RadioSize = 'small' | 'medium' | 'large'

interface RadioGlyphProps {
  selected?: boolean
  size?: RadioSize
  className?: string
  /** Lies over the glyph, such as an invisible native radio. */
  children?: ReactNode
}

/**
 * In pixels, for a drawing of 20 units: "small" is scaled by 0.8, "large" by 1.2.
 */
const widths = { small: 16, medium: 20, large: 24 }

export function RadioGlyph({ selected = false, size = 'medium', className, children }: RadioGlyphProps) {
  // Both circles reach the edge at 10 units. Selected, a stroke of 6 around radius 7 covers 4 to
  // 10 and leaves a hole of radius 4.
  return (
    <span className={classNames(styles.holder, className)}>
      <svg
        width={widths[size]}
        height={widths[size]}
        viewBox="0 0 20 20"
        fill="none"
        stroke="currentColor"
        aria-hidden="true"
        className={selected ? styles.selected : styles.empty}
      >
        {selected ? <circle cx="10" cy="10" r="7" strokeWidth="6" /> : <circle cx="10" cy="10" r="9.5" />}
      </svg>
      {children}
    </span>
  )
}
