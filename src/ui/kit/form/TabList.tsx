/*
 * Shows a row of tabs and reports the chosen id to the caller, who holds the active one. Just one
 * tab has a `tabIndex` of 0; the key handler on the list finds the others in the DOM and moves the
 * focus among them without choosing. The state kept here is whether a mouse is over a tab, which
 * its icon needs.
 */
import type { LucideIcon } from 'lucide-react'
import { type KeyboardEvent, type ReactElement, type ReactNode, useState } from 'react'
import { hasModifierKey } from '../../../model/dom/has-modifier-key'
import { Icon } from '../../icons'
import { classNames } from '../base/class-names'
import { Flex } from '../base/Flex'
import { MockButton } from '../base/MockButton'
import { Badge } from '../display/Badge'
import { Tooltip } from '../overlay/Tooltip'
import styles from './TabList.module.css'

export interface TabItem {
  id: string
  label: ReactNode
  iconComponent?: LucideIcon
  badge?: string
  dot?: ReactElement
  tooltipContent?: ReactNode
  /**
   * Also called with false when a finger or a pen enters, so a call does not mean that anything
   * has changed.
   */
  onHoverChange?: (isHovered: boolean) => void
}

interface TabListProps {
  items?: TabItem[]
  /** The id of one of them. */
  active?: string
  /** Hears of a press on the active tab too. */
  onChange: (id: string) => void
  size?: 'medium' | 'large'
  marginTop?: boolean
  className?: string
  /** For the block of each label, which carries the line under the active one. */
  borderClassName?: string
}

export function TabList({
  items = [],
  active,
  onChange,
  size = 'medium',
  marginTop = false,
  className,
  borderClassName,
}: TabListProps) {
  // The tab key stops at one tab, the arrow keys go on from there.
  const tabStop = items.find(({ id }) => id === active) ?? items[0]
  // Without items there is nothing to stop at. An `active` that matches no item is no such case:
  // the first tab takes the stop, though none is shown as selected.
  if (!tabStop) return null
  return (
    <Flex
      role="tablist"
      gap={size === 'large' ? 700 : 600}
      className={classNames(
        styles.tabList,
        styles[`size--${size}`],
        marginTop && styles.marginTop,
        className,
      )}
      onKeyDown={followTabKeys}
    >
      {items.map(({ id, ...item }) => (
        <Tab
          key={id}
          {...item}
          active={id === active}
          tabIndex={id === tabStop.id ? 0 : -1}
          onClick={() => onChange(id)}
          borderClassName={borderClassName}
        />
      ))}
    </Flex>
  )
}

/** The keys of a list of tabs. */
export function followTabKeys(event: KeyboardEvent<HTMLElement>) {
  // Combinations such as Alt and an arrow may be the browser's own, so they pass through
  // untouched.
  if (hasModifierKey(event)) return
  const tab = event.target as HTMLElement
  // Read anew at each key, in document order. The handler therefore has to sit on an element
  // around the tabs, and needs no list of ids.
  const tabs = [...event.currentTarget.querySelectorAll<HTMLElement>('[role="tab"]')]
  const index = tabs.indexOf(tab)
  // Any other key finds no entry and gives undefined. Home gives 0, which is why the next line
  // compares with undefined and does not test for truth.
  const next = { ArrowLeft: index - 1, ArrowRight: index + 1, Home: 0, End: -1 }[event.key]
  // It goes round at both ends. Of three tabs, ArrowRight on the last gives 3 % 3 = 0, the first;
  // ArrowLeft on the first gives -1, which `at` counts from the end.
  if (next !== undefined) tabs.at(next % tabs.length)?.focus()
  else if (event.key === ' ') tab.click()
  else return
  // Keeps the page from scrolling on arrows, Home, End and Space. Enter has returned before this
  // and is left to the button.
  event.preventDefault()
}

interface TabProps extends Omit<TabItem, 'id'>, Pick<TabListProps, 'borderClassName'> {
  active: boolean
  tabIndex: number
  onClick: () => void
}

function Tab({
  label,
  iconComponent,
  badge,
  dot,
  tooltipContent,
  onHoverChange,
  active,
  borderClassName,
  ...attributes
}: TabProps) {
  const [isHovered, setIsHovered] = useState(false)
  // The icon in here and the listener outside must hear the same, so both pointer handlers go
  // through this.
  function hover(isOver: boolean) {
    setIsHovered(isOver)
    onHoverChange?.(isOver)
  }

  const tab = (
    <MockButton
      {...attributes}
      importance="tertiary"
      role="tab"
      aria-selected={active}
      className={classNames(styles.tab, active && styles.active)}
      // A finger leaves no pointer behind: only a mouse hovers.
      onPointerEnter={({ pointerType }) => hover(pointerType === 'mouse')}
      onPointerLeave={() => hover(false)}
    >
      <Flex inline gap="s" className={classNames(styles.label, borderClassName)}>
        {iconComponent && (
          <Icon
            glyph={iconComponent}
            color={active ? 'primary' : 'secondary'}
            width={20}
            height={20}
            hover={isHovered}
            aria-hidden
          />
        )}
        {label}
        {dot}
        {badge && (
          <Badge size="small" color={active ? 'accent' : 'gray'}>
            {badge}
          </Badge>
        )}
      </Flex>
    </MockButton>
  )
  return tooltipContent ? <Tooltip content={tooltipContent}>{tab}</Tooltip> : tab
}
