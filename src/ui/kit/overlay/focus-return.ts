/**
 * What had the focus when an overlay or a page opened, the latest last. Held weakly: a row that is gone would keep its
 * whole list in memory.
 */
let openers: WeakRef<HTMLElement>[] = []

/**
 * Notes what an overlay is opened from, and gives a reference to what may have the focus back when it closes:
 * that same element or, if it has gone meanwhile like a row of a closed menu, the one that had led to it.
 */
export function rememberOpener(opener = document.activeElement) {
  if (!(opener instanceof HTMLElement) || opener === document.body) return { current: null }
  const others = listConnected(openers).filter((element) => element !== opener)
  openers = [...others, opener].map((element) => new WeakRef(element))
  const way = openers
  return {
    get current() {
      return listConnected(way).at(-1) ?? null
    },
  }
}

function listConnected(elements: WeakRef<HTMLElement>[]): HTMLElement[] {
  return elements.flatMap((element) => element.deref() ?? []).filter(({ isConnected }) => isConnected)
}
