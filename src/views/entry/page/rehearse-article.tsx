import { startTransition } from 'react'
import { createRoot } from 'react-dom/client'
import type { JSONEntry } from '../../../model/entry/entry'
import type { PageManager } from '../../../navigation/page-manager'
import { MobileFullEntry } from './MobileFullEntry'
import './rehearse-article.css'

/** In letters of HTML. Longer articles take too long, and one of them could be written to stop the app at every start. */
const LONGEST = 20_000

/** Rehearses with the first article of a list that is short enough. */
export async function rehearseFirst(pageManager: PageManager) {
  const navigo = pageManager.getNavigo()
  let entry = navigo.getNextEntry(undefined)
  while (entry && entry.getContent().length > LONGEST) entry = navigo.getNextEntry(entry.id)
  if (entry) await rehearseArticle(entry, pageManager)
}

/**
 * Draws an article once, unseen: what runs for the first time takes twice as long, and the reader's first tap would pay
 * for it. It is drawn in a document of its own, where no picture loads and nothing speaks or takes the focus, and gives
 * way to whatever the reader does meanwhile.
 */
export function rehearseArticle(entry: JSONEntry, pageManager: PageManager): Promise<void> {
  const { body } = document.implementation.createHTMLDocument()
  const stage = body.appendChild(document.createElement('div'))
  stage.className = 'ArticleRehearsal'
  return new Promise((resolve, reject) => {
    const root = createRoot(stage, { onUncaughtError: reject })
    const finish = () => {
      layOut(stage)
      root.unmount()
      resolve()
    }
    // Removed in a microtask, before the article can begin with what follows its first frame.
    const onDrawn = (element: Element | null) => {
      if (element) queueMicrotask(finish)
    }
    startTransition(() =>
      root.render(
        <div ref={onDrawn}>
          <MobileFullEntry entry={entry} isInPlace pageManager={pageManager} />
        </div>,
      ),
    )
  })
}

/**
 * The fonts and styles belong to the app's document; those of the publisher stay out, or one that keeps the browser busy
 * would do so at every start. All in one task, so that nobody ever finds the article there.
 */
function layOut(stage: HTMLElement) {
  // Drawings hold nothing but their publisher's styles.
  const media = 'img, iframe, video, audio, .entryBody svg'
  for (const part of stage.querySelectorAll(media)) part.remove()
  for (const part of stage.querySelectorAll('.entryBody [style]')) part.removeAttribute('style')
  const home = stage.parentElement
  document.body.append(stage)
  stage.getBoundingClientRect()
  home?.append(stage)
}
