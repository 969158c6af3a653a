/*
 * Shows a single article by itself, outside the app's usual navigation. The address chooses what
 * appears: `id` names the article, and the presence of `night` selects the theme. Session,
 * services and article are made ready in turn before React renders, so `Page` can use `entry`
 * without a loading state; if one of these steps rejects, nothing is rendered.
 */
import '../../src/ui/theme/theme.css'
import '../../src/app/PageContainer.css'
import { QueryClientProvider } from '@tanstack/react-query'
import { StrictMode, useState } from 'react'
import { createRoot } from 'react-dom/client'
import { serviceTable } from '../../src/app/services'
import { loadNativeSession } from '../../src/core/base/native-session'
import { Observable } from '../../src/core/base/observable'
import { createServiceContainer } from '../../src/core/base/service-container'
import type { PageManager } from '../../src/navigation/page-manager'
import { queryClient } from '../../src/services/queries/query-client'
import { OverlayRoot } from '../../src/ui/kit/overlay/OverlayRoot'
import { PageScrollElementContext } from '../../src/ui/motion/page-scroll-element'
import { ArticleBody } from '../../src/views/entry/content/ArticleBody'

await loadNativeSession()
globalThis.corvane = createServiceContainer(serviceTable)
await corvane.askSyncIdentity()
const query = new URLSearchParams(location.search)
const host = document.getElementById('app') as HTMLElement
host.className = query.has('night') ? 'theme--night' : 'theme--day'
const entry = await corvane.service('reader').askLookupEntry(query.get('id') ?? '')
/**
 * Only an Observable stands behind the cast, enough to fire and hear scroll events. Any other page
 * manager method used by the article would be missing at run time.
 */
const pageManager = new Observable() as unknown as PageManager

function Page() {
  // Kept in state because the element exists only after the first render. Setting it causes a
  // second one, in which the context and the article receive a real scroll element.
  const [element, setElement] = useState<HTMLElement | null>(null)
  return (
    <div
      ref={setElement}
      className="PageElement"
      style={{ paddingTop: 16 }}
      onScroll={(event) => pageManager.fire('onPageScroll', event.currentTarget.scrollTop, 0, 0)}
    >
      {element && (
        <PageScrollElementContext value={element}>
          <div className="Page Page--white-padded">
            <h1
              style={{
                font: 'var(--type-article-title)',
                letterSpacing: 'var(--tracking-medium)',
                margin: '0 0 24px',
              }}
            >
              {entry.getTitle()}
            </h1>
            <ArticleBody entry={entry} pageManager={pageManager} />
          </div>
        </PageScrollElementContext>
      )}
    </div>
  )
}

createRoot(host).render(
  <StrictMode>
    <QueryClientProvider client={queryClient}>
      <OverlayRoot>
        <Page />
        <div id="drawer-container" />
      </OverlayRoot>
    </QueryClientProvider>
  </StrictMode>,
)
