import type { ReactNode } from 'react'
import { classNames } from '../base/class-names'
import styles from './InlineModal.module.css'
import { ModalPanel } from './ModalPanel'

interface InlineModalProps {
  children: ReactNode
  className?: string
  small?: boolean
}

/** Looks like a modal, but lies over the container around it and takes nothing from the page. */
export function InlineModal({ children, className, small }: InlineModalProps) {
  return (
    <div className={styles.overlay}>
      <ModalPanel className={classNames(styles.panel, className)} small={small}>
        {children}
      </ModalPanel>
    </div>
  )
}
