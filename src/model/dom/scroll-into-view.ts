/**
 * Scrolls the nearest container just enough: to the element's bottom where it ends below, or with `alignToTop`
 * to its top where it starts above. Lists ask for the top when the keyboard moved their highlight upwards.
 */
export function scrollIntoViewIfNeeded(element: Element | null, alignToTop = false) {
  if (!element) throw new Error('Please provide a valid DOM Node')
  const container = findScrollContainer(element)
  if (!container) return

  const { top, height } = element.getBoundingClientRect()
  const offset = top - container.getBoundingClientRect().top - container.clientTop
  const overflow = offset + height - container.clientHeight
  if (alignToTop && offset < 0) container.scrollTop += offset
  if (!alignToTop && overflow > 0) container.scrollTop += overflow
}

function findScrollContainer(element: Element): Element | undefined {
  let ancestor = element.parentElement
  while (ancestor && ancestor !== document.documentElement) {
    const { overflow, overflowY } = getComputedStyle(ancestor)
    const scrolls = /auto|scroll/.test(`${overflow} ${overflowY}`)
    if (scrolls && ancestor.scrollHeight > ancestor.clientHeight) return ancestor
    ancestor = ancestor.parentElement
  }
  return undefined
}
