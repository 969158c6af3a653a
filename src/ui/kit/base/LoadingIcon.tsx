/*
 * Draws an open arc in a box of 16 units, scaled to 16 or 20 pixels and hidden from screen
 * readers, so it announces nothing by itself.
 */
import { classNames } from './class-names'
import styles from './LoadingIcon.module.css'

interface LoadingIconProps {
  className?: string
  size?: '16' | '20'
}

export function LoadingIcon({ className, size = '20' }: LoadingIconProps) {
  return (
    <svg
      viewBox="0 0 16 16"
      width={size}
      height={size}
      aria-hidden="true"
      className={classNames(styles.loadingIcon, className)}
    >
      <path d="M10.3 12.55a6 6 0 1 0-4.6 0" />
    </svg>
  )
}
