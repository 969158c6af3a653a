/*
 * Moves the left drawer by finger, by keyboard and through its service, and checks both what the
 * service says and where the panel stands. Each test starts with a closed drawer between a button
 * that fills the page and a strip that plays a sheet from 700 px down. The drawer slides, so its
 * place is polled until it has arrived, while the service is asked at once.
 */
import { useLayoutEffect } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { cleanup, render } from 'vitest-browser-react'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import '../../../ui/theme/theme.css'
import { finger } from '../../../ui/motion/finger.testing'
import { MobileLeftnav } from './MobileLeftnav'
import type { MobileLeftnavService } from './mobile-leftnav'

/**
 * Where the right edge of the open panel rests, in pixels.
 */
const WIDTH = 331.5

const onPageClick = vi.fn()
let cloud: Awaited<ReturnType<typeof startInBrowser>>
let leftnav: MobileLeftnavService

beforeEach(async () => {
  cloud = await startInBrowser('loner')
  leftnav = corvane.service('mobileleftnav')
  // The drawer looks for `.TabsContainer` to keep the focus out of the page, so the page has to
  // carry that class.
  await render(
    <>
      <div className="TabsContainer">
        <button type="button" style={{ position: 'fixed', inset: 0 }} onClick={onPageClick}>
          Page
        </button>
      </div>
      <MobileLeftnav />
      <div style={{ position: 'fixed', inset: '700px 0 0', zIndex: 40 }}>Sheet</div>
    </>,
  )
})

afterEach(() => {
  cloud.stop()
  // `onPageClick` is shared by all tests, so its calls must be forgotten after each.
  vi.clearAllMocks()
})

const panel = () => document.querySelector('.MobileLeftnavList') as HTMLElement
const right = () => panel().getBoundingClientRect().right
const expectOpen = () => expect.poll(right).toBe(WIDTH)
const expectClosed = () => expect.poll(right).toBeLessThan(-40)

async function open() {
  leftnav.open()
  await expectOpen()
}

async function swipe(fromX: number, toX: number, y = 300) {
  await finger.down(fromX, y)
  await finger.move(toX, y)
  await finger.up()
}

// These are the last values on either side of two limits: a swipe must start within 45 px of the
// left edge and travel more than 30 px. From 10 to 41 is 31 px and opens, from 10 to 40 is 30 px
// and does not.
test.each([
  ['opens from 45 px', 45, 145, true],
  ['not from 46 px', 46, 146, false],
  ['opens after 31 px', 10, 41, true],
  ['not after 30 px', 10, 40, false],
])('a swipe %s', async (_, fromX, toX, isOpen) => {
  await swipe(fromX, toX)
  expect(leftnav.isOpen()).toBe(isOpen)
  await (isOpen ? expectOpen() : expectClosed())
})

test('the open drawer follows after 30 px, and closes when it is let go there', async () => {
  await open()
  await finger.down(300, 300)
  await finger.move(270, 300)
  expect(right()).toBe(WIDTH)
  await finger.move(200, 300)
  // The finger has gone 100 px, from 300 to 200. The first 30 px don't count, so the panel has
  // moved by 70.
  await expect.poll(right).toBe(WIDTH - 70)
  await finger.move(270, 300)
  await finger.up()
  await expectOpen()

  // 31 px to the left is just enough to close it.
  await swipe(300, 269)
  await expectClosed()
})

test('a finger that starts up or down never moves it', async () => {
  await finger.down(10, 300)
  // The first move goes 2 px across and 40 px down, which settles the direction. The long way
  // across that follows must not count any more.
  await finger.move(12, 340)
  await finger.move(300, 340)
  expect(right()).toBeLessThan(0)
  await finger.up()
  expect(leftnav.isOpen()).toBe(false)
})

test.each([
  ['a second finger lands', () => finger.addSecond(300, 500), finger.up],
  ['the phone takes the touch away', finger.cancel, async () => {}],
])('half pulled it goes back when %s', async (_, interrupt, end) => {
  await finger.down(10, 300)
  await finger.move(200, 300)
  // On the way in the panel follows the whole distance: from 10 to 200 is 190 px.
  await expect.poll(right).toBe(190)
  await interrupt()
  await expectClosed()
  await end()
  expect(leftnav.isOpen()).toBe(false)
  // An inline style left over from the pull would hold the panel in place against its style sheet.
  expect(panel().style.cssText).toBe('')
})

