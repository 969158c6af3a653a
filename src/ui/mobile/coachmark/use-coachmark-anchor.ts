import { useLayoutEffect, useRef, useState } from 'react'

/**
 * The element on whose corner a coachmark stands: its parent, or the one that has the id as `data-coachmark`. As long
 * as the coachmark is there, that element is positioned.
 */
export function useCoachmarkAnchor(id?: string) {
  const ref = useRef<HTMLDivElement>(null)
  const [anchor, setAnchor] = useState<HTMLElement | null>(null)
  // After every drawing: what it stands on may have come, gone or changed.
  useLayoutEffect(() => {
    setAnchor(
      id
        ? document.querySelector<HTMLElement>(`[data-coachmark="${CSS.escape(id)}"]`)
        : (ref.current?.parentElement ?? null),
    )
  })

  useLayoutEffect(() => {
    if (!anchor || getComputedStyle(anchor).position !== 'static') return
    const { position } = anchor.style
    anchor.style.position = 'relative'
    return () => {
      anchor.style.position = position
    }
  }, [anchor])

  return { hasAnchor: anchor !== null, ref }
}
