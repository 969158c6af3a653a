/*
 * Runs the three pages in a browser against a local cloud that each test starts and `afterEach`
 * stops. The tests cover changes that show early and are taken back, changes made by another
 * device, what a member may see, and the preview of hidden articles. They read the rows from the
 * DOM through `listFilters`, and go to the cloud directly where the page alone would prove too
 * little.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import { AiPage } from './AiPage'
import { FeedLevelTrainIxoPage } from './FeedLevelTrainIxoPage'
import { PreviewFilterPage } from './PreviewFilterPage'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => cloud.stop())

const button = (name: string | RegExp) => page.getByRole('button', { name })
/**
 * Joins the two lines of each row with a space, so 'transfer' and 'in [deleted folder]' become
 * 'transfer in [deleted folder]'.
 */
const listFilters = () =>
  [...document.querySelectorAll('.MobileMuteFiltersItem')].map((row) =>
    [...row.querySelectorAll('.MobileMuteFiltersItem__row')].map(({ textContent }) => textContent).join(' '),
  )

test('a pause and a removal show before the cloud has answered, and come back when it refuses', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  cloud = await startInBrowser('admin')
  await openPage(AiPage, 'ai')
  await expect.poll(listFilters).toContain('transfer in [deleted folder]')

  // The refusal takes 1500 ms, longer than the 1000 ms that the next checks may wait. They can
  // pass only if the page shows the change without the answer.
  await cloud.setFaults({ path: 'mutefilters', method: 'PUT', delay: 1500, status: 500 })
  await button(/^transfer/).click()
  await button('Pause').click()
  await expect.poll(listFilters, { timeout: 1000 }).toContain('transfer (Paused) in [deleted folder]')
  await button(/^regatta/).click()
  await button('Remove').click()
  await button('Delete').click()
  await expect.poll(listFilters, { timeout: 1000 }).not.toContain('regatta in Harbour project')
  // The longer timeout leaves room for the refusal, after which the removed filter has to return.
  await expect.poll(listFilters, { timeout: 5000 }).toContain('regatta in Harbour project')
  // Needs no polling: the pause was sent before the removal and with the same delay, so it has
  // been taken back by now.
  expect(listFilters()).toContain('transfer in [deleted folder]')

  // Called without a fault, so that the same removal can succeed this time.
  await cloud.setFaults()
  await button(/^regatta/).click()
  await button('Remove').click()
  await button('Delete').click()
  // Asks for a fresh list, because the page would hide the filter even if the cloud still had it.
  await expect
    .poll(async () => corvane.service('enterprisemutefilters').askListFilters({ forceRefresh: true }))
    .toEqual([])
  // This text shows only because personal filters remain. With no filters at all, the empty state
  // would replace both lists.
  await expect
    .element(page.getByText('There are no mute filters for your team feeds right now.'))
    .toBeVisible()
})

test('a filter that another device has deleted goes, and is not brought back by a pause', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  cloud = await startInBrowser('admin')
  await openPage(AiPage, 'ai')
  // Opens the options before the filter is deleted elsewhere, so that the pause acts on a rule the
  // cloud no longer has.
  await button(/^transfer/).click()
  const transfer = { streamId: 'user/mira/category/football', term: { text: 'transfer' } }
  await cloud.ask('/v3/mutefilters', { method: 'PUT', body: { ...transfer, delete: true } })
  await button('Pause').click()
  await expect.poll(listFilters).not.toContainEqual(expect.stringMatching(/^transfer/))
  // Asks the cloud itself, since a pause that wrote the filter again would bring it back there.
  expect(await cloud.ask('/v3/mutefilters')).not.toContainEqual(expect.objectContaining(transfer))
})

// Each case gives the member, the folder, the expected title and the labels expected in the list.
// No labels means that the member may not see the filters of the folder.
test.each<[Parameters<typeof startInBrowser>[0], string, string, string[]]>([
  ['admin', 'user/mira/category/cities', 'Cities by Tandro AI', ['horoscope', 'parking (Paused)']],
  ['admin', 'user/mira/category/football', '[deleted folder] by Tandro AI', ['transfer']],
  ['admin', 'enterprise/halyard/category/harbour', 'Harbour project by Tandro AI', ['regatta']],
  ['viewer', 'enterprise/halyard/category/harbour', 'Tandro AI', []],
])(
  '%s sees what hides articles from %s, and may add to it, or neither',
  async (member, streamId, title, labels) => {
    cloud = await startInBrowser(member)
    await openPage(FeedLevelTrainIxoPage, 'feedLevelTrainIxo', { props: { streamId } })
    await expect.element(page.getByRole('heading', { name: title, exact: true })).toBeVisible()
    const listed = listFilters().join()
    // Collects the missing labels, so that a failure names them. The text after the label also
    // proves that rows of a single folder show the date: 'parking (Paused)' must be followed by
    // 'Created on'.
    expect(labels.filter((label) => !listed.includes(`${label} Created on`))).toEqual([])
    // Members who see the filters get one button for adding, the others none.
    expect(button('New Mute Filter').elements()).toHaveLength(labels.length > 0 ? 1 : 0)
  },
)

test('a folder shows what another device has muted in it since the filters were last listed', async () => {
  cloud = await startInBrowser('admin')
  // Lists the filters before 'ferry' exists. A page content with this earlier answer would not
  // show it.
  await corvane.service('personalmutefilters').askListFilters()
  const streamId = 'user/mira/category/cities'
  await cloud.ask('/v3/mutefilters', { method: 'PUT', body: { streamId, term: { text: 'ferry' } } })
  await openPage(FeedLevelTrainIxoPage, 'feedLevelTrainIxo', { props: { streamId } })
  await expect.element(button(/^ferry/)).toBeVisible()
})

test('who may not change what the team hides is not shown it', async () => {
  cloud = await startInBrowser('viewer')
  await openPage(AiPage, 'ai')
  // The empty state appears only when no list has a rule, so it also proves that no filter of the
  // team is listed.
  await expect.element(button('Add your first filter')).toBeVisible()
})

const parking = { label: 'parking', streamId: 'user/mira/category/cities', term: { text: 'parking' } }

// The first two cases have a `term` and are looked up as mute filters. The last has none, so its
// `id` is loaded as a stream.
test.each([
  // Two of the six articles are copies of each other, and shown as one.
  ['a mute filter', { ...parking, numEntries: 6 }, 5],
  ['one that has hidden nothing yet', { ...parking, numEntries: 0 }, 0],
  ['an old search without its words', { id: 'user/mira/filter/old-search', label: 'parking' }, 2],
])('what %s has hidden can be looked at', async (_case, filter, count) => {
  cloud = await startInBrowser('admin')
  await openPage(PreviewFilterPage, 'previewFilter', { props: { filter } })
  await expect.element(page.getByRole('heading', { name: 'parking filter' })).toBeVisible()
  // Waits for the message first, because a count of zero titles would also be true while the page
  // is loading.
  if (count === 0) await expect.element(page.getByText('No recent filtered articles')).toBeVisible()
  await expect.poll(() => document.querySelectorAll('.entry__title').length).toBe(count)
})
