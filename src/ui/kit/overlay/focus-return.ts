/** What had the focus when an overlay opened, the latest last. */
let openers: HTMLElement[] = []

/**
 * Notes what an overlay is opened from, and gives a reference to what may have the focus back when it closes:
 * that same element or, if it has gone meanwhile like a row of a closed menu, the one that had led to it.
 */
export function rememberOpener(opener = document.activeElement) {
  if (!(opener instanceof HTMLElement) || opener === document.body) return { current: null }
  openers = [...openers.filter((element) => element !== opener && element.isConnected), opener]
  const way = openers
  return {
    get current() {
      return way.findLast(({ isConnected }) => isConnected) ?? null
    },
  }
}
