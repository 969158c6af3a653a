/*
 * Drives the article row in a browser with touches, keys and swipes, against a cloud that is
 * started anew for each test. The setup loads unread articles of one folder and leaves one without
 * tags in `entry`, which the tests and their helpers share. Pages that the app would open are
 * collected in `opened` instead, so a test can check both that a route was asked for and that no
 * second one followed.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../local/cloud/start-in-browser.testing'
import type { JSONEntry } from '../../model/entry/entry'
import type { Tag } from '../../model/library/tag'
import { defaultSwipeActions } from '../../model/stream/swipe-actions'
import { Durations } from '../../model/time/durations'
import type { PageManager } from '../../navigation/page-manager'
import { finger } from '../../ui/motion/finger.testing'
import '../../ui/theme/theme.css'
import { EntryList } from './EntryList'
import { MobileEntry, type MobileEntryProps } from './MobileEntry'

const streamId = 'user/mira/category/cities'
/**
 * Has just the two observer methods. The cast hides the gap from the type check, so a component
 * that calls anything else on it would throw here.
 */
const pageManager = { registerObserver() {}, unregisterObserver() {} } as unknown as PageManager

let cloud: Awaited<ReturnType<typeof startInBrowser>>
let entry: JSONEntry
const opened: string[] = []
const row = page.getByRole('article')
const button = (name: string) => page.getByRole('button', { name, exact: true })
const articleRoute = () => `entry/${encodeURIComponent(entry.id)}`

beforeEach(async () => {
  // Emptied in place, because the spy and the tests hold on to this same array.
  opened.length = 0
  cloud = await startInBrowser('admin')
  // Takes the place of the real navigation, so the row stays on screen for the next step of a
  // test.
  vi.spyOn(corvane.service('tabsManager'), 'askOpenNewPage').mockImplementation(async (route) => {
    opened.push(route)
  })
  const { entries } = await corvane.service('reader').askMoreEntries(streamId, { unreadOnly: true }, 20)
  // Starting without tags means that a tag found later was put there by the test. The cast hides
  // that `find` may come back with nothing; the tests would then fail as soon as they read
  // `entry.id`.
  entry = entries.find((other) => other.listTags(false).length === 0) as JSONEntry
})

afterEach(() => cloud.stop())

async function showRow(props: Partial<MobileEntryProps> = {}) {
  // The container is rendered first and kept in the second render, so it is already in the
  // document when the row mounts.
  const { rerender } = await render(<div id="drawer-container" />)
  await rerender(
    <>
      <div id="drawer-container" />
      <MobileEntry contextStream={streamId} entryId={entry.id} pageManager={pageManager} {...props} />
    </>,
  )
  await expect.element(row).toBeVisible()
}

async function tap(x: number) {
  await finger.down(x, 30)
  await finger.up()
}

async function swipe(from: number, to: number) {
  await finger.down(from, 30)
  await finger.move(to, 32)
  await finger.up()
  // Waits for the slide to end, so that a second swipe does not start in the middle of the first.
  await expect.poll(() => document.querySelector('.Swipeable--swiping')).toBeNull()
}

test('a tap opens the article, and a long press what else can be done with it', async () => {
  await showRow()
  await tap(100)
  await expect.poll(() => opened).toEqual([articleRoute()])

  // The finger stays down until the menu shows. Lifting it must not count as a tap, which is why
  // `opened` still holds one route at the end.
  await finger.down(100, 30)
  await expect.element(button('Mark as read')).toBeVisible()
  await finger.up()
  await button('Mark as read').click()
  await expect.element(row).toHaveClass('entry--read')
  expect(opened).toHaveLength(1)
})

test('the keyboard reaches both', async () => {
  await showRow()
  // The first Tab reaches the row and Enter opens the article; the second Tab moves on to the
  // button that stands for the long press.
  await userEvent.keyboard('{Tab}{Enter}{Tab}')
  await expect.poll(() => opened).toEqual([articleRoute()])
  await expect.element(button('Actions')).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(button('Save to board')).toBeVisible()
  expect(opened).toHaveLength(1)
})

