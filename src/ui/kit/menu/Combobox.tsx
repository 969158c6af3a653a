import { cloneElement, type ReactNode } from 'react'
import { Popover, type PopoverProps } from '../overlay/Popover'
import styles from './Combobox.module.css'
import { type ComboboxChoice, type ComboboxGroup, ComboboxList, type ComboboxListProps } from './ComboboxList'
import { MenuList } from './MenuList'
import panelStyles from './panel.module.css'
import { useOwnable } from './use-ownable'

type ComboboxProps<Item> = Omit<ComboboxListProps<Item>, 'groups' | 'onQueryChange' | 'query'> &
  Pick<PopoverProps, 'tooltipContent'> &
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
  tooltipContent,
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
      tooltipContent={tooltipContent}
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
