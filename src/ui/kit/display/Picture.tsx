import type { ReactElement } from 'react'
import { classNames } from '../base/class-names'
import { Flex } from '../base/Flex'
import styles from './Picture.module.css'
import { usePicture } from './use-picture'

export interface PictureProps {
  /** Read aloud; its first letter stands in for a missing picture. */
  alt?: string
  borderRadius?: 'round' | 'small'
  borderless?: boolean
  className?: string
  compact?: boolean
  fallbackIcon?: ReactElement
  hidePlaceholderBackground?: boolean
  text?: string
  title?: string
  url?: string
}

/** A small square or round picture, or a glyph, a text or a letter in its place. */
export function Picture({
  alt = '',
  borderRadius = 'round',
  borderless = false,
  className,
  compact = false,
  fallbackIcon,
  hidePlaceholderBackground = false,
  text,
  title,
  url,
}: PictureProps) {
  const background = usePicture(url)
  const name = alt || title
  const placeholder = fallbackIcon ?? (text || Array.from(name ?? '')[0])
  return (
    <Flex
      {...(name ? { role: 'img', 'aria-label': name } : { 'aria-hidden': true })}
      title={title}
      justify="center"
      className={classNames(
        styles.picture,
        styles[`borderRadius--${borderRadius}`],
        !borderless && styles.bordered,
        compact && styles.compact,
        !background && !(placeholder && hidePlaceholderBackground) && styles.placeholder,
        className,
      )}
      style={background}
    >
      {!background && placeholder}
    </Flex>
  )
}
