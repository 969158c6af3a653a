import { useSyncExternalStore } from 'react'
import { createPortal } from 'react-dom'
import type { HighlightController } from './highlight-controller'

/** Who has marked what, at the end of each highlight. */
export function HighlightMarkers({ controller }: { controller: HighlightController }) {
  const markers = useSyncExternalStore(controller.subscribe, controller.getMarkers)
  return markers.map(({ id, container, element }) => createPortal(element, container, id))
}
