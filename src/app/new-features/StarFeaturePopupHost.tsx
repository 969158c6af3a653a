import { useEffect, useRef, useState } from 'react'
import { useServiceObserver } from '../../core/base/service-hooks'
import { AnimateModal } from '../../ui/kit/overlay/AnimateModal'
import { StarFeatureCallout } from '../../ui/kit/overlay/StarFeatureCallout'
import { useDisplayMode } from '../../ui/mobile/use-display'
import { MobileStarFeatureModal } from './MobileStarFeatureModal'

/** The callout of a tablet sinks by itself. */
const CALLOUT_EXIT = 750

/** Shows what is new, until the user has done something about it. */
export function StarFeaturePopupHost() {
  const newFeatures = corvane.service('newfeatures')
  const [isOpen, setIsOpen] = useState(() => newFeatures.showStarFeaturePopup())
  useServiceObserver('newfeatures', {
    // What has been seen is closed here: it takes its time to leave.
    onStarFeatureEntryChanged: () => setIsOpen((isOpen) => isOpen || newFeatures.showStarFeaturePopup()),
  })
  const isPhone = useDisplayMode() === 'phone'
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const info = isOpen ? newFeatures.getStarFeatureInfo() : undefined
  const close = () => {
    newFeatures.updateNewFeaturesLastClickTime()
    if (isPhone) setIsOpen(false)
    else timer.current = setTimeout(() => setIsOpen(false), CALLOUT_EXIT)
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
