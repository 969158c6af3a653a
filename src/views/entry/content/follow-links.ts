import type { JSONEntry } from '../../../model/entry/entry'
import { ProductWebOrigin } from '../../../model/stream/stream-id'
import { waitFrames } from '../../../ui/motion/animate'
import { askScrollTo } from '../../../ui/motion/animate-scroll'
import { findNamed } from './sanitize-article-html'

const ownPages = `${ProductWebOrigin}/i/`

/**
 * Opens what the links of an article lead to, in the app or in the reader's browser: the app is the only page of its
 * web view, and nothing that a publisher wrote may lead it away.
 */
export function followLinks(body: HTMLElement, entry: JSONEntry, scroller: HTMLElement | null): () => void {
  const follow = (event: Event) => {
    const link = event.target instanceof Element && event.target.closest('a')
    if (!link) return
    event.preventDefault()
    event.stopPropagation()
    const address = link.getAttribute('href') ?? link.getAttribute('xlink:href')
    if (!address) return
    const target = findTarget(address, body, entry)
    if (target) void showTarget(target, scroller)
    else if (!address.startsWith('#')) openAddress(resolve(address, entry))
  }
  const life = new AbortController()
  body.addEventListener('click', follow, life)
  body.addEventListener('auxclick', follow, life)
  return () => life.abort()
}

function openAddress(address: string) {
  const tabsManager = corvane.service('tabsManager')
  const opening = address.startsWith(ownPages)
    ? tabsManager.askOpenNewPage(address.slice(ownPages.length))
    : tabsManager.askOpenExternalUrl(address)
  // Whoever wrote the link may have broken it.
  opening.catch((error) => corvane.service('toast').showError(error))
}

/** Feeds write footnotes as "#note" or with the article's own address before it. */
function findTarget(address: string, body: HTMLElement, entry: JSONEntry): Element | null {
  const [page, name] = resolve(address, entry).split('#')
  const isWithin = address.startsWith('#') || page === entry.getBestAlternateLink()?.split('#')[0]
  return name && isWithin ? findNamed(body, decode(name)) : null
}

async function showTarget(target: Element, scroller: HTMLElement | null) {
  if (!scroller) return target.scrollIntoView()
  // The header lies over the page's padding.
  const top = scroller.getBoundingClientRect().top + Number.parseFloat(getComputedStyle(scroller).paddingTop)
  const measure = () => target.getBoundingClientRect().top - top
  await askScrollTo(scroller, scroller.scrollTop + measure())
  // Of a long article only what is near has been laid out: the height of the rest was a guess.
  for (let frames = 0; frames < 5; frames++) {
    scroller.scrollTop += measure()
    await waitFrames(1)
  }
}

function resolve(address: string, entry: JSONEntry): string {
  try {
    return new URL(address, entry.getBestAlternateLink()).href
  } catch {
    return address
  }
}

function decode(name: string): string {
  try {
    return decodeURIComponent(name)
  } catch {
    return name
  }
}
