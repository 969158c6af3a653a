/** What to add to the container's scrollTop so that the element's top meets the container's top. */
export function getScrollDeltaToTop(element: Element, container: Element) {
  return element.getBoundingClientRect().top - container.getBoundingClientRect().top
}

/** What to add so that the whole element has just scrolled out above. */
export function getScrollDeltaToBottom(element: Element, container: Element) {
  return getScrollDeltaToTop(element, container) + element.getBoundingClientRect().height
}

/** What to add to bring the element into view; 0 when it lies wholly inside. */
export function getScrollIntoViewDelta(element: Element, container: Element) {
  const above = getScrollDeltaToTop(element, container)
  const below = getScrollDeltaToBottom(element, container) - container.clientHeight
  if (above > 0 && below < 0) return 0
  return above < 0 ? above : below
}
