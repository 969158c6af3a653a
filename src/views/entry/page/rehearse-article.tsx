import { startTransition } from 'react'
import { createRoot } from 'react-dom/client'
import { JSONEntry } from '../../../model/entry/entry'
import type { Navigo } from '../../../navigation/navigo'
import type { PageManager } from '../../../navigation/page-manager'
import { MobileFullEntry } from './MobileFullEntry'
import './rehearse-article.css'
import { rehearsedArticle } from './rehearsed-article'

/** In letters, with all that is known of their writers. Some colleague's note may take seconds to draw. */
const LONGEST_NOTES = 3000

/**
 * Draws an article once, unseen: what runs for the first time takes twice as long, and the reader's first tap would pay
 * for it. It is drawn in a document of its own, where nothing speaks or takes the focus, and gives way to whatever the
 * reader does meanwhile.
 */
export async function rehearseArticle(pageManager: PageManager): Promise<void> {
  const id = findModest(pageManager.getNavigo())?.id
  if (!id) return
  const entry = new JSONEntry({ ...rehearsedArticle, id })
  const { body } = document.implementation.createHTMLDocument()
  const stage = body.appendChild(document.createElement('div'))
  stage.className = 'ArticleRehearsal'
  await new Promise<void>((resolve, reject) => {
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

/** Its notes are asked for by its id: those of a listed article are known. */
function findModest(navigo: Navigo) {
  return navigo
    .getEntries()
    .find((row) => row instanceof JSONEntry && JSON.stringify(row.listAnnotations()).length <= LONGEST_NOTES)
}

/** The fonts and styles belong to the app's document. All in one task, so that nobody ever finds the article there. */
function layOut(stage: HTMLElement) {
  const home = stage.parentElement
  document.body.append(stage)
  stage.getBoundingClientRect()
  home?.append(stage)
}
