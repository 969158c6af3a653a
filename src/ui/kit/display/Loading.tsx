/*
 * Shows a spinner or the moving logo beside a line of text, in an element with the status role so
 * that screen readers can announce it.
 */
import type { ReactNode } from 'react'
import { classNames } from '../base/class-names'
import { Flex } from '../base/Flex'
import { LoadingIcon } from '../base/LoadingIcon'
import { InheritText } from './InheritText'
import styles from './Loading.module.css'
import { LottieAnimation } from './LottieAnimation'
import logoAnimation from './logo-animation.json?url'

interface LoadingProps {
  className?: string
  details?: string
  /**
   * The logo is a LottieAnimation, which is a button that pauses on a click. Its wrapper is inert,
   * so here it takes neither clicks nor focus and is not read aloud.
   */
  icon?: 'default' | 'tandro'
  margin?: 'default' | 'none'
  /** In the middle of the screen, over the page. */
  pageCentered?: boolean
  prefix?: string
  shimmerText?: boolean
}

/** "Loading articles..." */
export function Loading({
  className,
  details,
  icon = 'default',
  margin = 'default',
  pageCentered = false,
  prefix = 'Loading',
  shimmerText = false,
}: LoadingProps) {
  // The dots are added here, so neither prop should bring its own: the prefix "Saving" without
  // details gives "Saving...".
  const text = details ? `${prefix} ${details}...` : `${prefix}...`
  return (
    <Flex
      role="status"
      gap="s"
      className={classNames(
        styles.loading,
        margin === 'default' && styles.margin,
        pageCentered && styles.pageCentered,
        className,
      )}
    >
      {icon === 'tandro' ? (
        <span inert className={styles.logo}>
          <LottieAnimation path={logoAnimation} />
        </span>
      ) : (
        <LoadingIcon size="20" />
      )}
      {shimmerText ? <ShimmerText>{text}</ShimmerText> : text}
    </Flex>
  )
}

/**
 * Inherits colour and size, so that the text keeps the look of its surroundings apart from what
 * the shimmer class changes.
 */
function ShimmerText({ children }: { children: ReactNode }) {
  return (
    <InheritText tagName="span" className={styles.shimmer}>
      {children}
    </InheritText>
  )
}
