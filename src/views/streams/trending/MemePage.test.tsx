/*
 * Plays a story page in a browser against a cloud started by each test and stopped after it. The
 * first test goes from a failed load through the three sorting orders to marking everything as
 * read; the second opens a story with a single source. Both judge the page by what is drawn, so
 * the order of titles in the document stands for the order of the list.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import { pageRoute } from '../../../model/address/page-route'
import { MemePage } from './MemePage'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => cloud.stop())

const titles = () => [...document.querySelectorAll('.entry__title')].map(({ textContent }) => textContent)

async function sortBy(name: string) {
  await page.getByRole('button', { name: 'More options' }).click()
  // The drawer must have come to rest before a choice is clicked.
  await expect.poll(() => page.getByRole('dialog').element().getAnimations()).toEqual([])
  const radio = page.getByRole('radio', { name }).element() as HTMLElement
  radio.click()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  return titles()
}

test('a story is told by all its sources, in the order that somebody wants, and read as a whole', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  cloud = await startInBrowser('admin')
  await cloud.setFaults({ path: '^/v3/memes', status: 500 })
  await openPage(MemePage, pageRoute('meme', 'topic/f/meme/canal-parking'))
  await expect.element(page.getByText('Something went wrong')).toBeVisible()
  await cloud.setFaults()
  await page.getByRole('button', { name: 'Reload' }).click()

  await expect.element(page.getByText('Full coverage')).toBeVisible()
  const [reference, ...related] = titles()
  const [, ...oldest] = await sortBy('Oldest')
  // Turning the list around gives the other order only if no two related articles have the same
  // time: a stable sort would leave such a pair as it was in both.
  expect(await sortBy('Newest')).toEqual([reference, ...oldest.reverse()])
  expect(await sortBy('Most popular')).toEqual([reference, ...related])

  const isRead = () =>
    [...document.querySelectorAll('.MobileEntry')].map((row) => row.matches('.entry--read'))
  // Without an unread row beforehand, the check after the click would prove nothing.
  expect(isRead()).toContain(false)
  await page.getByRole('button', { name: 'Mark as read' }).click()
  await expect.poll(isRead).toEqual(titles().map(() => true))
})

test('a story that only one source has told yet waits for no others', async () => {
  cloud = await startInBrowser('admin')
  await openPage(MemePage, pageRoute('meme', 'topic/f/meme/crane'))
  await expect
    .element(page.getByRole('heading', { name: 'An article with everything at once' }).last())
    .toBeVisible()
  await expect.element(page.getByText('Loading')).not.toBeInTheDocument()
})
