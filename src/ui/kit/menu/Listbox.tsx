import { useMergeRefs } from '@floating-ui/react'
import {
  Children,
  cloneElement,
  isValidElement,
  type MouseEvent,
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useId,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { scrollIntoViewIfNeeded } from '../../../model/dom/scroll-into-view'
import { classNames } from '../base/class-names'
import styles from './Listbox.module.css'
import { ListboxList, type ListboxListProps } from './ListboxList'
import { handleListKey } from './list-keys'
import { type MenuHeight, useFittedHeight } from './use-fitted-height'
import { useListKeys } from './use-list-keys'

export interface ListboxHandle {
  /** Gives the list the focus. */
  focusMenu: () => void
  /** Highlights no row, or the first one if one must be highlighted. */
  resetSelection: () => void
  setHighlightedIndex: (index: number) => void
}

interface ListboxProps extends Pick<ListboxListProps, 'aria-label' | 'aria-labelledby' | 'className' | 'id'> {
  ref?: Ref<ListboxHandle>
  elementRef?: Ref<HTMLElement>
  /** `autocomplete` draws it as a panel over the content. */
  appearance?: 'default' | 'autocomplete'
  /** Rows, and what stands between them. A row can be chosen that has `onClick` or `onMouseDown` and is enabled. */
  children?: ReactNode
  /** The keys may leave no row highlighted, as at the beginning. */
  deselectable?: boolean
  fullHeight?: boolean
  /** An index among all children; -1 for none. 0 is treated like a missing value. */
  initialHighlightedIndex?: number
  /** It serves a text field, which keeps the focus and points to the highlighted row. */
  isInputMenu?: boolean
  loop?: boolean
  maxHeight?: MenuHeight
  onActiveDescendantChange?: (id: string | undefined) => void
  /** A row was chosen by keyboard. */
  onCloseMenu?: () => void
  onHighlightedIndexChange?: (index: number) => void
  /** Takes all keys in place of the list's own way with them. */
  onKeyDown?: (event: KeyboardEvent) => void
  /** `listbox` is a choice of values, `menu` one of actions. */
  role?: 'listbox' | 'menu'
  width?: number | string
}

interface RowProps {
  active?: boolean
  className?: string
  disabled?: boolean
  id?: string
  onClick?: (event: MouseEvent<HTMLElement>) => void
  onMouseDown?: (event: MouseEvent<HTMLElement>) => void
  role?: string
}

/** A list whose highlighted row moves with the arrow keys and is chosen with Enter. */
export function Listbox({
  ref,
  elementRef,
  appearance = 'default',
  children,
  className,
  deselectable = false,
  fullHeight = false,
  id,
  initialHighlightedIndex,
  isInputMenu = false,
  loop = false,
  maxHeight = '70vh',
  onActiveDescendantChange,
  onCloseMenu,
  onHighlightedIndexChange,
  onKeyDown,
  role = isInputMenu ? 'listbox' : 'menu',
  width,
  ...attributes
}: ListboxProps) {
  const ownId = useId()
  const listId = id ?? ownId
  const listRef = useRef<HTMLElement>(null)
  const height = useFittedHeight(listRef, fullHeight ? 'none' : maxHeight)

  const positions: number[] = []
  Children.forEach(children, (child, position) => {
    if (isRow(child)) positions.push(position)
  })
  const [highlightedIndex, setHighlightedIndex] = useState(
    () => initialHighlightedIndex || (deselectable ? -1 : (positions[0] ?? -1)),
  )
  let highlightedRow: ReactElement<RowProps> | undefined
  const rows = Children.map(children, (child, position) => {
    if (!isRow(child)) return child
    const isHighlighted = position === highlightedIndex
    const row = cloneElement(child, {
      id: child.props.id ?? `${listId}-${position}`,
      active: isHighlighted,
      className: classNames(child.props.className, isHighlighted && 'active'),
      role: child.props.role ?? (role === 'listbox' ? 'option' : 'menuitem'),
    })
    if (isHighlighted) highlightedRow = row
    return row
  })
  const highlightedId = highlightedRow?.props.id

  const lastIndex = useRef<number>(undefined)
  const report = useEffectEvent(() => {
    const isFirst = lastIndex.current === undefined
    const isSame = lastIndex.current === highlightedIndex
    const movesUp = (lastIndex.current ?? 0) > highlightedIndex
    lastIndex.current = highlightedIndex
    if (isSame) return
    onActiveDescendantChange?.(highlightedId)
    if (isFirst && deselectable) return
    onHighlightedIndexChange?.(highlightedIndex)
    const element = findHighlighted()
    if (!element) return
    scrollIntoViewIfNeeded(element, movesUp)
    if (!isInputMenu) focusMenu()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: tells of each new position
  useEffect(() => report(), [highlightedIndex])

  const findHighlighted = () => listRef.current?.querySelector<HTMLElement>('.active')
  const focusMenu = () => listRef.current?.focus({ preventScroll: true })
  useImperativeHandle(ref, () => ({
    focusMenu,
    resetSelection: () => setHighlightedIndex(deselectable ? -1 : 0),
    setHighlightedIndex,
  }))

  function choose() {
    const element = findHighlighted()
    // A real event, so that the elements around the row hear it as well.
    if (highlightedRow?.props.onClick) element?.click()
    else element?.dispatchEvent(new MouseEvent('mousedown', { bubbles: true, cancelable: true }))
  }

  function handleKey(event: KeyboardEvent) {
    const isHandled = handleListKey(event, {
      from: highlightedIndex,
      positions,
      deselectable,
      loop,
      onHighlight: setHighlightedIndex,
      onChoose() {
        choose()
        onCloseMenu?.()
      },
    })
    if (isHandled) return
    if (event.key === ' ' && /checkbox|radio/.test(highlightedRow?.props.role ?? '')) {
      event.preventDefault()
      if (!event.repeat) choose()
    }
    if (event.key === 'Escape' && event.target instanceof HTMLElement) event.target.blur()
  }
  useListKeys(listRef, onKeyDown ?? handleKey, isInputMenu)

  return (
    <ListboxList
      {...attributes}
      ref={useMergeRefs([elementRef, listRef])}
      id={listId}
      aria-activedescendant={isInputMenu ? undefined : highlightedId}
      className={classNames(appearance === 'autocomplete' && styles.autocomplete, className)}
      maxHeight={height}
      maxWidth={width}
      minWidth={width}
      role={role}
      // The tab key leads to the list, and the arrow keys through it.
      tabIndex={isInputMenu ? -1 : 0}
    >
      {rows}
    </ListboxList>
  )
}

function isRow(child: ReactNode): child is ReactElement<RowProps> {
  if (!isValidElement<RowProps>(child)) return false
  return Boolean(child.props.onClick ?? child.props.onMouseDown) && !child.props.disabled
}
