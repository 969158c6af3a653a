import { FloatingList } from '@floating-ui/react'
import { cloneElement, Fragment, type ReactNode, useId, useRef, useState } from 'react'
import { scrollIntoViewIfNeeded } from '../../../model/dom/scroll-into-view'
import { includesNormalized } from '../../../model/text/diacritics'
import { Icon, Search } from '../../icons'
import { Text } from '../base/Text'
import { SearchInput } from '../form/SearchInput'
import { Popover, type PopoverProps } from '../overlay/Popover'
import styles from './Combobox.module.css'
import { DropdownMenuGroup } from './DropdownMenu'
import { handleListKey } from './list-keys'
import { MenuList } from './MenuList'
import { OptionListContext } from './OptionItem'
import panelStyles from './panel.module.css'
import { useListKeys } from './use-list-keys'
import { useOwnable } from './use-ownable'

type ComboboxChoice = string | { label: string }

interface ComboboxGroup<Item> {
  /** Without one, the group has no heading. */
  label?: string
  items: Item[]
}

interface ListProps<Item> {
  /** Draws a row, a `ComboboxItem`. */
  children: (item: Item, isSelected: boolean) => ReactNode
  emptyMessage?: ReactNode
  /** Stands below the list. */
  footerButton?: ReactNode
  onChange?: (value: Item[]) => void
  placeholder?: string
  /** What is chosen. */
  value?: Item | Item[]
}

type ComboboxProps<Item> = ListProps<Item> &
  ({ grouped: true; items: ComboboxGroup<Item>[] } | { grouped?: false; items: Item[] }) & {
    align?: 'start' | 'center' | 'end'
    /** Takes the place of everything in the panel. */
    childrenOverride?: ReactNode
    defaultInputValue?: string
    disabled?: boolean
    /** What is looked for. */
    inputValue?: string
    onInputValueChange?: (text: string) => void
    open?: boolean
    onOpenChange?: (isOpen: boolean) => void
    /** Opens the panel. */
    trigger: PopoverProps['button']
    width?: number | string
  }

/** Several choices out of a list that can be searched, in a panel that stays open for the next one. */
export function Combobox<Item extends ComboboxChoice>({
  align = 'end',
  childrenOverride,
  defaultInputValue = '',
  disabled,
  grouped,
  inputValue,
  items,
  onInputValueChange,
  onOpenChange,
  open,
  trigger,
  width = 300,
  ...listProps
}: ComboboxProps<Item>) {
  const [isOpen, setIsOpen] = useOwnable(open, false, onOpenChange)
  const [query, setQuery] = useOwnable(inputValue, defaultInputValue, onInputValueChange)
  const groups = (grouped ? items : [{ items }]) as ComboboxGroup<Item>[]
  return (
    <Popover
      button={disabled ? cloneElement(trigger, { disabled }) : trigger}
      caret
      className={panelStyles.panel}
      isOpen={isOpen}
      onOpenChange={setIsOpen}
      placement={align === 'center' ? 'bottom' : `bottom-${align}`}
      role="dialog"
      style={{ width }}
    >
      {childrenOverride ? (
        <MenuList tagName="div" className={styles.override}>
          {childrenOverride}
        </MenuList>
      ) : (
        <ComboboxList {...listProps} groups={groups} query={query} onQueryChange={setQuery} />
      )}
    </Popover>
  )
}

interface ComboboxListProps<Item> extends ListProps<Item> {
  groups: ComboboxGroup<Item>[]
  onQueryChange: (query: string) => void
  query: string
}

function ComboboxList<Item extends ComboboxChoice>({
  children: drawRow,
  emptyMessage,
  footerButton,
  groups,
  onChange,
  onQueryChange,
  placeholder,
  query,
  value = [],
}: ComboboxListProps<Item>) {
  const chosen = Array.isArray(value) ? value : [value]
  const foundGroups = groups.map(({ items, label }) => ({
    label,
    items: items.filter((item) => includesNormalized(getLabel(item), query.trim())),
  }))
  const isEmpty = foundGroups.every(({ items }) => items.length === 0)

  const listId = useId()
  const listRef = useRef<HTMLElement>(null)
  const rowsRef = useRef<(HTMLElement | null)[]>([])
  const [highlight, setHighlight] = useState({ query, index: 0 })
  // What Enter would choose is always the best match, until the arrow keys lead on.
  const activeIndex = highlight.query === query ? highlight.index : 0
  const handleKey = (event: KeyboardEvent) => {
    const rows = rowsRef.current
    handleListKey(event, {
      from: activeIndex,
      positions: rows.flatMap((row, index) => (row && !row.ariaDisabled ? index : [])),
      loop: true,
      onHighlight(index) {
        setHighlight({ query, index })
        scrollIntoViewIfNeeded(rows[index] ?? null, index < activeIndex)
      },
      onChoose: () => rows[activeIndex]?.click(),
    })
  }
  useListKeys(listRef, handleKey, true)

  const isSelected = (item: unknown) => chosen.includes(item as Item)
  const toggle = (item: unknown) =>
    onChange?.(isSelected(item) ? chosen.filter((other) => other !== item) : [...chosen, item as Item])

  return (
    <>
      <div className={styles.search}>
        <SearchInput
          aria-activedescendant={isEmpty ? undefined : `${listId}-${activeIndex}`}
          aria-autocomplete="list"
          aria-controls={listId}
          aria-expanded
          aria-label={placeholder}
          elementsBefore={<Icon glyph={Search} color="tertiary" />}
          onChange={onQueryChange}
          onClear={onQueryChange}
          placeholder={placeholder}
          role="combobox"
          type="search"
          value={query}
        />
      </div>
      {isEmpty && emptyMessage && (
        <Text size="02" color="tertiary" className={styles.empty}>
          {emptyMessage}
        </Text>
      )}
      <OptionListContext value={{ activeIndex, listId, isSelected, onChoose: toggle }}>
        <FloatingList elementsRef={rowsRef}>
          <MenuList
            ref={listRef}
            id={listId}
            aria-label={placeholder}
            aria-multiselectable
            hidden={isEmpty && query !== ''}
            role="listbox"
            tagName="div"
          >
            {foundGroups.map(({ items, label }, group) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: places stay, and show something else
              <DropdownMenuGroup key={group} label={label}>
                {items.map((item, row) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: places stay, and show something else
                  <Fragment key={row}>{drawRow(item, isSelected(item))}</Fragment>
                ))}
              </DropdownMenuGroup>
            ))}
          </MenuList>
        </FloatingList>
      </OptionListContext>
      {footerButton}
    </>
  )
}

const getLabel = (item: ComboboxChoice) => (typeof item === 'string' ? item : item.label)
