/*
 * Lays out the inside of a row: an optional visual, then the label with an optional smaller line
 * under it. Remaining attributes go to the outer `Flex`.
 */
import type { HTMLAttributes, ReactNode } from 'react'
import { classNames } from '../base/class-names'
import { Flex } from '../base/Flex'
import { Text } from '../base/Text'
import styles from './MenuItemLabel.module.css'

export interface MenuItemLabelProps extends HTMLAttributes<HTMLElement> {
  label: ReactNode
  subLabel?: ReactNode
  /** A glyph or a picture. */
  visual?: ReactNode
}

export function MenuItemLabel({ className, label, subLabel, visual, ...attributes }: MenuItemLabelProps) {
  // With a second line the visual stays at the top, beside the label; with one line it is centred
  // on it.
  return (
    <Flex
      {...attributes}
      align={subLabel ? 'start' : 'center'}
      gap={300}
      className={classNames(styles.label, className)}
    >
      {visual}
      <div className={styles.lines}>
        {label}
        {subLabel && (
          <Text tagName="div" size="04" className={styles.subLabel}>
            {subLabel}
          </Text>
        )}
      </div>
    </Flex>
  )
}
