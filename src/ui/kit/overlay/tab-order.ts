const stops =
  ':is(a[href], button, input, select, textarea, summary, iframe, [contenteditable], [tabindex]):not(:disabled, [tabindex="-1"], [type="radio"]:not(:checked))'

export function findFirstStop(panel: Element): HTMLElement | undefined {
  return [...panel.querySelectorAll<HTMLElement>(stops)].find(isVisible)
}

/** Whether the tab key leads to another control of the panel, and not out of it. */
export function staysInside(panel: Element, from: Element, isBackwards: boolean): boolean {
  const side = isBackwards ? Node.DOCUMENT_POSITION_PRECEDING : Node.DOCUMENT_POSITION_FOLLOWING
  return [...panel.querySelectorAll(stops)].some(
    (stop) => from.compareDocumentPosition(stop) & side && isVisible(stop),
  )
}

const isVisible = (element: Element) => element.getClientRects().length > 0
