import { useEffect, useState } from 'react'
import { useServiceValue } from '../../core/base/service-hooks'
import { AnimateModal } from '../../ui/kit/overlay/AnimateModal'
import { StarFeatureCallout } from '../../ui/kit/overlay/StarFeatureCallout'
import { doesAnythingFloat } from '../../ui/kit/overlay/what-floats'
import { useDisplayMode } from '../../ui/mobile/use-display'
import { MobileStarFeatureModal } from './MobileStarFeatureModal'

/** The callout of a tablet sinks by itself. */
const CALLOUT_EXIT = 750

/** How often it looks whether something still covers the page, in ms. */
const LOOK_INTERVAL = 500

/** Shows what is new, until the user has done something about it. */
export function StarFeaturePopupHost() {
  const newFeatures = corvane.service('newfeatures')
  const isOffered = useServiceValue('newfeatures', 'onStarFeatureEntryChanged', (service) =>
    service.showStarFeaturePopup(),
  )
  // To accounts that test announcements it is offered again and again.
  const [isDone, setIsDone] = useState(false)
  const isWanted = isOffered && !isDone
  const [isOpen, setIsOpen] = useState(false)
  const isPhone = useDisplayMode() === 'phone'
  useEffect(() => {
    if (!isWanted) {
      const timer = setTimeout(() => setIsOpen(false), isPhone ? 0 : CALLOUT_EXIT)
      return () => clearTimeout(timer)
    }
    const open = () => {
      if (doesAnythingFloat() || corvane.service('mobileleftnav').isOpen()) return
      clearInterval(timer)
      setIsOpen(true)
    }
    const timer = setInterval(open, LOOK_INTERVAL)
    open()
    return () => clearInterval(timer)
  }, [isPhone, isWanted])

  const info = isOpen ? newFeatures.getStarFeatureInfo() : undefined
  const close = () => {
    setIsDone(true)
    newFeatures.updateNewFeaturesLastClickTime()
  }
  const accept = () => {
    void info?.onClick?.()
    close()
  }
  const handlers = { onCtaClick: accept, onDismiss: close }

  return (
    <>
      <AnimateModal>
        {info && isPhone && <MobileStarFeatureModal starFeatureInfo={info} {...handlers} />}
      </AnimateModal>
      {info && !isPhone && <StarFeatureCallout starFeatureInfo={info} {...handlers} />}
    </>
  )
}
