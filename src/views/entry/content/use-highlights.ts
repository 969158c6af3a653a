/*
 * Once the text is ready and seen, a controller is made for its highlights, and it is destroyed
 * when an input changes or the component unmounts.
 */
import { type RefObject, useLayoutEffect, useState } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { useIsSeen } from '../../../ui/motion/use-is-seen'
import { HighlightController } from '../annotations/highlight-controller'

/** Draws the highlights over a text, which doesn't wait for them. */
export function useHighlights(
  bodyRef: RefObject<HTMLElement | null>,
  entry: JSONEntry,
  isReady: boolean,
  contextStream?: string,
) {
  const [highlights, setHighlights] = useState<HighlightController>()
  const isTextSeen = useIsSeen()
  useLayoutEffect(() => {
    const body = bodyRef.current
    if (!body || !isReady || !isTextSeen) return
    const controller = new HighlightController(entry, body, contextStream)
    void controller.render()
    // Kept in state so that the caller renders again with it; before that, it gets undefined.
    setHighlights(controller)
    return () => controller.destroy()
  }, [bodyRef, contextStream, entry, isReady, isTextSeen])
  return highlights
}
