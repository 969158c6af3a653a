/*
 * Plays touches on an opened article and checks where they lead: sideways to its neighbours, up or
 * down to the closing of the page, and twice on one spot to the same. The tests open the second of
 * the listed articles, so there is a neighbour on either side. Touches during an animation are
 * ignored, so most steps wait for stillness before the next one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { uiStore } from '../../../core/base/ui-store'
import type { JSONEntry } from '../../../model/entry/entry'
import { finger, type Point } from '../../../ui/motion/finger.testing'
import { openArticle } from './open-article.testing'

const middle = { x: 200, y: 400 }
/**
 * The last heading counts, should more than one article be in the document.
 */
const shownTitle = () => page.getByRole('heading', { level: 1 }).elements().at(-1)?.textContent
/** Waits for the end of an animation, during which touches are ignored. */
const untilStill = () => expect.poll(() => document.querySelector('[style*="transform"]')).toBeNull()

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
})

/**
 * The finger goes down, passes each point of the way in turn and is lifted at the last one.
 * Without a way it is a tap.
 */
async function drag(from: Point, ...way: Point[]) {
  await finger.down(from.x, from.y)
  for (const { x, y } of way) await finger.move(x, y)
  await finger.up()
}

test('a swipe leads to the next or the previous article, or springs back; beyond the first it closes', async () => {
  const { entries, listPages } = await openArticle()
  const [first, second, third] = entries.map((entry) => entry.getTitle())
  const to = (dx: number) => ({ x: middle.x + dx, y: middle.y })
  // Run in this order, each from the article the last one left. 35 px to the left are too few and
  // 36 are enough. 120 px out and back to 60 stay too, although 60 is more than 36: the finger has
  // turned round.
  const swipes: [expected: string | undefined, ...way: Point[]][] = [
    [second, to(-35)],
    [second, to(-120), to(-60)],
    [third, to(-36)],
    [second, to(36)],
    [first, to(100)],
  ]
  for (const [expected, ...way] of swipes) {
    // The list may have selected another one by itself.
    listPages()[0]?.pageManager.getNavigo().selectEntry(entries[0]?.id)
    await drag(middle, ...way)
    await untilStill()
    await expect.poll(shownTitle).toBe(expected)
  }

  // Several quick, short swipes.
  for (const dx of [-20, -30, -20]) await drag(middle, to(dx))
  await untilStill()
  // Each swipe is shorter than 36 px. Together they make 70, but they must not add up.
  expect(shownTitle()).toBe(first)

  // A cancelled touch must not turn the page, however far it went. Had it led to the second
  // article, the next swipe to the right would return to the first instead of closing the page.
  await finger.down(middle.x, middle.y)
  await finger.move(100, middle.y)
  await finger.cancel()
  await untilStill()
  await drag(middle, to(100))
  await expect.poll(() => listPages().at(-1)?.pageData.state).toBe('closing')
})

test('a drawer that opens before the next article has come keeps the focus', async () => {
  const { entries, untilSelected } = await openArticle()
  await untilSelected()
  const more = page.getByRole('button', { name: 'More options' }).element() as HTMLElement
  await finger.down(middle.x, middle.y)
  await finger.move(100, middle.y)
  // Clicked by script while the finger is still down, so the swipe ends only after the drawer has
  // taken the focus.
  more.click()
  const isInDrawer = () => Boolean(document.activeElement?.closest('.Drawer'))
  await expect.poll(isInDrawer).toBe(true)
  await finger.up()
  await expect
    .poll(() => document.querySelector('.EntryPage__article')?.ariaLabel)
    .toBe(entries[2]?.getTitle())
  // The new article has arrived by now and must not have pulled the focus out of the drawer.
  expect(isInDrawer()).toBe(true)
})

