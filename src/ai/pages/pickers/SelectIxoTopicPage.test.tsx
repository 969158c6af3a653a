/*
 * Tests the page for choosing a topic or keyword in a browser against a local cloud. One test
 * types into the search field, with and without an answer from the cloud, and the other checks the
 * suggestions shown at the start.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import { SelectIxoTopicPage } from './SelectIxoTopicPage'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => cloud.stop())

/**
 * The name and the description are joined without a space, so 'Parking' and 'topic' read as
 * 'Parkingtopic'.
 */
const rowTexts = () => [...document.querySelectorAll('.MobileMenuItem')].map(({ textContent }) => textContent)

test('what is typed can be chosen at once, also while the cloud is silent; what the AI knows joins it', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  cloud = await startInBrowser('admin')
  const onSelectIxoTopic = vi.fn()
  await openPage(SelectIxoTopicPage, 'selectIxoTopic', { props: { hideSuggestions: true, onSelectIxoTopic } })
  await expect.element(page.getByText('Search for the topic or keyword')).toBeVisible()

  const field = page.getByRole('searchbox')
  await field.fill('parking')
  await expect.poll(rowTexts).toEqual(['Parkingtopic', 'parkingkeyword match'])
  await page.getByRole('button', { name: 'Parking topic' }).click()
  expect(onSelectIxoTopic).toHaveBeenLastCalledWith(expect.objectContaining({ label: 'Parking' }))

  // From here on the search for entities gets no answer, so the page has only the typed text to
  // offer.
  await cloud.setFaults({ path: '^/v3/search/entities', hang: true })
  await field.fill('ferr')
  await userEvent.type(field, 'y')
  // Checked without polling, because the row for the whole word has to be there right after the
  // last key.
  expect(rowTexts()).toEqual(['ferrykeyword match'])
  await page.getByRole('button', { name: 'ferry' }).click()
  expect(onSelectIxoTopic).toHaveBeenLastCalledWith({ text: 'ferry' })
  await page.getByRole('button', { name: 'Back' }).click()
  // Going back is reported as null, so the callback has to expect that as well as a choice.
  expect(onSelectIxoTopic).toHaveBeenLastCalledWith(null)
})

test('things of the wanted kind are suggested, without those that are there', async () => {
  cloud = await startInBrowser('admin')
  const { entities } = await corvane
    .service('ixo')
    .askAutocompleteParts('', { filterTypes: ['org'], count: 30 })
  // The first suggestion is passed as already selected, so the page should show one row fewer than
  // the service returned, starting with the second.
  const [first, ...others] = entities
  const props = { searchHint: 'org', selectedParts: [first] }
  await openPage(SelectIxoTopicPage, 'selectIxoTopic', { props })
  await expect.poll(() => rowTexts().length).toBe(others.length)
  expect(rowTexts()[0]).toContain(others[0]?.label)
})
