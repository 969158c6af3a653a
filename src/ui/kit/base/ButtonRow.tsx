/*
 * Lays buttons out with `Flex`, using a gap of `s` unless the caller gives another.
 */
import styles from './ButtonRow.module.css'
import { classNames } from './class-names'
import { Flex, type FlexProps } from './Flex'

export function ButtonRow({ gap = 's', className, ...props }: FlexProps) {
  return <Flex {...props} gap={gap} className={classNames(styles.buttonRow, className)} />
}
