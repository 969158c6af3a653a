/*
 * Builds the content of a light Tooltip from optional parts: badges, a column with title,
 * metadata, description and list, and buttons. Everything else, including what the tooltip is
 * attached to, goes on to Tooltip unchanged.
 */
import type { ReactNode } from 'react'
import { ButtonRow } from '../base/ButtonRow'
import { classNames } from '../base/class-names'
import { Flex } from '../base/Flex'
import { Text } from '../base/Text'
import { Tooltip, type TooltipProps } from '../overlay/Tooltip'
import styles from './ListCard.module.css'

/**
 * The card sets color and content itself, so callers cannot pass them.
 */
interface ListCardProps extends Omit<TooltipProps, 'color' | 'content'> {
  badges?: ReactNode
  buttons?: ReactNode
  description?: ReactNode
  /** Each item has one line. */
  ellipsisListItems?: boolean
  /**
   * The strings serve as React keys and so have to differ from one another.
   */
  listItems?: string[]
  /**
   * Shows only along with at least one list item.
   */
  listTitle?: ReactNode
  /**
   * Rendered without a Text around it, unlike the title and the description.
   */
  metadata?: ReactNode
  title?: ReactNode
}

/** A tooltip that describes a thing at length, and may hold what can be done with it. */
export function ListCard({
  badges,
  buttons,
  className,
  description,
  ellipsisListItems = false,
  hoverable = false,
  listItems = [],
  listTitle,
  metadata,
  title,
  ...tooltipProps
}: ListCardProps) {
  // Kept apart because it is used in two places: alone as the whole content, or between badges and
  // buttons in an outer column with a wider gap setting. Buttons also force hoverable on, whatever
  // the caller passed, since the pointer has to be able to reach them.
  const column = (
    <Flex direction="column" align="start" gap={300} fullWidth>
      {title && (
        <Text tagName="div" size="02" color="primary" bold>
          {title}
        </Text>
      )}
      {metadata}
      {description && (
        <Text tagName="div" size="02">
          {description}
        </Text>
      )}
      {listItems.length > 0 && (
        <div className={styles.list}>
          <Text tagName="div" size="02">
            {listTitle}
          </Text>
          <ul className={styles.items}>
            {listItems.map((item) => (
              <li key={item} className={styles.item}>
                <Text tagName="div" size="02" className={ellipsisListItems ? styles.ellipsis : undefined}>
                  {item}
                </Text>
              </li>
            ))}
          </ul>
        </div>
      )}
    </Flex>
  )

  return (
    <Tooltip
      {...tooltipProps}
      className={classNames(styles.card, className)}
      color="light"
      content={
        badges || buttons ? (
          <Flex direction="column" align="start" gap={400}>
            {badges && (
              <Flex wrap gap="xs">
                {badges}
              </Flex>
            )}
            {column}
            {buttons && <ButtonRow wrap>{buttons}</ButtonRow>}
          </Flex>
        ) : (
          column
        )
      }
      hoverable={hoverable || Boolean(buttons)}
    />
  )
}
