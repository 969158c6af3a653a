import { useSyncExternalStore } from 'react'
import { createPortal } from 'react-dom'
import { useIsSeen } from '../../../ui/motion/use-is-seen'
import type { HighlightController } from './highlight-controller'

/** Who has marked what, at the end of each highlight. The text doesn't wait for them. */
export function HighlightMarkers({ controller }: { controller: HighlightController }) {
  const markers = useSyncExternalStore(controller.subscribe, controller.getMarkers)
  const isTextSeen = useIsSeen()
  return isTextSeen && markers.map(({ id, container, element }) => createPortal(element, container, id))
}
