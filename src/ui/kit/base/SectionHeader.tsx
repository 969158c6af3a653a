/*
 * Lays out the head of a section: heading, subtitle and metadata on one side, a row of actions on
 * the other, and an optional row of filters below. Search and sort have two possible places.
 * Without filters they stand among the actions, and with filters they open the filter row, so they
 * are never drawn twice.
 */
import { cloneElement, type ReactElement, type ReactNode } from 'react'
import { HoverHelp } from '../overlay/HoverHelp'
import { ButtonRow } from './ButtonRow'
import { classNames } from './class-names'
import { Flex } from './Flex'
import styles from './SectionHeader.module.css'
import spacing from './spacing.module.css'
import { Text } from './Text'

interface SectionHeaderProps {
  /** Normally a `SectionTitle`. */
  heading: ReactElement<{ large?: boolean }>
  large?: boolean
  sub?: ReactNode
  metadata?: ReactNode
  /** Help on the section, behind a glyph. */
  tooltip?: ReactNode
  actions?: ReactNode
  secondaryActions?: ReactNode
  primaryAction?: ReactNode
  moreAction?: ReactNode
  search?: ReactNode
  sort?: ReactNode
  /** A row of their own below the header, which takes in search and sort. */
  filters?: ReactNode
  /**
   * Has an effect only together with `filters`.
   */
  filtersClassName?: string
  elevation?: 'none' | 'light'
  marginTop?: 0 | 500 | 600 | 800
  marginBottom?: 300 | 400 | 500
  className?: string
}

export function SectionHeader({
  heading,
  large = false,
  sub,
  metadata,
  tooltip,
  actions,
  secondaryActions,
  primaryAction,
  moreAction,
  search,
  sort,
  filters,
  filtersClassName,
  elevation = 'none',
  marginTop = 0,
  marginBottom = 500,
  className,
}: SectionHeaderProps) {
  // Decides whether the action row is drawn at all. Search alone makes it true; search with
  // filters and no other action makes it false, because search then stands in the filter row, and
  // the main column is drawn without a row around it.
  const hasActions = Boolean(
    actions || tooltip || primaryAction || secondaryActions || moreAction || (!filters && (search || sort)),
  )
  // `cloneElement` sets `large` on the heading even when it is false, so the header's value
  // replaces one given to the heading itself.
  const main = (
    <Flex direction="column" align="stretch" gap={200} className={styles.main}>
      {cloneElement(heading, { large })}
      {sub && <Text size="03">{sub}</Text>}
      {metadata}
    </Flex>
  )

  // A `marginTop` of 0 is falsy and adds no class, while `marginBottom` has no such step and adds
  // one for each value.
  return (
    <div
      className={classNames(
        styles[`elevation--${elevation}`],
        marginTop && spacing[`marginTop--${marginTop}`],
        spacing[`marginBottom--${marginBottom}`],
        className,
      )}
    >
      {hasActions ? (
        <Flex align="start" justify="space-between" gap="s">
          {main}
          <ButtonRow gap={200} justify="end" wrap className={styles.actions}>
            {!filters && sort}
            {tooltip && <HoverHelp className={styles.help}>{tooltip}</HoverHelp>}
            {actions}
            {!filters && search}
            {secondaryActions}
            {primaryAction}
            {moreAction}
          </ButtonRow>
        </Flex>
      ) : (
        main
      )}
      {filters && (
        <Flex gap={200} className={classNames(spacing['marginTop--300'], filtersClassName)}>
          {search}
          {sort}
          {filters}
        </Flex>
      )}
    </div>
  )
}
