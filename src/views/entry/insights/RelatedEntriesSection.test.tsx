/*
 * Tries the section in both its forms against a local cloud: inline, where the header marks
 * everything as read or unread, and otherwise, where it sorts. Both use the same entry, one after
 * the other.
 */
import { expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import '../../../ui/theme/theme.css'
import { RelatedEntriesSection } from './RelatedEntriesSection'

const id = 'pallas-dispatch/what-a-forgotten-canal-taught-three-engineers-about-parking+1:0='
/**
 * A function, so that each call reads the headings as they stand at that moment.
 */
const titles = () =>
  page
    .getByRole('heading', { level: 3 })
    .elements()
    .map((title) => title.textContent)

test('the other articles of a story are read and unread together, or sorted by age', async () => {
  const cloud = await startInBrowser('admin')
  onTestFinished(() => cloud.stop())
  const reader = corvane.service('reader')
  const entry = await reader.askLookupEntry(id)
  const inline = await render(<RelatedEntriesSection entry={entry} isInlineEntry />)
  // Asks the reader service for each entry anew, since the answer must reflect what was marked
  // there.
  const isRead = () => entry.listRelatedEntries().map(({ entryId }) => reader.lookupEntry(entryId)?.isRead())
  await page.getByRole('button', { name: 'Mark all articles as read' }).click()
  await expect.element(page.getByRole('button', { name: 'Mark all articles as unread' })).toBeVisible()
  expect(isRead()).toEqual([true, true, true, true, true])
  await page.getByRole('button', { name: 'Mark all articles as unread' }).click()
  await expect.poll(isRead).toEqual([false, false, false, false, false])
  // Taken away first, or the headings of both lists would be on the page together.
  await inline.unmount()

  await render(<RelatedEntriesSection entry={entry} />)
  const sortBy = async (order: string) => {
    await page.getByRole('button', { name: /^Sorting by/ }).click()
    await page.getByRole('option', { name: order }).click()
    // Waits for the new label before the titles are read, so that they belong to the chosen order.
    await expect.element(page.getByRole('button', { name: `Sorting by ${order}` })).toBeVisible()
    return titles()
  }
  const oldest = await sortBy('Oldest')
  // Holds only while no two articles have the same crawl time, as a stable sort leaves equals in
  // place both ways.
  expect(await sortBy('Newest')).toEqual(oldest.toReversed())
})
