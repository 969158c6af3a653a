import type { ReactElement } from 'react'
import { classNames } from '../base/class-names'
import { Picture } from '../display/Picture'
import styles from './Thumbnail.module.css'

interface ThumbnailProps {
  alt?: string
  className?: string
  /** In place of the first letter of `alt`, where there is no picture. */
  placeholderIcon?: ReactElement
  url?: string
}

/** A picture as wide as its place. */
export function Thumbnail({ alt, className, placeholderIcon, url }: ThumbnailProps) {
  return (
    <Picture
      alt={alt}
      borderRadius="small"
      className={classNames(styles.thumbnail, className)}
      fallbackIcon={placeholderIcon}
      title={alt}
      url={url}
    />
  )
}