test('swipes save and mark; the row shows it, and the cloud knows', async () => {
  await showRow()
  // With the default gestures, 100 px to the right saves for later and 100 px to the left marks as
  // read.
  await swipe(60, 160)
  await expect.element(page.getByText('Read later')).toBeVisible()
  await swipe(300, 200)
  await expect.element(row).toHaveClass('entry--read')
  // Without the flush the cloud could be asked before the changes have reached it.
  await corvane.askFlush()
  const [saved] = await cloud.ask('/v3/entries/.mget', { method: 'POST', body: [entry.id] })
  expect(saved.unread).toBe(false)
  expect(saved.tags).toContainEqual(expect.objectContaining({ id: 'user/mira/tag/global.saved' }))
})

test('a quick save asks for its board once', async () => {
  const boards = await corvane.service('personaltags').askListTags()
  const board = boards.find(({ label }) => label === 'Sunday reads') as Tag
  const gestures = { ...defaultSwipeActions, rightHalf: 'saveToBoardQuick' } as const
  corvane.service('preferences').setPreference('swipeGestures.mobile', gestures)
  const showMessage = vi.spyOn(corvane.service('toast'), 'showMessage')
  await showRow()
  await swipe(60, 160)
  // No board has been used so far, so the first swipe has to open the page where one is chosen.
  await expect.poll(() => opened).toEqual([`saveEntry/${encodeURIComponent(entry.id)}`])

  const reader = corvane.service('reader')
  // Tagging and then untagging leaves the article off the board, but the board is now the last one
  // used. The second swipe can therefore save there at once, and `opened` does not grow.
  await reader.askTagEntries([entry.id], board)
  await reader.askUntagEntry(entry.id, board)
  await swipe(60, 160)
  await expect.poll(() => showMessage.mock.lastCall).toEqual(['Saved to Sunday reads'])
  expect(entry.includesTag(board.id)).toBe(true)
  expect(opened).toHaveLength(1)
})

test('who prefers websites gets them, and the article counts as read', async () => {
  const askOpenExternalUrl = vi
    .spyOn(corvane.service('tabsManager'), 'askOpenExternalUrl')
    .mockResolvedValue(undefined)
  corvane.service('preferences').setPreference('tandro_openWebsiteDirectly', 'yes')
  await showRow()
  await tap(100)
  await expect.poll(() => askOpenExternalUrl.mock.lastCall).toEqual([entry.getBestLink()])
  await expect.element(row).toHaveClass('entry--read')
  expect(opened).toEqual([])
})

test('an article that the app does not know yet is asked for', async () => {
  // After the reset the row has nothing but the id to go by.
  corvane.service('reader').askReset()
  await showRow()
  await expect.element(row).toHaveTextContent(entry.getTitle())
})

test('a headline keeps its lines when its article is read', async () => {
  const { entries } = await corvane.service('reader').askMoreEntries('user/mira/category/kitchen', {}, 20)
  entry = entries.find((other) => other.getTitle().startsWith('Seven loaves')) as JSONEntry
  await showRow()
  // Lines measured before the fonts are ready could change their widths for a reason other than
  // the read state.
  await document.fonts.ready
  const headline = page.getByRole('heading').element() as HTMLElement
  // The fixed width makes the headline wrap. The range around its text gives one rectangle for
  // each line, so comparing their widths before and after shows whether a word has moved to
  // another line.
  headline.style.width = '236px'
  const range = document.createRange()
  range.selectNode(document.createTreeWalker(headline, NodeFilter.SHOW_TEXT).nextNode() as Text)
  const listLines = () => [...range.getClientRects()].map(({ width }) => width)
  const lines = listLines()
  await corvane.service('reader').askMarkEntriesAsRead([entry.id])
  await expect.element(row).toHaveClass('entry--read')
  expect(listLines()).toEqual(lines)
})

test('after a night in the same list its articles stand below another day', async () => {
  // Registered before the clock is faked, so the real one comes back even when the test fails
  // halfway.
  onTestFinished(() => void vi.useRealTimers())
  await render(
    <EntryList contextStream={streamId} entries={[entry]} pageManager={pageManager} showDateHeadings />,
  )
  const day = page.getByRole('heading', { level: 2 })
  const now = entry.getCrawlTime()
  const comeBack = () => document.dispatchEvent(new Event('visibilitychange'))
  // Faking `Date` alone leaves the timers real, and the polling of the checks below depends on
  // those.
  vi.useFakeTimers({ toFake: ['Date'], now })
  comeBack()
  await expect.element(day).toHaveTextContent('Today')
  vi.setSystemTime(now + Durations.day)
  // Moving the clock tells the page nothing; the event is what makes the list look at the day
  // again.
  comeBack()
  await expect.element(day).toHaveTextContent('Yesterday')
})
