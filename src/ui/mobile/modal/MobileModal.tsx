import { type ReactNode, useContext, useEffect, useEffectEvent } from 'react'
import { classNames } from '../../kit/base/class-names'
import { Modal } from '../../kit/overlay/Modal'
import { ModalPanelContext } from '../../kit/overlay/OverlayRoot'
import { isScrolledToTop } from '../../kit/overlay/use-pull'
import { followFinger } from '../../motion/follow-finger'
import './MobileModal.css'

interface MobileModalProps {
  children: ReactNode
  className?: string
  onClose: () => void
  'aria-labelledby': string
}

/** A card at the foot of the screen, over a dimmed page. A finger can pull it down. Belongs into an `AnimateModal`. */
export function MobileModal({ children, className, onClose, ...label }: MobileModalProps) {
  return (
    <Modal
      {...label}
      className={classNames('MobileModal', className)}
      classNameOverlay="MobileModal__overlay"
      onClose={onClose}
    >
      <PullDown onPulledDown={onClose} />
      {children}
    </Modal>
  )
}

/** Half of the card must be out of sight, and the finger not on its way back up. */
function PullDown({ onPulledDown }: { onPulledDown: () => void }) {
  const panelRef = useContext(ModalPanelContext)
  const finish = useEffectEvent(onPulledDown)

  useEffect(() => {
    const card = panelRef?.current
    if (!card) return
    // Kept from one pull to the next: two moves tell whether the finger goes up or down, and a pull may have one only.
    let distance = Number.NaN
    let lastDistance = Number.NaN
    const rest = () => {
      card.style.translate = ''
    }
    return followFinger(card, {
      begins: (direction, { dy, event }) =>
        direction !== 'horizontal' && dy > 0 && isScrolledToTop(event.target, card),
      onMove({ dy }) {
        lastDistance = distance
        distance = Math.max(dy, 0)
        card.style.translate = `0 ${distance}px`
      },
      onRelease() {
        if (distance >= card.offsetHeight / 2 && distance >= lastDistance) finish()
        else rest()
      },
      onCancel: rest,
    }).stop
  }, [panelRef])

  return null
}
