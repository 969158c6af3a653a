/*
 * Renders a modal's title as an `h2` with optional content under it. The `id` sits on the heading
 * alone, so that content does not become part of the modal's name.
 */
import type { ReactNode } from 'react'
import { classNames } from '../base/class-names'
import { H3 } from '../base/Heading'
import styles from './ModalHeader.module.css'

interface ModalHeaderProps {
  children?: ReactNode
  className?: string
  /** Names the modal by `aria-labelledby`. */
  id: string
  title: ReactNode
}

export function ModalHeader({ children, className, id, title }: ModalHeaderProps) {
  return (
    <div className={classNames(styles.header, className)}>
      <H3 tagName="h2" id={id} margin="none" className={styles.title}>
        {title}
      </H3>
      {children}
    </div>
  )
}
