import { type RefObject, useEffect, useEffectEvent, useState } from 'react'
import { usePreference } from '../../../core/base/service-hooks'
import { getSelectionHtml, getSelectionPlainText } from '../../../model/dom/selection'
import type { HighlightController } from '../../entry/annotations/highlight-controller'

/** What was selected when the mouse was let go. A click elsewhere may take the selection itself away. */
export interface SelectedText {
  html: string
  text: string
  isHighlightable: boolean
  /** Where the mouse was, in px from the corner of what is around the text. */
  left: number
  top: number
}

export function useSelectedText(
  bodyRef: RefObject<HTMLElement | null>,
  highlights: HighlightController | undefined,
) {
  const [selected, setSelected] = useState<SelectedText>()
  const [contextualMenu] = usePreference('contextualMenu')

  const read = useEffectEvent((clientX: number, clientY: number) => {
    const body = bodyRef.current
    const text = getSelectionPlainText()
    const isOwn = body?.contains(getSelection()?.anchorNode ?? null)
    if (!isOwn || !text.trim() || contextualMenu === 'no') return setSelected(undefined)
    const corner = body?.parentElement?.getBoundingClientRect()
    setSelected({
      html: getSelectionHtml(),
      text,
      isHighlightable: highlights?.isHighlightable() ?? false,
      left: clientX - (corner?.left ?? 0),
      top: clientY - (corner?.top ?? 0),
    })
  })

  useEffect(() => {
    const body = bodyRef.current
    if (!body) return
    const life = new AbortController()
    // A click on what is selected takes the selection away only after it.
    const onMouseUp = ({ clientX, clientY }: MouseEvent) => setTimeout(() => read(clientX, clientY))
    const onMouseDown = ({ button }: MouseEvent) => {
      // Who selects in a hurry lets go beside the text.
      if (button === 0) document.addEventListener('mouseup', onMouseUp, { once: true, signal: life.signal })
    }
    body.addEventListener('mousedown', onMouseDown, life)
    return () => life.abort()
  }, [bodyRef])

  return { clear: () => setSelected(undefined), selected }
}
