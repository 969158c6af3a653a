import { classNames } from '../base/class-names'
import styles from './IconPlaceholder.module.css'

interface IconPlaceholderProps {
  className?: string
  marginless?: boolean
  size?: 'small' | 'medium' | 'large'
}

/** Keeps the room of a glyph, so that texts stay in line. */
export function IconPlaceholder({ className, marginless = false, size = 'small' }: IconPlaceholderProps) {
  return (
    <span
      className={classNames(
        styles.placeholder,
        styles[`size--${size}`],
        !marginless && styles.margin,
        className,
      )}
    />
  )
}
