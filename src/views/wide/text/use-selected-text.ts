import { type RefObject, useEffect, useEffectEvent, useState } from 'react'
import { usePreference } from '../../../core/base/service-hooks'
import { getSelectionHtml } from '../../../model/dom/selection'
import { htmlToText } from '../../../model/text/html-text'
import type { HighlightController } from '../../entry/annotations/highlight-controller'

/** What was selected when the mouse was let go. A click elsewhere may take the selection itself away. */
export interface SelectedText {
  html: string
  range: Range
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
    const selection = getSelection()
    if (!body || !selection || !body.contains(selection.anchorNode) || contextualMenu === 'no') {
      return setSelected(undefined)
    }
    const range = selection.getRangeAt(0)
    // Three clicks on the last paragraph select all up to the next words of the page, hidden ones included.
    if (!body.contains(range.startContainer)) range.setStart(body, 0)
    if (!body.contains(range.endContainer)) range.setEnd(body, body.childNodes.length)
    const html = readPassage()
    const text = htmlToText(html).trim()
    if (!text) return setSelected(undefined)
    const corner = body.parentElement?.getBoundingClientRect()
    setSelected({
      html,
      range: range.cloneRange(),
      text,
      isHighlightable: highlights?.isHighlightable() ?? false,
      left: clientX - (corner?.left ?? 0),
      top: clientY - (corner?.top ?? 0),
    })
  })

  useEffect(() => {
    // Who selects in a hurry begins or ends beside the text.
    let hasBegunHere = false
    const isHere = ({ button, target }: MouseEvent) =>
      button === 0 && Boolean(bodyRef.current?.contains(target as Node))
    /** The second press of a double click on a row of the menu. The first one has closed the menu. */
    const isLeftover = (event: MouseEvent) => event.detail > 1 && !hasBegunHere && isHere(event)
    const onMouseDown = (event: MouseEvent) => {
      if (isLeftover(event)) event.preventDefault()
      else hasBegunHere = isHere(event)
    }
    const onMouseUp = (event: MouseEvent) => {
      if (isLeftover(event)) return
      // A click on selected words takes the selection away only after this event.
      if (hasBegunHere || isHere(event)) setTimeout(() => read(event.clientX, event.clientY))
    }
    const life = new AbortController()
    const options = { capture: true, signal: life.signal }
    document.addEventListener('mousedown', onMouseDown, options)
    document.addEventListener('mouseup', onMouseUp, options)
    return () => life.abort()
  }, [bodyRef])

  return { clear: () => setSelected(undefined), selected }
}

/** The selected words without what the app has put between them. */
function readPassage(): string {
  const passage = document.createElement('template')
  passage.innerHTML = getSelectionHtml()
  for (const part of passage.content.querySelectorAll('.HighlightMarker, .InlineEntity__icon, .PinButton')) {
    part.remove()
  }
  return passage.innerHTML
}