test('a sheet over the page or the drawer keeps its touches', async () => {
  // At 800 px down the finger is on the sheet, and the same swipe higher up would open the drawer.
  await swipe(10, 200, 800)
  expect(leftnav.isOpen()).toBe(false)
  await open()
  await swipe(300, 100, 800)
  expect(leftnav.isOpen()).toBe(true)
})

test('while rows are put in order only a tap beside the drawer closes it, and the page below hears nothing', async () => {
  await open()
  leftnav.toggleEdit()
  await swipe(300, 100)
  expect(leftnav.isOpen()).toBe(true)

  // At 380 px the finger is to the right of the panel. The drawer closes while the finger is still
  // down, so the click that comes with lifting it could land on the page.
  await finger.down(380, 300)
  await expectClosed()
  await finger.up()
  expect(leftnav.isEditModeOn()).toBe(false)
  expect(onPageClick).not.toHaveBeenCalled()
})

// The service tells of a close even when the drawer is closed. If the drawer began to leave then,
// its background could catch the tap.
test('closing a closed drawer leaves the page in reach', async () => {
  leftnav.close()
  await page.getByRole('button', { name: 'Page' }).click()
  expect(onPageClick).toHaveBeenCalledOnce()
})

test('the keyboard stays in the open drawer; Escape closes it and leads back to the page', async () => {
  await userEvent.tab()
  const pageButton = document.activeElement
  expect(pageButton).toHaveTextContent('Page')

  await open()
  // Going backwards would lead to the page button, from where the focus is sent back to the panel.
  await userEvent.tab({ shift: true })
  await expect.poll(() => panel().contains(document.activeElement)).toBe(true)
  await userEvent.keyboard('{Escape}')
  // The closed drawer is hidden from screen readers, so its rows are no longer found by role.
  await expect.element(page.getByRole('button', { name: 'Today' })).not.toBeInTheDocument()
  expect(document.activeElement).toBe(pageButton)
  await userEvent.tab()
  expect(panel().contains(document.activeElement)).toBe(false)
})

test('the focus does not get into the closed drawer without a key either', async () => {
  await open()
  const row = page.getByRole('button', { name: 'Today' }).element() as HTMLElement
  leftnav.close()
  await expectClosed()
  // The script moves the focus without a key, so the drawer has to react to the focus itself.
  row.focus()
  expect(panel().contains(document.activeElement)).toBe(false)
})

test('while the drawer leaves, a second tap opens none of its rows, and nothing on the page', async () => {
  const askOpenPage = vi.spyOn(corvane.service('tabsManager'), 'askOpenPage')
  await open()
  // The row is measured before the close, while it stands still.
  const row = page.getByRole('button', { name: 'Today' }).element().getBoundingClientRect()
  // Slowed to ten seconds, the drawer is still leaving when both taps land, the first on a row and
  // the second beside the panel.
  panel().closest<HTMLElement>('.MobileLeftnav')?.style.setProperty('--motion-drawer', '10s')
  leftnav.close()
  for (const [x, y] of [
    [row.x, row.y],
    [380, 300],
  ] as const) {
    await finger.down(x + 5, y + 5)
    await finger.up()
  }
  expect(askOpenPage).not.toHaveBeenCalled()
  expect(onPageClick).not.toHaveBeenCalled()
})

test('a screen reader, which has no place to tap beside it, closes it by a button', async () => {
  await open()
  const close = page.getByRole('button', { name: 'Close' }).element() as HTMLElement
  // A bare click without any touch before it, so only the button's click handler can close the
  // drawer.
  close.click()
  await expectClosed()
})

/**
 * Layout effects run before those of `useEffect`, so this opens the drawer before it has handed
 * its elements to the service. The drawer's own effect then has to find out that it is meant to be
 * open.
 */
function ImpatientTap() {
  useLayoutEffect(() => corvane.service('mobileleftnav').open(), [])
  return null
}

test('asked for while it is still being drawn, it opens', async () => {
  // The drawer from `beforeEach` has to go first, because this test is about one that is being
  // mounted.
  await cleanup()
  await render(
    <>
      <MobileLeftnav />
      <ImpatientTap />
    </>,
  )
  await expectOpen()
})
