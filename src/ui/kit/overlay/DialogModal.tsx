/*
 * Fills a `Modal` with a header, a body that can scroll and a footer with buttons. `onClose` takes
 * two ways: to the `Modal`, for Escape, the close button and taps beside the panel, and through
 * `DialogCloseContext` to a cancel button inside. `loading` cuts the first way by withholding the
 * callback, and the second by having the footer disable the secondary button.
 */
import { type ReactNode, useId } from 'react'
import { classNames } from '../base/class-names'
import { DialogCloseContext } from './DialogCancelButton'
import { DialogFooter, type DialogFooterProps } from './DialogFooter'
import styles from './DialogModal.module.css'
import { Modal } from './Modal'
import { ModalHeader } from './ModalHeader'

export interface DialogModalProps extends Pick<DialogFooterProps, 'primaryButton' | 'secondaryButton'> {
  title: ReactNode
  /** Under the title. */
  header?: ReactNode
  children?: ReactNode
  /** Before the buttons. */
  footer?: ReactNode
  onClose?: () => void
  /** Nothing closes the dialog meanwhile. */
  loading?: boolean
  small?: boolean
  hideCloseButton?: boolean
  className?: string
}

export function DialogModal({
  title,
  header,
  children,
  footer,
  primaryButton,
  secondaryButton,
  onClose,
  loading = false,
  small = false,
  hideCloseButton = false,
  className,
}: DialogModalProps) {
  // Ties the heading to the panel's `aria-labelledby`, and differs between dialogs that are open
  // at the same time.
  const titleId = useId()
  return (
    <Modal
      aria-labelledby={titleId}
      className={classNames(styles.dialog, !small && styles.large, className)}
      hideCloseButton={hideCloseButton || loading}
      onClose={loading ? undefined : onClose}
      small={small}
    >
      <DialogCloseContext value={onClose}>
        <ModalHeader id={titleId} title={title}>
          {header}
        </ModalHeader>
        {children && (
          <div
            ref={letKeyboardScroll}
            className={classNames(
              styles.body,
              primaryButton && styles.scrollBorders,
              !primaryButton && !footer && styles.last,
            )}
          >
            {children}
          </div>
        )}
        <DialogFooter
          elementsBefore={footer}
          loading={loading}
          primaryButton={primaryButton}
          secondaryButton={secondaryButton}
        />
      </DialogCloseContext>
    </Modal>
  )
}

/**
 * A ref callback: React calls it with the element and runs the returned cleanup when the element
 * goes. Defined outside the component, it stays the same function, so a rerender does not set up a
 * new observer.
 */
function letKeyboardScroll(body: HTMLElement | null) {
  if (!body) return
  // Measured at once, the dialog would be laid out twice.
  const observer = new ResizeObserver(() => {
    // With 600 px of content in a body of 400 px, the body becomes a tab stop and the arrow keys
    // can scroll it. Where everything fits, it gets -1 and the tab key passes it by.
    body.tabIndex = body.scrollHeight > body.clientHeight ? 0 : -1
  })
  observer.observe(body)
  return () => observer.disconnect()
}
