/** What to add to the container's scrollTop so that the element's top meets the container's top. */
export function getScrollDeltaToTop(element: Element, container: Element) {
  return element.getBoundingClientRect().top - getOpenTop(container)
}

/** What to add so that the whole element has just scrolled out above. */
export function getScrollDeltaToBottom(element: Element, container: Element) {
  return getScrollDeltaToTop(element, container) + element.getBoundingClientRect().height
}

/** What to add to bring the element into view; 0 when it lies wholly inside. */
export function getScrollIntoViewDelta(element: Element, container: Element) {
  const above = getScrollDeltaToTop(element, container)
  const below = element.getBoundingClientRect().bottom - container.getBoundingClientRect().bottom
  if (above > 0 && below < 0) return 0
  return above < 0 ? above : below
}

/** The top of what can be seen: a page begins below its header, which covers the page's padding. */
function getOpenTop(container: Element) {
  const header = document.getElementById(container.getAttribute('data-pageheadercontainer') ?? '')
  const room = Number.parseFloat(getComputedStyle(container).paddingTop)
  const top = container.getBoundingClientRect().top + room
  return Math.max(top, header?.getBoundingClientRect().bottom ?? top)
}
