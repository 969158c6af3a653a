/*
 * Draws a dialog panel on an overlay, through a portal into the overlay root. The presence from
 * `AnimateModal` tells whether the modal was there from the start and whether it is leaving; in
 * return, the modal reports its arrival on mount and the end of its exit. Closing is only asked
 * for: the close button, Escape and a tap beside the panel call `onClose`, and the modal stays
 * until the caller stops rendering it.
 */
import { type ReactNode, useContext, useEffect, useEffectEvent, useRef, useState } from 'react'
import { classNames } from '../base/class-names'
import { PortalTo } from '../base/PortalTo'
import { ThemeScope } from '../base/ThemeScope'
import { ModalPresenceContext } from './AnimateModal'
import { CloseButton } from './CloseButton'
import { FocusTrapScope } from './FocusTrapScope'
import { ignoreWhileMoving } from './ignore-while-moving'
import styles from './Modal.module.css'
import { ModalPanel } from './ModalPanel'
import { findOverlayRoot, ModalPanelContext } from './OverlayRoot'
import { useCloseKeyClaim } from './use-close-key-claim'
import { useExit } from './use-exit'

export interface ModalProps {
  children: ReactNode
  className?: string
  classNameOverlay?: string
  /**
   * Removes the button alone; with an `onClose`, Escape and a tap beside the panel still close the
   * modal.
   */
  hideCloseButton?: boolean
  /** Without it nothing closes the modal from inside. */
  onClose?: () => void
  small?: boolean
  'aria-label'?: string
  'aria-labelledby'?: string
}

/** A window in the middle of the screen, over a dimmed page. Belongs into an `AnimateModal`. */
export function Modal({
  children,
  className,
  classNameOverlay,
  hideCloseButton = false,
  onClose,
  ...panelProps
}: ModalProps) {
  // Null without an `AnimateModal` around. The modal is then shown nevertheless, and an error is
  // logged.
  const presence = useContext(ModalPresenceContext)
  const isWrapped = presence !== null
  const isLeaving = presence?.isLeaving ?? false
  // Kept from the first render, so that a later change of the presence cannot switch the class of
  // an open modal.
  const [isInitial] = useState(presence?.isInitial)
  // Looked up once: a portal that changes its container mounts its content anew, and state and
  // focus would be lost.
  const [host] = useState(findOverlayRoot)
  const panelRef = useRef<HTMLDivElement>(null)
  const hasPressBegunOutside = useRef(false)
  useExit(isLeaving, panelRef, () => presence?.onLeft())
  // A modal on its way out gives up its claim, so it does not hold back the key from what lies
  // below.
  useCloseKeyClaim(!isLeaving)

  // An effect event sees the latest presence without being a dependency, so the arrival is
  // reported on mount and not on each change.
  const arrive = useEffectEvent(() => presence?.arrive())
  useEffect(() => arrive(), [])

  useEffect(() => {
    if (!isWrapped) console.error('[Modal] Missing required `AnimateModal` wrapper\n')
  }, [isWrapped])

  return (
    <PortalTo target={host}>
      <ThemeScope
        theme="contextual"
        className={classNames(styles.layer, isInitial && styles.initial, isLeaving && styles.leaving)}
      >
        {/* biome-ignore lint/a11y/noStaticElementInteractions: a place to tap beside the panel, not a control */}
        {/* biome-ignore lint/a11y/useKeyWithClickEvents: Escape closes the modal */}
        <div
          className={classNames(styles.overlay, classNameOverlay)}
          onClickCapture={ignoreWhileMoving}
          onKeyDownCapture={ignoreWhileMoving}
          onPointerDown={({ target, currentTarget }) => {
            // True only for the overlay itself; a press on the panel or in it has another target.
            hasPressBegunOutside.current = target === currentTarget
          }}
          onClick={(event) => {
            // React events bubble to the React parent even out of a portal, so a click in here
            // would otherwise reach handlers around the component that rendered the modal.
            event.stopPropagation()
            // The target alone is not enough: selecting text in the panel and letting go beside it
            // also ends in a click on the overlay.
            if (event.target === event.currentTarget && hasPressBegunOutside.current) onClose?.()
          }}
        >
          <FocusTrapScope onEscape={() => findTopModal() === panelRef.current && onClose?.()}>
            <ModalPanel
              {...panelProps}
              ref={panelRef}
              role="dialog"
              tabIndex={-1}
              className={classNames('Modal--focus-trap', styles.panel, className)}
            >
              <ModalPanelContext value={panelRef}>{children}</ModalPanelContext>
              {!hideCloseButton && <CloseButton className={styles.close} onClick={onClose} />}
            </ModalPanel>
          </FocusTrapScope>
        </div>
      </ThemeScope>
    </PortalTo>
  )
}

/** The panel of the modal that opened last. */
function findTopModal() {
  // Takes the last panel in document order, so it relies on later modals being added after earlier
  // ones in the host. The class is a marker for this query and has to match the one set on the
  // panel.
  return [...document.querySelectorAll<HTMLElement>('.Modal--focus-trap')].at(-1)
}
