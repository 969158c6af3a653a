/*
 * Tests both pages of the keyword alert in a browser, with a cloud started anew for each test.
 * Every test opens the alert for "sea wall" and judges mainly by what is on the screen. Spies on
 * the services count the questions asked and catch the error messages.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { askArrived, openPage } from '../../../../local/phone/open-page.testing'
import { pageRoute } from '../../../model/address/page-route'
import { buildGoogleNewsFeedId } from '../../../model/library/google-news'
import { pageRegistry } from '../../../navigation/page-registry'
import { EditKeywordAlertDomainPage } from './EditKeywordAlertDomainPage'
import { EditKeywordAlertPage } from './EditKeywordAlertPage'

const seaWall = buildGoogleNewsFeedId('sea wall') ?? ''

let cloud: Awaited<ReturnType<typeof startInBrowser>>

beforeEach(async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  cloud = await startInBrowser('loner')
})

afterEach(() => {
  cloud.stop()
  vi.restoreAllMocks()
})

const button = (name: string) => page.getByRole('button', { name, exact: true })
const field = (name: string) => page.getByRole('textbox', { name })
const open = (title = 'Sea wall') =>
  openPage(EditKeywordAlertPage, pageRoute('editKeywordAlert', seaWall), { props: { title } })

test('examples follow the last change, once', async () => {
  await open()
  await expect.element(page.getByText('Why the new sea wall has holes in it')).toBeVisible()
  await expect.element(button('Update')).toBeDisabled()
  // The spy comes after the first examples are on the screen, so the question for those is not
  // counted.
  const askSuggestFeed = vi.spyOn(corvane.service('keywordalerts'), 'askSuggestFeed')

  await field('Display title').fill('Walls')
  await expect.element(button('Update')).toBeEnabled()
  // The changes follow each other well within the typing rest of 1500 ms, so only the last may be
  // asked for. Its quotes are straightened on the way, but its trailing space stays.
  for (const text of ['flat', 'flatbr', '„flatbread“ ']) await field('Keyword').fill(text)
  await expect.element(page.getByText('Loading examples...')).toBeVisible()
  // The timeout has to cover the typing rest and then two questions, for the feed and for its
  // entries.
  await expect.element(page.getByText('Flatbread from a pan, without yeast'), { timeout: 4000 }).toBeVisible()
  expect(askSuggestFeed.mock.calls).toMatchObject([[{ keyword: '"flatbread" ' }]])

  await field('Keyword').fill(' ')
  await expect.element(button('Update')).toBeDisabled()
  await expect.element(page.getByText('Sorry, no articles were found.')).toBeVisible()
})

test('the address of an article is enough to name its site; one that nobody can follow is told', async () => {
  await open()
  // The alert page opens the site page by its route, so the page must be in the registry before
  // the first tap.
  pageRegistry.fill({ 'EditKeywordAlertDomainPage.tsx': async () => EditKeywordAlertDomainPage })
  const refine = async (pick: () => Promise<unknown>) => {
    await page.getByRole('group', { name: 'Refine to a specific news site' }).getByRole('button').click()
    await askArrived()
    await expect.element(button('Done')).toBeDisabled()
    await pick()
    await button('Done').click()
  }
  // This host is one of the suggestions, taken from the articles of the feed.
  await refine(() => button('tidewright.example').click())
  await expect.element(button('tidewright.example')).toBeVisible()
  // "Refine" is enough to find the field, because names match by part unless `exact` is set.
  await refine(() => field('Refine').fill(' https://www.unheard.example/a/b '))
  await expect.element(button('unheard.example')).toBeVisible()
  const notice = page.getByText(/problem with the feed Google returned/)
  await expect.element(notice, { timeout: 4000 }).toBeVisible()
  await expect.element(button('Update')).toBeDisabled()
})

test('an update that fails is told, and can be tried again', async () => {
  await open()
  const showError = vi.spyOn(corvane.service('toast'), 'showError')
  await field('Display title').fill('Walls')
  // The first failure is an answer with status 500, the second below is no answer at all.
  await cloud.setFaults({ path: '/v3/collections', status: 500 })
  await button('Update').click()
  await expect.poll(() => showError.mock.lastCall).toEqual([expect.stringMatching(/^Error: /)])
  await expect.element(field('Display title')).toHaveValue('Walls')

  await cloud.setFaults({ path: '/v3/search/feeds', hang: true })
  // The timeouts are faked before the tap, so that the one which gives up on the hanging request
  // runs on the fake clock. Ten seconds then pass at once.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await button('Update').click()
  vi.advanceTimersByTime(10_000)
  vi.useRealTimers()
  await expect.poll(() => showError.mock.lastCall).toEqual(['Error: No answer from Tandro yet'])
  // The button must come back after a failure, or there would be no second try.
  await expect.element(button('Update')).toBeEnabled()
})
