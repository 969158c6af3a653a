/*
 * Joins the form's `RadioGroup` to the rows of a menu. The group knows the chosen value and gives
 * its rows `selected` and `onChange`; a row reports its own `value` when clicked.
 */
import { type ReactNode, useContext } from 'react'
import { Icon, type IconProps } from '../../icons'
import { RadioGlyph } from '../form/RadioGlyph'
import { RadioGroup, type RadioGroupProps } from '../form/RadioGroup'
import { MenuLevelContext } from './MenuLevel'
import { MenuOption } from './MenuOption'
import styles from './MenuRow.module.css'

type MenuRadioGroupProps<Value> = Pick<
  RadioGroupProps<Value>,
  'aria-label' | 'aria-labelledby' | 'children' | 'name' | 'onChange' | 'selectedValue'
>

/** Rows of a `Menu` of which one is chosen: `RadioMenuItem`s. */
export function MenuRadioGroup<Value>(props: MenuRadioGroupProps<Value>) {
  // The group goes as a whole when a submenu takes over, so no empty `ul` stays behind. Inside a
  // submenu the nearest level is the submenu's own, which is visible.
  const { isVisible } = useContext(MenuLevelContext)
  return isVisible && <RadioGroup {...props} className={styles.group} gap="none" role="group" tagName="ul" />
}

interface RadioMenuItemProps<Value> {
  value: Value
  /** The label. */
  children?: ReactNode
  className?: string
  disabled?: boolean
  /** The row itself shows that it is chosen. */
  hideRadio?: boolean
  /** Stands in place of the radio. */
  iconComponent?: IconProps['glyph']
  /** Given by the group, like `selected`. */
  onChange?: (value: Value) => void
  selected?: boolean
  small?: boolean
}

export function RadioMenuItem<Value>({
  value,
  children,
  className,
  disabled,
  hideRadio = false,
  iconComponent,
  onChange,
  selected = false,
  small,
}: RadioMenuItemProps<Value>) {
  // An icon replaces the radio even if `hideRadio` is false.
  const showsRadio = !hideRadio && !iconComponent
  // The choice is shown once: by the radio if there is one, otherwise by the row's `selected`
  // look. `aria-checked` states it in both cases.
  return (
    <MenuOption
      aria-checked={selected}
      className={className}
      disabled={disabled}
      role="menuitemradio"
      selected={selected && !showsRadio}
      small={small}
      onClick={() => onChange?.(value)}
    >
      {showsRadio && <RadioGlyph selected={selected} className={styles.radio} />}
      {iconComponent && <Icon glyph={iconComponent} color="tertiary" />}
      <div className={styles.content}>{children}</div>
    </MenuOption>
  )
}
