/*
 * Runs the three picker pages in a real browser against a test cloud and checks both what they
 * show and what they report to their opener. Each test starts its own cloud for a certain user,
 * opens one page with a mock as the callback, and clicks rows by name. The last two tests also
 * make some requests fail, to see what can still be picked.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import { SearchScopePage } from './SearchScopePage'
import { SelectCollectionPage } from './SelectCollectionPage'
import { SelectTagPage } from './SelectTagPage'

/**
 * Shared with afterEach, which stops whatever the test has started. Each test must therefore
 * assign it before anything else can fail.
 */
let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => cloud.stop())

/**
 * Gives rows and headings in the order of the document, so one comparison covers both the grouping
 * and the sequence. It reads the page once, without waiting.
 */
const rowTexts = () =>
  [...document.querySelectorAll('.MobileMenuItem, h2')].map(({ textContent }) => textContent)
/**
 * Without `exact`, a name would also match buttons that merely contain it.
 */
const row = (name: string) => page.getByRole('button', { name, exact: true })

// The mock doesn't close the page, so one opened page serves all three cases. The last two differ
// only in the argument: null for "None", and no argument at all for leaving.
test('a board is chosen, or none, or the choice is left open', async () => {
  cloud = await startInBrowser('admin')
  const onTagSelect = vi.fn()
  const props = { onTagSelect, showAllBoards: true, showNoneOption: true }
  await openPage(SelectTagPage, 'selectTag', { props })
  await row('Pier').click()
  expect(onTagSelect).toHaveBeenLastCalledWith(expect.objectContaining({ id: 'enterprise/halyard/tag/pier' }))
  expect(rowTexts()).toEqual([
    'None',
    ...['Team Boards', 'Good ideas'],
    ...['Your Boards', 'For the workshop', 'Sunday reads'],
    ...['Team Boards you do not follow', 'Pier'],
  ])
  await row('None').click()
  expect(onTagSelect).toHaveBeenLastCalledWith(null)
  await row('Back').click()
  expect(onTagSelect).toHaveBeenLastCalledWith()
})

// Only the personal folders fail at first, so the team's "All" row must already work. After
// setFaults() without arguments, "Reload" brings in the personal list, and "Cities" can be picked.
test('a folder may be all of them, once they can be had', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  cloud = await startInBrowser('admin')
  await cloud.setFaults({ path: '^/v3/collections', status: 500 })
  const onCollectionSelect = vi.fn()
  const props = {
    onCollectionSelect,
    hasAllOption: true,
    showPersonalCollections: true,
    showTeamCollections: true,
  }
  await openPage(SelectCollectionPage, 'selectCollection', { props })
  await row('All Team Feeds').click()
  const id = 'enterprise/halyard/category/global.all'
  expect(onCollectionSelect).toHaveBeenLastCalledWith({ id, streamId: id, label: 'All Team Feeds' })
  await cloud.setFaults()
  await row('Reload').click()
  await row('Cities').click()
  expect(onCollectionSelect).toHaveBeenLastCalledWith(
    expect.objectContaining({ streamId: 'user/mira/category/cities' }),
  )
  expect(rowTexts().filter((text) => text.startsWith('Your'))).toEqual([
    'Your Team Folders',
    'Your Personal Folders',
  ])
})

// The boards fail here, yet the other scopes have to appear. Waiting for "Feeds" comes first
// because rowTexts doesn't wait, and that heading is drawn only when the sections are ready.
test('a search goes to what somebody has, also when a part of it can’t be had', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  cloud = await startInBrowser('loner')
  await cloud.setFaults({ path: '^/v3/boards', status: 500 })
  const onScopeSelect = vi.fn()
  await openPage(SearchScopePage, 'searchScope', { props: { onScopeSelect } })
  await expect.element(page.getByText('Feeds', { exact: true })).toBeVisible()
  expect(rowTexts().slice(0, 5)).toEqual([
    'All Feeds',
    'All Boards',
    'Annotated',
    'Recently read',
    'Across the web',
  ])
  await row('All Feeds').click()
  expect(onScopeSelect).toHaveBeenCalledWith({
    label: 'All Feeds',
    sourceItems: [{ id: 'user/tomas/category/global.all', label: 'All Personal Feeds', type: 'stream' }],
  })
  // Nothing in the test closes the page: SearchScopePage leaves by itself after the choice.
  await expect.element(page.getByText('Search in')).not.toBeInTheDocument()
})
