import { useContext, useEffect, useEffectEvent, useId, useLayoutEffect, useState } from 'react'
import type { CoachmarkConfig } from '../../../services/reading-aids/coachmarks'
import { CoachmarkWithDot } from '../../kit/overlay/CoachmarkWithDot'
import { PageScrollElementContext } from '../../motion/page-scroll-element'
import { useCoachmarkAnchor } from './use-coachmark-anchor'

/** What a coachmark needs below its dot, in px. */
const ROOM = 150

interface ManagedCoachmarkProps {
  /** Of the coachmark. */
  id: string
  /** It stands on a corner of the element around, or of the one that has its id as `data-coachmark`. */
  offsetParent?: 'parentNode' | 'data-coachmark'
  /** What scrolls under it; by itself the page. */
  scrollTarget?: HTMLElement
  /** Only its dot shows by itself: there is no room beside it for what it says. */
  waitsToBeAsked?: boolean
}

/** Shows a coachmark while it is its turn, until it is dismissed for good. */
export function ManagedCoachmark({ id, waitsToBeAsked = false, ...props }: ManagedCoachmarkProps) {
  const handle = `${id}-${useId()}`
  const [config, setConfig] = useState<CoachmarkConfig>()
  const [isOpen, setIsOpen] = useState(false)

  useEffect(() => {
    const coachmarks = corvane.service('coachmarks')
    const observer = {
      onActiveCoachmarkChanged(activeHandle: unknown) {
        const shown = activeHandle === handle ? coachmarks.getConfig(id) : undefined
        setConfig(shown)
        setIsOpen(!waitsToBeAsked && (shown?.autoActivate ?? false))
      },
      onCloseCoachmarkPopovers: () => setIsOpen(false),
      onCoachmarksReset() {
        setConfig(undefined)
        coachmarks.registerCoachmark(id, handle)
      },
    }
    coachmarks.registerObserver(observer)
    coachmarks.registerCoachmark(id, handle)
    return () => {
      coachmarks.unregisterObserver(observer)
      coachmarks.unregisterCoachmark(id, handle)
      setConfig(undefined)
    }
  }, [id, handle, waitsToBeAsked])

  return config && <ActiveCoachmark {...props} config={config} isOpen={isOpen} onOpenChange={setIsOpen} />
}

interface ActiveCoachmarkProps extends Omit<ManagedCoachmarkProps, 'id' | 'waitsToBeAsked'> {
  config: CoachmarkConfig
  isOpen: boolean
  onOpenChange: (isOpen: boolean) => void
}

function ActiveCoachmark({
  config,
  isOpen,
  offsetParent = 'parentNode',
  onOpenChange,
  scrollTarget,
}: ActiveCoachmarkProps) {
  const { delay = 0, id, sequence } = config
  const [isDelayed, setIsDelayed] = useState(delay > 0)
  useEffect(() => {
    const timer = setTimeout(() => setIsDelayed(false), delay)
    return () => clearTimeout(timer)
  }, [delay])

  const pageScrollElement = useContext(PageScrollElementContext)
  const { hasAnchor, ref } = useCoachmarkAnchor(offsetParent === 'data-coachmark' ? id : undefined)
  const [isPlaced, setIsPlaced] = useState(false)
  const place = useEffectEvent(() => {
    const { bottom = 0 } = ref.current?.getBoundingClientRect() ?? {}
    // Above the dot, it would cover what it explains.
    if (isOpen && config.tooltipSide === 'bottom' && bottom + ROOM > innerHeight) onOpenChange(false)
    setIsPlaced(true)
  })
  useLayoutEffect(() => {
    if (!isDelayed) place()
  }, [isDelayed])
  if (isDelayed) return null

  const coachmarks = corvane.service('coachmarks')
  return (
    <CoachmarkWithDot
      ref={ref}
      config={config}
      hidden={!hasAnchor}
      isOpen={isOpen && isPlaced}
      onDismiss={() => (sequence ? coachmarks.dismissSequence(sequence) : coachmarks.dismissCoachmark(id))}
      onNextClick={sequence ? () => coachmarks.dismissCoachmark(id) : undefined}
      onOpenChange={onOpenChange}
      scrollTarget={scrollTarget ?? pageScrollElement ?? document.body}
    />
  )
}
