/*
 * Draws one choice as an OptionItem whose add or remove button shows whether it is chosen, in
 * place of the item's own selection mark.
 */
import { useContext } from 'react'
import { MatchingTextLabel } from '../display/Highlighter'
import { AddRemoveButton, type AddRemoveButtonProps } from './AddRemoveButton'
import type { MenuItemProps } from './MenuItem'
import { OptionItem, OptionListContext } from './OptionItem'

interface ComboboxItemProps extends Pick<MenuItemProps, 'disabled' | 'onClick' | 'subLabel' | 'visual'> {
  value: unknown
  label: string
  /** What was typed to find it. */
  matchingText?: string
  verb?: AddRemoveButtonProps['verb']
}

/** A row of a `Combobox`. */
export function ComboboxItem({ disabled, label, matchingText, value, verb, ...props }: ComboboxItemProps) {
  // ComboboxList provides this and compares with includes, so an object passed as value must be
  // the very one among the chosen items; an equal copy shows as not chosen.
  const { isSelected } = useContext(OptionListContext)
  return (
    <OptionItem
      {...props}
      disabled={disabled}
      elementAfter={<AddRemoveButton disabled={disabled} selected={isSelected(value)} verb={verb} />}
      hideSelection
      label={<MatchingTextLabel label={label} matchingText={matchingText} />}
      value={value}
    />
  )
}
