import { useListItem, useMergeRefs } from '@floating-ui/react'
import { createContext, type MouseEvent, memo, useContext } from 'react'
import { MenuItem, type MenuItemProps } from './MenuItem'

interface OptionList {
  /** The option that the arrow keys have reached. */
  activeIndex: number | null
  /** Each row's id is this and its index, for the `aria-activedescendant` of a field. */
  listId?: string
  isSelected: (value: unknown) => boolean
  onChoose: (value: unknown) => void
}

/** Given by the list around the options, together with a `FloatingList` that counts them. */
export const OptionListContext = createContext<OptionList>({
  activeIndex: null,
  isSelected: () => false,
  onChoose: () => {},
})

interface OptionItemProps extends Omit<MenuItemProps, 'active' | 'selected' | 'role' | 'value'> {
  value: unknown
}

export const OptionItem = memo(function OptionItem({
  disabled = false,
  onClick,
  ref,
  value,
  ...props
}: OptionItemProps) {
  const { activeIndex, isSelected, listId, onChoose } = useContext(OptionListContext)
  const { ref: listItemRef, index } = useListItem()

  function choose(event: MouseEvent<HTMLElement>) {
    onClick?.(event)
    onChoose(value)
  }

  return (
    <MenuItem
      {...(listId && { id: `${listId}-${index}` })}
      {...props}
      ref={useMergeRefs([ref, listItemRef])}
      role="option"
      active={index === activeIndex}
      selected={isSelected(value)}
      disabled={disabled}
      aria-selected={isSelected(value)}
      onClick={disabled ? undefined : choose}
    />
  )
})
