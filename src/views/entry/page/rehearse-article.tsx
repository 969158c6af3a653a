import { startTransition } from 'react'
import { createRoot } from 'react-dom/client'
import { JSONEntry } from '../../../model/entry/entry'
import type { PageManager } from '../../../navigation/page-manager'
import { MobileFullEntry } from './MobileFullEntry'
import './rehearse-article.css'

/** The app's own: whatever stops the browser in a publisher's text would do so at every start. */
const text = `
  <p>Two <b>tables</b>, a window and <a href="https://tandro.example/">a harbour</a>: the café is small.</p>
  <h2>In the morning</h2>
  <p>The first guests come for <i>bread</i>, and stay for the news.</p>
  <ul><li>Rolls</li><li>Rye, on Fridays</li></ul>
  <blockquote>Nobody hurries here.</blockquote>
  <table><tr><th>Day</th><th>Opens</th></tr><tr><td>Monday</td><td>6:30</td></tr></table>`

/**
 * Draws an article once, unseen: what runs for the first time takes twice as long, and the reader's first tap would pay
 * for it. It is drawn in a document of its own, where nothing speaks or takes the focus, and gives way to whatever the
 * reader does meanwhile. Does nothing while the list has no articles.
 */
export async function rehearseArticle(pageManager: PageManager): Promise<void> {
  // Its notes are asked for, too. Those of a listed article are known.
  const id = pageManager.getNavigo().getNextEntry(undefined)?.id
  if (!id) return
  const now = Date.now()
  const entry = new JSONEntry({
    id,
    title: 'The first guests',
    author: 'Ada Quay',
    origin: { title: 'Harbour letter' },
    content: { content: text },
    crawled: now,
    published: now,
    updated: now,
  })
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

/** The fonts and styles belong to the app's document. All in one task, so that nobody ever finds the article there. */
function layOut(stage: HTMLElement) {
  const home = stage.parentElement
  document.body.append(stage)
  stage.getBoundingClientRect()
  home?.append(stage)
}
