/*
 * Holds the two text styles for a tooltip's content: a bold headline of at most three lines and a
 * dimmer body of at most four.
 */
import type { ReactNode } from 'react'
import { classNames } from '../base/class-names'
import { Text, type TextProps } from '../base/Text'
import styles from './TooltipText.module.css'

interface TooltipTextProps {
  children: ReactNode
  className?: string
}

export function TooltipHeadline({ color = 'white', ...props }: TooltipTextProps & Pick<TextProps, 'color'>) {
  // The fixed props follow the spread, so they win over anything a caller passes under the same
  // names.
  return <Text {...props} tagName="div" size="04" color={color} bold maxLines={3} marginBottom={200} />
}

/** Keeps the line breaks of its text. */
export function TooltipBody({ className, ...props }: TooltipTextProps) {
  return (
    <Text
      {...props}
      tagName="div"
      size="04"
      color="tertiary"
      maxLines={4}
      className={classNames(styles.body, className)}
    />
  )
}
