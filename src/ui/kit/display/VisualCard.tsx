/*
 * Lays out a Card with a header above a visual area, which can hold a picture, a description, or
 * both. Title and click handler go through to the Card untouched.
 */
import type { ReactNode } from 'react'
import { classNames } from '../base/class-names'
import { Card, type CardProps } from './Card'
import { usePicture } from './use-picture'
import styles from './VisualCard.module.css'

interface VisualCardProps extends Pick<CardProps, 'className' | 'onClick' | 'title'> {
  header: ReactNode
  visualDescription?: ReactNode
  visualUrl?: string
}

export function VisualCard({ className, header, visualDescription, visualUrl, ...props }: VisualCardProps) {
  // Undefined without an address or once the picture has failed to load; the picture's element is
  // then left out while the description stays.
  const picture = usePicture(visualUrl)
  return (
    <Card {...props} className={classNames(styles.visualCard, className)}>
      <div>{header}</div>
      <div className={styles.visual}>
        {picture && <div className={styles.picture} style={picture} />}
        {visualDescription && <div className={styles.description}>{visualDescription}</div>}
      </div>
    </Card>
  )
}
