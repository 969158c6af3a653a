/*
 * Puts a search field above a Listbox whose rows the owner supplies. Typed text goes out through
 * onChange, and the owner answers with new menuItems or with loading, which shows skeleton rows in
 * place of the list. The focus stays in the field, so the Listbox reports the id of its
 * highlighted row and the field points to it through aria-activedescendant.
 */
import { Children, type ReactNode, type Ref, useEffect, useId, useRef, useState } from 'react'
import { classNames } from '../base/class-names'
import { SkeletonText } from '../display/SkeletonText'
import { SearchInput, type SearchInputProps } from '../form/SearchInput'
import styles from './InputMenu.module.css'
import { Listbox, type ListboxHandle } from './Listbox'
import type { MenuHeight } from './use-fitted-height'

interface InputMenuProps extends Pick<SearchInputProps, 'elementsBefore' | 'hint' | 'placeholder' | 'size'> {
  /** The list. */
  elementRef?: Ref<HTMLElement>
  loading?: boolean
  maxHeight?: MenuHeight
  /** `ListboxItem`s, and what stands between them. */
  menuItems?: ReactNode
  onChange: (text: string) => void
  /** A `menu` where rows hold controls of their own. */
  role?: 'listbox' | 'menu'
  value: string
  width?: number | string
}

/** A field that looks for rows, and the rows that its owner has found. */
export function InputMenu({
  elementRef,
  loading = false,
  maxHeight = '70vh',
  menuItems,
  onChange,
  placeholder,
  role,
  width = 350,
  ...inputProps
}: InputMenuProps) {
  const listId = useId()
  const listRef = useRef<ListboxHandle>(null)
  // Keeps its last value when the list unmounts, which is why the field uses it only while there
  // are rows.
  const [activeId, setActiveId] = useState<string>()
  // Children.toArray drops null, undefined and booleans, so conditional items that come to nothing
  // count as no rows. A lone group label does count.
  const hasRows = !loading && Children.toArray(menuItems).length > 0

  const fieldRef = useRef<HTMLInputElement>(null)
  useEffect(() => {
    // Focuses one frame after mounting, without scrolling the page to the field. The cleanup
    // cancels the frame if the menu goes before then.
    const frame = requestAnimationFrame(() => fieldRef.current?.focus({ preventScroll: true }))
    return () => cancelAnimationFrame(frame)
  }, [])

  function search(text: string) {
    // The highlight is a position, and after a search the same position may hold another row,
    // which Enter would then choose. The ref is null while no list is shown; a list that mounts
    // later begins without a highlight anyway.
    listRef.current?.resetSelection()
    onChange(text)
  }

  return (
    <div className={styles.menu} style={{ width }}>
      <SearchInput
        {...inputProps}
        elementRef={fieldRef}
        aria-activedescendant={hasRows ? activeId : undefined}
        aria-autocomplete="list"
        aria-controls={hasRows ? listId : undefined}
        aria-expanded={hasRows}
        aria-label={placeholder}
        className={styles.input}
        onChange={search}
        onClear={search}
        placeholder={placeholder}
        role="combobox"
        type="search"
      />
      {loading && (
        <div className={classNames(styles.rows, styles.loading)} style={{ maxHeight }}>
          {[1, 2, 3, 4].map((row) => (
            <div key={row} className={styles.loadingItem}>
              <SkeletonText lines={['20%', '50%']} loading />
            </div>
          ))}
        </div>
      )}
      {hasRows && (
        <Listbox
          ref={listRef}
          elementRef={elementRef}
          id={listId}
          aria-label={placeholder}
          className={styles.rows}
          deselectable
          isInputMenu
          maxHeight={maxHeight}
          onActiveDescendantChange={setActiveId}
          role={role}
        >
          {menuItems}
        </Listbox>
      )}
    </div>
  )
}
