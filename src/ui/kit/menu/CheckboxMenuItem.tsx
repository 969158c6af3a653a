/*
 * Composes a menu option with a checkbox glyph and holds no state: the owner passes `checked` and
 * changes it in `onClick`.
 */
import { CheckboxGlyph } from '../form/CheckboxGlyph'
import { MenuOption, type MenuOptionProps } from './MenuOption'
import styles from './MenuRow.module.css'

interface CheckboxMenuItemProps
  extends Pick<
    MenuOptionProps,
    'aria-describedby' | 'aria-label' | 'children' | 'className' | 'disabled' | 'onClick'
  > {
  checked?: boolean
  isRightCheckbox?: boolean
}

/** A row of a `Menu` that is on or off. */
export function CheckboxMenuItem({
  checked = false,
  children,
  isRightCheckbox = false,
  ...props
}: CheckboxMenuItemProps) {
  // Only a picture of the state, placed before or after the content; `aria-checked` on the row is
  // what tells it to assistive technology.
  const glyph = <CheckboxGlyph checked={checked} disabled={props.disabled} fromUI={isRightCheckbox} />
  return (
    <MenuOption {...props} role="menuitemcheckbox" aria-checked={checked}>
      {!isRightCheckbox && glyph}
      <div className={styles.content}>{children}</div>
      {isRightCheckbox && glyph}
    </MenuOption>
  )
}
