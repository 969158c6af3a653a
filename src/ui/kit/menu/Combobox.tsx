/*
 * Joins a trigger, a popover panel and a searchable list into a picker for several values. The
 * open state and the search text go through useOwnable, so an owner can hold either one or leave
 * it to the component. The choice itself is not held here: value and onChange pass straight on to
 * ComboboxList. An override can stand in for the list for a while, and an effect hands the focus
 * back to the search field once the list returns.
 */
import { cloneElement, type ReactNode, useEffect, useRef } from 'react'
import { Popover, type PopoverProps } from '../overlay/Popover'
import styles from './Combobox.module.css'
import { type ComboboxChoice, type ComboboxGroup, ComboboxList, type ComboboxListProps } from './ComboboxList'
import { MenuList } from './MenuList'
import panelStyles from './panel.module.css'
import { useOwnable } from './use-ownable'

type ComboboxProps<Item> = Omit<ComboboxListProps<Item>, 'fieldRef' | 'groups' | 'onQueryChange' | 'query'> &
  Pick<PopoverProps, 'staysInWindow' | 'tooltipContent'> &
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
  staysInWindow,
  tooltipContent,
  trigger,
  width = 300,
  ...listProps
}: ComboboxProps<Item>) {
  const [isOpen, setIsOpen] = useOwnable(open, false, onOpenChange)
  const [query, setQuery] = useOwnable(inputValue, defaultInputValue, onInputValueChange)
  const fieldRef = useRef<HTMLInputElement>(null)
  const isOverridden = Boolean(childrenOverride)
  // Starts with the value of the first render, so that mounting without an override does not count
  // as the end of one.
  const wasOverridden = useRef(isOverridden)
  useEffect(() => {
    // The element with the focus was part of the override, which has gone.
    if (isOpen && wasOverridden.current && !isOverridden) fieldRef.current?.focus()
    // Written after the comparison and also while the panel is closed. An override that ends in a
    // closed panel is thereby forgotten, and the next opening does not move the focus from here.
    wasOverridden.current = isOverridden
  }, [isOpen, isOverridden])
  // ComboboxList knows groups only, so plain items become one group without a label: ['a', 'b']
  // turns into [{ items: ['a', 'b'] }], which gets no heading.
  const groups = grouped ? items : [{ items }]
  return (
    <Popover
      button={disabled ? cloneElement(trigger, { disabled }) : trigger}
      caret
      className={panelStyles.panel}
      isOpen={isOpen}
      onOpenChange={setIsOpen}
      placement={align === 'center' ? 'bottom' : `bottom-${align}`}
      role="dialog"
      staysInWindow={staysInWindow}
      style={{ width }}
      tooltipContent={tooltipContent}
    >
      {childrenOverride ? (
        <MenuList tagName="div" className={styles.override}>
          {childrenOverride}
        </MenuList>
      ) : (
        <ComboboxList
          {...listProps}
          fieldRef={fieldRef}
          groups={groups}
          query={query}
          onQueryChange={setQuery}
        />
      )}
    </Popover>
  )
}
