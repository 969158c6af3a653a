/*
 * Tests the rows together with the services behind them, mostly through the whole drawer.
 * `openDrawer` signs in a member, renders the drawer and opens it; `listSources` then reads the
 * labels below open folders, which the tests poll because the data arrives later. The last test
 * renders a single priority row on its own to check its wording.
 */
import { afterEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../../../local/cloud/start-in-browser.testing'
import '../../../../ui/theme/theme.css'
import type { Priority } from '../../../../model/library/priority'
import { MobileLeftnav } from '../MobileLeftnav'
import { LeftnavPriorityRow } from './LeftnavPriorityRow'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => cloud.stop())

/**
 * Exact names matter: "Cities" must not also find the arrow called "Feeds of Cities".
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
/**
 * The row that offers more feeds bears the same class, so its text is part of this list, after the
 * sources.
 */
const listSources = () =>
  [...document.querySelectorAll('.MobileLeftnavListRow--child')].map(
    (row) => row.querySelector('.MobileLeftnavListRow__label')?.textContent,
  )

/**
 * The cloud is started first, since both the drawer and the line that opens it rely on `corvane`.
 */
async function openDrawer(member: Parameters<typeof startInBrowser>[0]) {
  cloud = await startInBrowser(member)
  await render(<MobileLeftnav />)
  corvane.service('mobileleftnav').open()
}

test('an open folder shows what has something new, and the rest when asked to', async () => {
  await openDrawer('admin')
  // Within each group the order is checked too, and the unread ones precede the empty ones even
  // after everything is shown.
  const unread = ['Hedgerow Notes', 'Lantern Street', 'Pallas Dispatch']
  const empty = ['Orrin Notices', 'The Marl Gazette', 'Wickfield Echo']
  await expect.poll(listSources).toEqual([...unread, '3 more feeds'])
  await button('3 more feeds').click()
  await expect.poll(listSources).toEqual([...unread, ...empty])

  // The arrow closes the folder only. If its tap reached the row as well, the row would open its
  // page and close the drawer.
  await button('Feeds of Cities').click()
  await expect.poll(listSources).toEqual([])
  expect(corvane.service('mobileleftnav').isOpen()).toBe(true)
})

test('a folder without news is hidden when the reader wants it so, and shows all its sources when not', async () => {
  await openDrawer('admin')
  await expect.poll(listSources).toContain('3 more feeds')
  await corvane.service('reader').askMarkStreamAsRead('user/mira/category/cities')
  // With nothing unread left there is no group to put first, so all 3 + 3 sources stand there and
  // the offer of more is gone.
  await expect.poll(() => listSources().length).toBe(6)
  expect(listSources()).not.toContain('3 more feeds')

  corvane.service('preferences').setPreference('emptyCategories', 'hide')
  await expect.element(button('Cities')).not.toBeInTheDocument()
  // Shows that the setting hides the folder without news and not folders in general.
  await expect.element(button('Science')).toBeInTheDocument()
})

test('of a folder with hundreds of sources only those near the screen are drawn', async () => {
  await openDrawer('loner')
  // The padding makes order by title agree with order by number: unpadded, "Town 10" would sort
  // before "Town 2".
  const feeds = Array.from({ length: 300 }, (_, place) => ({
    id: `feed/https://api.reddit.com/r/town${place}`,
    title: `Town ${String(place).padStart(3, '0')}`,
  }))
  await corvane.service('personalcollections').askSave({ label: 'Towns', feeds })
  await expect.poll(listSources).toContain('Town 000')
  // A loose bound: rows come in blocks of 10, and how many blocks are near depends on the height
  // of the screen.
  expect(listSources().length).toBeLessThan(80)

  // At 44 pixels a row this is 13200, at or past the end of the sources. Blocks that are not drawn
  // keep their height, which is why the list can be scrolled that far.
  document.querySelector('.MobileLeftnavList')?.scrollTo(0, 300 * 44)
  await expect.poll(listSources).toContain('Town 299')
  // The first block is drawn at once, but it too is dropped when it is far away.
  expect(listSources()).not.toContain('Town 000')
})

test.each<[Partial<Priority>, number, string]>([
  [{ label: 'Apple', layers: [{ type: 'matches', parts: [] }] }, 1, 'Apple'],
  [{ label: 'Apple', layers: [{ type: 'matches', parts: [] }] }, 2, 'Apple in Tech'],
  [
    { label: 'Ideas', layers: [{ type: 'likeBoard', boards: [{ id: 'b', label: 'Ideas' }] }] },
    1,
    'like Ideas',
  ],
  [{ label: 'Tea', layers: [{ type: 'topStories' }] }, 1, 'topic Tea'],
])('priority %j, one of %i with this label, reads "%s"', async (fields, count, text) => {
  cloud = await startInBrowser('loner')
  // 'updating' keeps the row visible although nothing is unread. The cast is needed because only
  // the fields that the row reads are filled in.
  const priority = {
    id: 'p',
    uri: '',
    streamLabel: 'Tech',
    trainingStatus: 'updating',
    ...fields,
  } as Priority
  // Stands in for the count over all priorities: 2 claims a namesake without a second row being
  // rendered.
  const countByLabel = new Map([[priority.label, count]])
  await render(<LeftnavPriorityRow isDragDisabled countByLabel={countByLabel} priority={priority} />)
  await expect.element(page.getByRole('button')).toHaveTextContent(text)
})
