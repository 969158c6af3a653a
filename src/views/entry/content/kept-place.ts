interface Place {
  block: Element
  /** How much of the block is above the top of the page, from 0 to 1. */
  passed: number
  /** In px, from the top of the page to that point of the block. It is 0 within the block. */
  distance: number
}

/** In ms without scrolling. Longer than a phone takes to turn. */
const REST = 200

/** Lets things around the reader change their height without moving the text on the screen. */
export class KeptPlace {
  private readonly body: Element
  private readonly scroller: HTMLElement | null
  private readonly changes = new Map<Element, () => void>()
  private readonly observer: IntersectionObserver
  private place?: Place
  private timer?: ReturnType<typeof setTimeout>
  /** How many turns are not yet at their end. */
  private turning = 0
  private lastTurn = { width: innerWidth, scrollTop: Number.NaN }

  constructor(body: Element, scroller: HTMLElement | null) {
    this.body = body
    this.scroller = scroller
    this.observer = new IntersectionObserver(
      (places) => {
        for (const { isIntersecting, target } of places) if (!isIntersecting) this.finish(target)
      },
      { root: scroller },
    )
  }

  stop() {
    clearTimeout(this.timer)
    this.observer.disconnect()
  }

  /** Changes the element now. The text below moves, unless the element has been scrolled past. */
  change(element: Element, work: () => void) {
    const { scroller } = this
    // Some web views keep the place by themselves. Measuring would take seconds for hundreds of pictures.
    if (!scroller || getComputedStyle(scroller).overflowAnchor === 'auto') return work()
    const isPassed = element.getBoundingClientRect().bottom <= scroller.getBoundingClientRect().top
    if (!isPassed) return work()
    const { scrollHeight } = scroller
    work()
    scroller.scrollTop += scroller.scrollHeight - scrollHeight
  }

  /** As soon as the element is out of sight. */
  changeUnseen(element: Element, work: () => void) {
    this.changes.set(element, work)
    this.observer.observe(element)
  }

  /** Remembers what is read. To be called when the page has scrolled. */
  follow() {
    // A phone that turns scrolls the page by itself, and so does `turn`.
    const { scrollTop, width } = this.lastTurn
    if (this.turning > 0 || innerWidth !== width || this.scroller?.scrollTop === scrollTop) return
    this.place = undefined
    clearTimeout(this.timer)
    this.timer = setTimeout(() => {
      if (innerWidth === width) this.place = this.findPlace()
    }, REST)
  }

  /** The phone has turned, or the text gets another size or font: what was read there stays at the top. */
  turn() {
    clearTimeout(this.timer)
    this.lastTurn.width = innerWidth
    this.place ??= this.findPlace()
    const { place, scroller } = this
    if (!place || !scroller) return
    const restore = () => {
      if (!place.block.isConnected) return
      scroller.scrollTop += measureDistance(scroller, place) - place.distance
      this.lastTurn.scrollTop = scroller.scrollTop
    }
    this.turning += 1
    requestAnimationFrame(async () => {
      restore()
      // Another font is loaded only now, and a web view that keeps the place by itself may have lost it.
      await document.fonts.ready
      requestAnimationFrame(() => {
        restore()
        this.turning -= 1
      })
    })
  }

  private findPlace(): Place | undefined {
    const { body, scroller } = this
    if (!scroller || scroller.scrollTop === 0) return undefined
    const edge = scroller.getBoundingClientRect().top
    const block = findBlockBelow(body, edge)
    const { height, top } = block.getBoundingClientRect()
    const passed = top < edge ? Math.min(1, (edge - top) / height) : 0
    return { block, passed, distance: measureDistance(scroller, { block, passed }) }
  }

  private finish(element: Element) {
    const work = this.changes.get(element)
    this.changes.delete(element)
    this.observer.unobserve(element)
    if (work) this.change(element, work)
  }
}

function measureDistance(scroller: Element, { block, passed }: Omit<Place, 'distance'>): number {
  const { height, top } = block.getBoundingClientRect()
  return top + passed * height - scroller.getBoundingClientRect().top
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
