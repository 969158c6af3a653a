/*
 * Checks the newsletter tab in a browser by what reaches the cloud: which folders hold the
 * newsletter, and under what name. `openTab` starts the shared `cloud` and must come first in a
 * test, since `listHolders` and the cleanup both use it.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../../local/cloud/start-in-browser.testing'
import { askArrived, openPage } from '../../../../../local/phone/open-page.testing'
import type { Collection } from '../../../../model/library/collection'
import { pageRegistry } from '../../../../navigation/page-registry'
import { FollowFeedPage } from '../../arranging/FollowFeedPage'
import { DiscoverPage } from '../DiscoverPage'
import { discoverRoute } from '../discover-tab'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => cloud.stop())

const button = (name: string) => page.getByRole('button', { name, exact: true })

async function openTab() {
  cloud = await startInBrowser('loner')
  pageRegistry.fill({ 'FollowFeedPage.tsx': async () => FollowFeedPage })
  await openPage(DiscoverPage, discoverRoute('newsletters'))
}

/** The folders that hold a newsletter, and its name there. */
async function listHolders() {
  const folders: Collection[] = await cloud.ask('/v3/collections')
  // Gives one entry for each folder that holds a newsletter. One that lies in two folders appears
  // twice, so a list with a single entry also proves that it is nowhere else.
  return folders.flatMap(({ feeds, label }) =>
    feeds.filter(({ id }) => id.includes('/email/')).map(({ title }) => `${label}: ${title}`),
  )
}

// In the first row the chosen folder already holds the newsletter, which must stay there. In the
// second it has to leave the uncategorized folder.
test.each([
  ['Uncategorized Added', 'Uncategorized'],
  ['Reading', 'Reading'],
])(
  'a newsletter lies in a folder from the start, and then only in the chosen one: %s',
  async (row, folder) => {
    await openTab()
    await button('Generate email address').click()
    await expect.element(button('Copy Email')).toBeVisible()
    expect(await listHolders()).toEqual(['Uncategorized: Unnamed newsletter'])

    await page.getByLabelText('Assign a name').fill('Harbour Letter')
    await vi.waitFor(async () => expect(await listHolders()).toEqual(['Uncategorized: Harbour Letter']))
    await button('Choose Folder').click()
    await askArrived()
    // Replaced before the folder is chosen, because `finish` then opens the newsletter's page,
    // which `openTab` does not register.
    const askOpenPage = vi.spyOn(corvane.service('tabsManager'), 'askOpenPage').mockResolvedValue(true)
    await button(row).click()
    await vi.waitFor(() => expect(askOpenPage).toHaveBeenCalledOnce())
    // Polled, because the removal is still under way when the page is opened.
    await vi.waitFor(async () => expect(await listHolders()).toEqual([`${folder}: Harbour Letter`]))
  },
)

test('no address shows before its newsletter is kept, and a name is sent when the tab has gone', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  await openTab()
  const showError = vi.spyOn(corvane.service('toast'), 'showError')
  // With this request failing, `askNewsletter` rejects, and the offer has to stay in place of the
  // steps.
  await cloud.setFaults({ path: 'feeds/.mput', status: 400 })
  await button('Generate email address').click()
  await vi.waitFor(() => expect(showError).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/^Error: /)))
  await expect.element(button('Copy Email')).not.toBeInTheDocument()

  await cloud.setFaults()
  await button('Generate email address').click()
  await page.getByLabelText('Assign a name').fill('Harbour Letter')
  // The tab is left without waiting for the 300 ms rest, so the rename has to come from a timer
  // that outlives the component.
  await page.getByRole('tab', { name: 'Reddit' }).click()
  await vi.waitFor(async () => expect(await listHolders()).toEqual(['Uncategorized: Harbour Letter']))
})
