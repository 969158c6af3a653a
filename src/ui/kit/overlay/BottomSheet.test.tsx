import { createRef } from 'react'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { finger } from '../../motion/finger'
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
  const sheet = page.getByRole('dialog').element() as HTMLElement
  await Promise.all(sheet.getAnimations().map(({ finished }) => finished))
  return { onClose, ref, sheet }
}

async function pull(...ys: number[]) {
  await finger.down(100, 600)
  for (const y of ys) await finger.move(100, 600 + y)
  await finger.up()
}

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
  if (!isClosed) expect(sheet.getAnimations()).toEqual([])
  await expect.poll(() => onClose.mock.calls.length).toBe(isClosed ? 1 : 0)
  if (!isClosed) expect(sheet.getBoundingClientRect().top).toBe(top)
})

test('a long sheet fits the screen and scrolls; it is pulled only from its top', async () => {
  const { onClose, sheet } = await openSheet({}, 30)
  expect(sheet.getBoundingClientRect().top).toBeGreaterThanOrEqual(44)
  await pull(-300)
  await expect.poll(() => sheet.scrollTop).toBeGreaterThan(200)
  await pull(80)
  await expect.poll(() => sheet.scrollTop).toBeLessThan(250)
  sheet.scrollTop = 0
  expect(sheet.getAnimations()).toEqual([])
  await pull(80)
  await expect.poll(() => onClose.mock.calls.length).toBe(1)
})
