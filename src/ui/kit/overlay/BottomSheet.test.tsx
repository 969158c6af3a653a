/*
 * Renders the bottom sheet in a real browser, pulls it with an imitated finger or closes it
 * through its handle, and watches three things: its place, its running animations and the calls of
 * `onClose`. Each test starts from a sheet whose opening animation has ended, so a later animation
 * or shift comes from the test's own gesture. Closing takes time, so calls of `onClose` that
 * should come are polled for.
 */
import { createRef } from 'react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { cleanup, render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { finger } from '../../motion/finger.testing'
import { BottomSheet, type BottomSheetHandle } from './BottomSheet'

async function openSheet(props: Partial<Parameters<typeof BottomSheet>[0]> = {}, rows = 6) {
  const onClose = vi.fn()
  const ref = createRef<BottomSheetHandle>()
  await render(
    <BottomSheet aria-label="Options" onClose={onClose} ref={ref} {...props}>
      {Array.from({ length: rows }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: rows without a life of their own
        <div key={row} style={{ height: 48 }}>{`Row ${row}`}</div>
      ))}
    </BottomSheet>,
  )
  // The last dialog is taken because a test may open a second sheet while the first is still in
  // the page.
  const sheet = page.getByRole('dialog').last().element() as HTMLElement
  // A sheet that is still sliding in would give a wrong starting position and leave animations
  // that the tests would take for their own.
  await Promise.all(sheet.getAnimations().map(({ finished }) => finished))
  return { onClose, ref, sheet }
}

/**
 * Every offset counts from the starting height of 600, not from the previous one: `pull(100, 60)`
 * goes to 700, back to 660, and lets go there.
 */
async function pull(...ys: number[]) {
  await finger.down(100, 600)
  for (const y of ys) await finger.move(100, 600 + y)
  await finger.up()
}

// The limit lies between 43 and 44 px. Distance alone doesn't decide: 60 px closes when the finger
// was going down, but not when it came back up from 100.
test.each([
  ['60 px down', [60], true],
  ['44 px down', [44], true],
  ['43 px down', [43], false],
  ['down and a little up again', [100, 60], false],
  ['upwards', [-80], false],
])('a pull %s', async (_, ys, isClosed) => {
  const { onClose, sheet } = await openSheet()
  const top = sheet.getBoundingClientRect().top
  await pull(...ys)
  // A count of 0 satisfies the poll below at its first look, so this is what notices a sheet that
  // has begun to move after the finger let go.
  if (!isClosed) expect(sheet.getAnimations()).toEqual([])
  await expect.poll(() => onClose.mock.calls.length).toBe(isClosed ? 1 : 0)
  if (!isClosed) expect(sheet.getBoundingClientRect().top).toBe(top)
})

test.each([
  ['the phone takes the touch away', finger.cancel],
  ['a second finger joins', () => finger.addSecond(200, 650).then(finger.up)],
])('a pull ends without closing when %s', async (_, interrupt) => {
  const { onClose, sheet } = await openSheet()
  await finger.down(100, 600)
  await finger.move(100, 700)
  await interrupt()
  // The 100 px from before the interruption must be forgotten. This new pull of 10 px stays under
  // the limit by itself, and would close the sheet only if the old distance still counted.
  await pull(10)
  expect(sheet.getAnimations()).toEqual([])
  expect(onClose).not.toHaveBeenCalled()
})

test('however often it is told to, a sheet closes once, and not at all when its page is gone', async () => {
  const { onClose, ref } = await openSheet()
  ref.current?.close()
  ref.current?.close()
  expect(onClose).not.toHaveBeenCalled()
  await expect.poll(() => onClose.mock.calls.length).toBe(1)

  const interrupted = await openSheet()
  interrupted.ref.current?.close()
  await cleanup()
  // Leaves time for a late call; without the wait, the check below would pass before one could
  // come.
  await new Promise((resolve) => setTimeout(resolve, 250))
  expect(interrupted.onClose).not.toHaveBeenCalled()
  expect(onClose).toHaveBeenCalledTimes(1)
})

test('a long sheet fits the screen and scrolls; it is pulled only from its top', async () => {
  const { onClose, sheet } = await openSheet({}, 30)
  expect(sheet.getBoundingClientRect().top).toBeGreaterThanOrEqual(44)
  // A finger that comes down while the rows still roll only stops them.
  async function untilScrolled(scroll: () => unknown) {
    // Listens before the scrolling starts, so that its end can't be missed.
    const end = new Promise((resolve) => sheet.addEventListener('scrollend', resolve, { once: true }))
    await scroll()
    await end
  }
  await untilScrolled(() => sheet.scrollTo(0, 200))
  // With the rows scrolled to 200, the same 80 px that close the sheet further down only scroll
  // its content back.
  await untilScrolled(() => pull(80))
  expect(sheet.scrollTop).toBeLessThan(200)
  sheet.scrollTop = 0
  expect(sheet.getAnimations()).toEqual([])
  await pull(80)
  await expect.poll(() => onClose.mock.calls.length).toBe(1)
})

test.each([
  ['the card in the middle follows the finger', 780, 60],
  ['a sheet as wide as the screen stays', 390, 0],
])('on a tablet %s', async (_, width, distance) => {
  // A wider page is drawn smaller, and the finger moves on the drawing.
  const scale = 390 / width
  // At a width of 780 the scale is 390 / 780 = 0.5, so 30 px of the finger are 60 px of the page,
  // the distance expected of the card.
  await page.viewport(width, 844)
  onTestFinished(() => page.viewport(390, 844))
  const { sheet } = await openSheet({ displayMode: 'tablet' })
  const { left, top } = sheet.getBoundingClientRect()
  await finger.down(scale * 300, scale * (top + 50))
  await finger.move(scale * 300, scale * (top + 110))
  await expect.poll(() => sheet.getBoundingClientRect()).toMatchObject({ left, top: top + distance })
  // Far enough up again to stay.
  await finger.move(scale * 300, scale * (top + 70))
  await finger.up()
  await expect.poll(() => sheet.getBoundingClientRect()).toMatchObject({ left, top })
})
