import type { CSSProperties } from 'react'
import { classNames } from '../base/class-names'
import styles from './Skeleton.module.css'

interface SkeletonProps extends Pick<CSSProperties, 'aspectRatio' | 'height' | 'width'> {
  className?: string
  /** Shows that something is on its way. */
  loading?: boolean
  /** Keeps its size within a flex row. */
  noFlex?: boolean
}

/** Stands where a picture or a line of text will be. */
export function Skeleton({ className, loading = false, noFlex = false, ...size }: SkeletonProps) {
  return (
    <div
      className={classNames(styles.skeleton, loading && styles.loading, noFlex && styles.noFlex, className)}
      style={size}
    />
  )
}
