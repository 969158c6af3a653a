/*
 * Shows its children in a `Modal` while `isOpen` is true. The `AnimateModal` stays mounted around
 * the condition, since it has to outlive the modal whose leaving it animates.
 */
import type { ReactNode } from 'react'
import { AnimateModal } from './AnimateModal'
import styles from './ControlledModal.module.css'
import { Modal } from './Modal'

interface ControlledModalProps {
  isOpen: boolean
  /**
   * Called with false only; opening is up to the caller.
   */
  onOpenChange: (isOpen: boolean) => void
  children: ReactNode
  'aria-label': string
}

/** For what needs the whole screen, like a document. */
export function ControlledModal({ isOpen, onOpenChange, children, ...label }: ControlledModalProps) {
  return (
    <AnimateModal>
      {isOpen && (
        <Modal {...label} className={styles.modal} onClose={() => onOpenChange(false)}>
          {children}
        </Modal>
      )}
    </AnimateModal>
  )
}
