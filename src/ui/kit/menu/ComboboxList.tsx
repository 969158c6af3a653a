import { FloatingList } from '@floating-ui/react'
import { Fragment, type ReactNode, type Ref, useId, useRef, useState } from 'react'
import { scrollIntoViewIfNeeded } from '../../../model/dom/scroll-into-view'
import { includesNormalized } from '../../../model/text/diacritics'
import { Icon, Search } from '../../icons'
import { Text } from '../base/Text'
import { SearchInput } from '../form/SearchInput'
import styles from './ComboboxList.module.css'
import { DropdownMenuGroup } from './DropdownMenu'
import { handleListKey } from './list-keys'
import { MenuList } from './MenuList'
import { OptionListContext } from './OptionItem'
import { useListKeys } from './use-list-keys'

export type ComboboxChoice = string | { label: string }

export interface ComboboxGroup<Item> {
  /** Without one, the group has no heading. */
  label?: string
  items: Item[]
}

export interface ComboboxListProps<Item> {
  /** Draws a row, a `ComboboxItem`. */
  children: (item: Item, isSelected: boolean) => ReactNode
  emptyMessage?: ReactNode
  /** Stands below the list. */
  footerButton?: ReactNode
  onChange?: (value: Item[]) => void
  placeholder?: string
  /** What is chosen. */
  value?: Item | Item[]
  fieldRef: Ref<HTMLInputElement>
  groups: ComboboxGroup<Item>[]
  /** What is looked for. */
  query: string
  onQueryChange: (query: string) => void
}

/** The field that looks for rows, and what it finds. */
export function ComboboxList<Item extends ComboboxChoice>({
  children: drawRow,
  emptyMessage,
  fieldRef,
  footerButton,
  groups,
  onChange,
  onQueryChange,
  placeholder,
  query,
  value = [],
}: ComboboxListProps<Item>) {
  const chosen = Array.isArray(value) ? value : [value]
  const isFound = (item: Item) => includesNormalized(getLabel(item), query.trim())
  // A group without items keeps its heading; one in which the search finds nothing is left out.
  const foundGroups = groups
    .filter(({ items }) => items.length === 0 || items.some(isFound))
    .map(({ items, label }) => ({ label, items: items.filter(isFound) }))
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
          elementRef={fieldRef}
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
            // The field keeps the focus, for whoever types on after a choice.
            onMouseDown={(event) => event.preventDefault()}
            role="listbox"
            // No stop of the tab key: the field leads through it.
            tabIndex={-1}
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
