import { Fragment, type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { formatCompactNumber } from '../../../model/text/compact-number'
import { classNames } from '../base/class-names'
import { Flex } from '../base/Flex'
import { MockButton } from '../base/MockButton'
import type { SpacingScale } from '../base/scales'
import { useDebouncedValue } from '../base/use-debounced-value'
import styles from './ShowMoreRow.module.css'
import { useElementWidth } from './use-element-width'

/** No row holds more. */
const MOST_IN_A_ROW = 50

interface ShowMoreRowProps<Item> {
  childRenderArgs?: readonly Item[]
  childRenderer: (item: Item, place: number) => ReactNode
  className?: string
  gap?: SpacingScale
  /** In place of showing the others here. */
  onShowAllClick?: () => void
}

/** One line of as many things as fit; a button counts the others. */
export function ShowMoreRow<Item>({
  childRenderArgs: items = [],
  childRenderer,
  className,
  gap = 'none',
  onShowAllClick,
}: ShowMoreRowProps<Item>) {
  const outerRef = useRef<HTMLDivElement>(null)
  const rowRef = useRef<HTMLElement>(null)
  const width = useDebouncedValue(useElementWidth(outerRef), 200)
  const [isExpanded, setIsExpanded] = useState(false)
  const [fit, setFit] = useState({ measuredFor: '', count: 0 })

  const measuredFor = `${items.length} ${gap} ${width}`
  const isMeasuring = !isExpanded && fit.measuredFor !== measuredFor
  // Before the browser paints: nobody sees the row that is measured.
  useLayoutEffect(() => {
    if (!isMeasuring || !outerRef.current || !rowRef.current) return
    setFit({ measuredFor, count: countFitting(rowRef.current, outerRef.current.clientWidth) })
  })

  if (items.length === 0) return null
  const shownCount = isExpanded ? items.length : isMeasuring ? MOST_IN_A_ROW : Math.max(fit.count, 1)
  const hiddenCount = Math.max(items.length - shownCount, 0)
  // Where not even one fits, it has the row to itself and is cut.
  const isInline = isMeasuring || (!isExpanded && fit.count > 0)
  return (
    <div ref={outerRef} className={classNames(styles.outer, className)}>
      <Flex
        ref={rowRef}
        gap={gap}
        inline={isInline}
        wrap={isExpanded}
        className={isInline ? styles.inline : styles.block}
      >
        {items.slice(0, shownCount).map((item, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they only come and go at the end
          <Fragment key={place}>{childRenderer(item, place)}</Fragment>
        ))}
        <MockButton
          importance="tertiary"
          className={classNames(
            'touchable',
            styles.toggle,
            !isExpanded && !isMeasuring && hiddenCount === 0 && styles.unneeded,
          )}
          onClick={() => (onShowAllClick ? onShowAllClick() : setIsExpanded(!isExpanded))}
        >
          {/* Room for whatever the count will be. */}
          {isExpanded ? 'show less' : `+${isMeasuring ? 'MMM' : formatCompactNumber(hiddenCount)} more`}
        </MockButton>
      </Flex>
    </div>
  )
}

/** How many of the first things leave room for the button, which is the row's last. */
function countFitting(row: HTMLElement, width: number) {
  const things = [...row.children] as HTMLElement[]
  const button = things.pop()
  const last = things.at(-1)
  if (!button || !last) return 0
  const gap = button.offsetLeft - getEnd(last)
  return things.filter((thing) => getEnd(thing) + gap + button.offsetWidth <= width).length
}

function getEnd({ offsetLeft, offsetWidth }: HTMLElement) {
  return offsetLeft + offsetWidth
}
