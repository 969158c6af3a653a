/*
 * Puts a label, an optional description and a glyph into a Card, which gets the click handler and
 * the ref.
 */
import type { LucideIcon } from 'lucide-react'
import type { ReactNode } from 'react'
import { Icon, type IconColor } from '../../icons'
import { classNames } from '../base/class-names'
import { Text } from '../base/Text'
import { Card, type CardProps } from './Card'
import styles from './IconCard.module.css'

interface IconCardProps extends Pick<CardProps, 'className' | 'onClick' | 'ref'> {
  description?: ReactNode
  icon: LucideIcon
  iconColor?: IconColor
  /**
   * Rendered without a Text around it, so it brings its own style, unlike the description.
   */
  label: ReactNode
  tall?: boolean
}

export function IconCard({
  className,
  description,
  icon,
  iconColor = 'secondary',
  label,
  tall = false,
  ...props
}: IconCardProps) {
  // className is taken out of the props and joined last to the card's own classes, so a caller
  // adds to them and does not replace them.
  return (
    <Card {...props} className={classNames(styles.iconCard, tall && styles.tall, className)}>
      {label}
      {description && (
        <Text tagName="div" size="04" color="tertiary">
          {description}
        </Text>
      )}
      <Icon glyph={icon} color={iconColor} fromUI />
    </Card>
  )
}