test('an article that takes the place of another begins anew, with the focus on it', async () => {
  const { entries, listPages, untilSelected } = await openArticle()
  await untilSelected()
  // Puts the focus into a field of the old article, so that there is something to be left behind.
  await page.getByRole('textbox', { name: 'Add a note' }).click()
  expect(uiStore.get().isNoteFocused).toBe(true)
  await drag(middle, { x: 100, y: middle.y })
  await expect.poll(shownTitle).toBe(entries[2]?.getTitle())
  await expect.poll(() => uiStore.get().isNoteFocused).toBe(false)
  expect(document.activeElement).toHaveAccessibleName(entries[2]?.getTitle())

  await untilSelected()
  const { top = 0 } = document.querySelector('.entryBody p')?.getBoundingClientRect() ?? {}
  // Cancelled instead of lifted, at the height of the first paragraph.
  const touch = async () => {
    await finger.down(middle.x, top)
    await finger.cancel()
  }
  // One touch on each article, at the same spot, with the next article called by a key in between.
  // They must not count as the two taps that close a page.
  await touch()
  await userEvent.keyboard('j')
  await touch()
  expect(shownTitle()).toBe(entries[3]?.getTitle())
  expect(listPages().at(-1)?.pageData.state).toBe('open')
})

test('an article that has left the list still has its neighbours there', async () => {
  const { entries, listPages } = await openArticle()
  const [first, second, third] = entries
  // Starts from the full list each time, so an article that was taken out before is back in it.
  const leaveList = (entry?: JSONEntry) =>
    listPages()[0]
      ?.pageManager.getNavigo()
      .setEntries(entries.filter((other) => other !== entry))
  leaveList(second)
  await drag(middle, { x: 100, y: middle.y })
  await untilStill()
  await expect.poll(shownTitle).toBe(third?.getTitle())
  // The list has the second article again, but the third is shown with the neighbours from before
  // it left. The first came right before it then, so the swipe leads there.
  leaveList(third)
  await drag(middle, { x: 300, y: middle.y })
  await expect.poll(shownTitle).toBe(first?.getTitle())
})

test('a page is pulled closed from its top and from its end', async () => {
  const { listPages } = await openArticle()
  const state = () => listPages().at(-1)?.pageData.state
  const scroller = document
    .querySelector<HTMLElement>('.EntryPage')
    ?.closest<HTMLElement>('[style*="overflow"]')
  const pull = (dy: number) => drag({ x: 200, y: 350 }, { x: 200, y: 350 + dy })
  // Waits for the text, as a page without enough of it has no top and end apart from each other.
  await expect.poll(() => scroller?.scrollHeight).toBeGreaterThan(1000)

  // 5 px below the top, the first 5 px of the pull only scroll. Of 135 px 130 are left, and
  // closing takes more than 120 + 2 * 5 = 130, so the page springs back.
  scroller?.scrollTo(0, 5)
  await pull(135)
  await untilStill()
  // Far beyond the end, so the browser stops at the last possible place. With nothing left to
  // scroll, 120 px are just too few and 121 close the page.
  scroller?.scrollTo(0, 10_000)
  await pull(-120)
  await untilStill()
  expect(state()).toBe('opening')
  await pull(-121)
  await expect.poll(state).toBe('closing')
})

test.each(['iPhone', 'Android'])('two taps on an %s close the page', async (userAgent) => {
  // Set before the article opens, so that all of its code sees the same device.
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(userAgent)
  const { listPages } = await openArticle()
  const state = () => listPages().at(-1)?.pageData.state
  const text = await vi.waitUntil(() => document.querySelector('.entryBody p'))
  text.scrollIntoView({ block: 'center' })
  const tapTwice = async () => {
    for (const _ of ['once', 'twice']) {
      // The place is measured anew for each tap, 2 px inside the paragraph.
      await finger.down(middle.x, text.getBoundingClientRect().top + 2)
      await finger.up()
    }
  }
  if (userAgent === 'Android') {
    // Android selects a word by a double tap: then the page stays.
    await tapTwice()
    getSelection()?.selectAllChildren(text)
    // Gives a late closing the time to show itself before the state is checked.
    await new Promise((resolve) => setTimeout(resolve, 700))
    expect(state()).toBe('opening')
    // Without this the selection would keep the page open at the next two taps as well.
    getSelection()?.removeAllRanges()
  }
  await tapTwice()
  await expect.poll(state).toBe('closing')
})
