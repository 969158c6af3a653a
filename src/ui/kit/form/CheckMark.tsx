import type { IconColor } from '../../icons'
import { CheckboxGlyph } from './CheckboxGlyph'
import styles from './CheckMark.module.css'

interface CheckMarkProps {
  checked?: boolean
  color?: IconColor
}

/** Tells in a list what is chosen; the row around it does the choosing. */
export function CheckMark({ checked = false, color }: CheckMarkProps) {
  return (
    <CheckboxGlyph size="24" checked={checked} color={color} className={checked ? undefined : styles.empty} />
  )
}
