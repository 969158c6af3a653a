/*
 * Lays out a picture, a heading, a description and a row of actions, leaving out each part that
 * was not given. One size sets the heading, the text and, unless told otherwise, the picture.
 */
import { Children, type ReactNode } from 'react'
import { ButtonRow } from '../base/ButtonRow'
import { classNames } from '../base/class-names'
import { Heading } from '../base/Heading'
import { Text } from '../base/Text'
import { Badge } from './Badge'
import styles from './EmptyState.module.css'
import { Illustration } from './Illustration'

export interface EmptyStateProps {
  actions?: ReactNode[]
  /** Takes the place of the illustration. */
  animation?: ReactNode
  /**
   * Sits inside the heading, so it shows only when there is a header.
   */
  badge?: ReactNode
  className?: string
  /**
   * A string gets the text style and the margin above it; any other node is rendered as it is and
   * brings its own.
   */
  description?: ReactNode
  header?: string
  /** The address of a picture. */
  illustration?: string
  /**
   * Falls back to size, which therefore has to be destructured before it.
   */
  illustrationSize?: 'small' | 'medium'
  /**
   * Made from the header by default: "No results" gives "No results illustration", and no header
   * gives just "illustration", the space being trimmed.
   */
  imageAlt?: string
  /** For what has to be read aloud at once, such as a failure. */
  role?: 'alert'
  size?: 'small' | 'medium'
}

/** What a page shows when it has nothing to show. */
export function EmptyState({
  actions = [],
  animation,
  badge,
  className,
  description,
  header,
  illustration,
  role,
  size = 'medium',
  illustrationSize = size,
  imageAlt = `${header ?? ''} illustration`.trim(),
}: EmptyStateProps) {
  const isSmall = size === 'small'
  const pictureClass = styles[`picture--${illustrationSize}`]
  return (
    <div role={role} className={classNames(styles.emptyState, styles[`size--${size}`], className)}>
      {animation ? (
        <div className={pictureClass}>{animation}</div>
      ) : (
        illustration && <Illustration src={illustration} alt={imageAlt} className={pictureClass} />
      )}
      {header && (
        <Heading tagName="h2" appearance={isSmall ? '04' : '03'} margin="none">
          {header}
          {badge && (
            <Badge color="accent" className={styles.badge}>
              {badge}
            </Badge>
          )}
        </Heading>
      )}
      {typeof description === 'string' ? (
        <Text size={isSmall ? '02' : '01'} marginTop={300} className={styles.description}>
          {description}
        </Text>
      ) : (
        description
      )}
      {actions.length > 0 && (
        <ButtonRow wrap justify="center" className={styles.actions}>
          {Children.toArray(actions)}
        </ButtonRow>
      )}
    </div>
  )
}
