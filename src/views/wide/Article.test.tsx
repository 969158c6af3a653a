/*
 * Renders articles in a browser against a cloud that each test starts and stops for itself. The
 * entries come from the reader service, which the tests then drive directly, and the assertions
 * wait for the rendered article to follow.
 */
import { QueryClientProvider } from '@tanstack/react-query'
import { expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../local/cloud/start-in-browser.testing'
import { getAllCategoryId } from '../../model/stream/stream-id'
import { queryClient } from '../../services/queries/query-client'
import { OverlayRoot } from '../../ui/kit/overlay/OverlayRoot'
import '../../ui/theme/theme.css'
import { Article } from './Article'

test('of two articles that are open, the one that is asked for shows what the cloud has sent', async () => {
  const cloud = await startInBrowser('admin')
  onTestFinished(() => cloud.stop())
  const { entries } = await corvane.service('reader').askMoreEntries(getAllCategoryId() ?? '', {}, 2)
  await render(
    <QueryClientProvider client={queryClient}>
      <OverlayRoot>
        {entries.map((entry, place) => (
          <section key={entry.id} aria-label={`Article ${place}`}>
            <Article entry={entry} isInlined onKeepUnread={() => undefined} />
          </section>
        ))}
      </OverlayRoot>
    </QueryClientProvider>,
  )
  const first = page.getByRole('region', { name: 'Article 0' })
  const second = page.getByRole('region', { name: 'Article 1' })
  await expect.element(second).toHaveTextContent(entries[1]?.getTitle() ?? 'no title')

  // The notice carries the id of one entry, and the quoted key looked for below comes from the
  // JSON that an article prints while it is debugged.
  corvane.service('reader').debugEntry(entries[1]?.id ?? '')
  await expect.element(second).toHaveTextContent('"streamId":')
  // Checked only after the second article has reacted; earlier, this would pass before the notice
  // had any effect.
  await expect.element(first).not.toHaveTextContent('"streamId":')
})

test('an article that has come anew from the cloud still shows what happens to it', async () => {
  const cloud = await startInBrowser('editor')
  onTestFinished(() => cloud.stop())
  const reader = corvane.service('reader')
  const entry = await reader.askLookupEntry('loose-ends/copy+1:0=')
  await render(
    <QueryClientProvider client={queryClient}>
      <OverlayRoot>
        <Article entry={entry} onKeepUnread={() => undefined} />
      </OverlayRoot>
    </QueryClientProvider>,
  )
  // The article keeps the entry object from before the reset as its prop. The link at the end
  // shows that it follows the entry by id and not just through that object.
  reader.askReset()
  await reader.askLookupEntry(entry.id)
  await corvane.service('evernote').askSaveEntry(entry.id, { name: 'Kelp' })
  await expect.element(page.getByRole('link', { name: 'saved in Evernote' })).toBeVisible()
})
