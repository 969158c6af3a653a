/** Lets things around the reader change their height without moving the text on the screen. */
export class KeptPlace {
  private readonly scroller: HTMLElement | null
  private readonly changes = new Map<Element, () => void>()
  private readonly observer: IntersectionObserver

  constructor(scroller: HTMLElement | null) {
    this.scroller = scroller
    this.observer = new IntersectionObserver(
      (places) => {
        for (const { isIntersecting, target } of places) if (!isIntersecting) this.finish(target)
      },
      { root: scroller },
    )
  }

  stop() {
    this.observer.disconnect()
  }

  /** Changes the element now. The text below moves, unless the element has been scrolled past. */
  change(element: Element, work: () => void) {
    const { scroller } = this
    const isPassed =
      scroller && element.getBoundingClientRect().bottom <= scroller.getBoundingClientRect().top
    // Some web views keep the place by themselves.
    if (!isPassed || getComputedStyle(scroller).overflowAnchor === 'auto') return work()
    const { scrollHeight } = scroller
    work()
    scroller.scrollTop += scroller.scrollHeight - scrollHeight
  }

  /** As soon as the element is out of sight. */
  changeUnseen(element: Element, work: () => void) {
    this.changes.set(element, work)
    this.observer.observe(element)
  }

  /** The page is about to get another width: what is read there stays at the top. */
  turn(body: Element) {
    const { scroller } = this
    if (!scroller || scroller.scrollTop === 0) return
    const edge = scroller.getBoundingClientRect().top
    const block = findBlockBelow(body, edge)
    const { height, top } = block.getBoundingClientRect()
    const passed = top < edge ? Math.min(1, (edge - top) / height) : 0
    requestAnimationFrame(() => {
      const now = block.getBoundingClientRect()
      scroller.scrollTop += now.top + passed * now.height - (top + passed * height)
    })
  }

  private finish(element: Element) {
    const work = this.changes.get(element)
    this.changes.delete(element)
    this.observer.unobserve(element)
    if (work) this.change(element, work)
  }
}

/** The first one that is not above the edge, however deep it lies. */
function findBlockBelow(parent: Element, edge: number): Element {
  const block = [...parent.children].find((child) => {
    const { bottom, height } = child.getBoundingClientRect()
    return height > 0 && bottom > edge
  })
  const isText = !block || getComputedStyle(block).display.startsWith('inline')
  return isText ? parent : findBlockBelow(block, edge)
}
