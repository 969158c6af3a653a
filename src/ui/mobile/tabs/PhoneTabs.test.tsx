/*
 * Tests the phone's tabs in both layouts, and the sizes that the carousel beneath them works out.
 * The resize service is faked to report a phone, without which `PhoneTabs` would draw the other
 * tab list. The mocks for haptics and for changes are shared by the whole file.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { MobileCarousel } from './MobileCarousel'
import { PhoneTabs } from './PhoneTabs'

function onPhone(availableWidth = 390) {
  fakeServices({ resize: { getDisplayMode: () => 'phone', getAvailableWidth: () => availableWidth } })
}

const impact = vi.fn(async () => {})
globalThis.standIns = { Haptics: { impact } }
const onChange = vi.fn()

/**
 * Keeps the active tab as a page would, since `PhoneTabs` holds no state of its own.
 */
function Tabs({ names }: { names: string[] }) {
  const [active, setActive] = useState('Me')
  return (
    <PhoneTabs
      active={active}
      items={names.map((name) => ({ id: name, label: name }))}
      onChange={(id) => {
        onChange(id)
        setActive(id)
      }}
    />
  )
}

// Three tabs still share the width; the fourth brings the carousel.
test.each([
  ['a strip', ['Team', 'Me', 'Explore']],
  ['a row that scrolls', ['Team', 'Me', 'Explore', 'Boards']],
])('%s: every tap is felt, another tab is chosen by tap or key', async (_, names) => {
  onPhone()
  // The second case would otherwise count the calls of the first.
  vi.clearAllMocks()
  await render(<Tabs names={names} />)

  // "Me" is active already: the tap is felt but reports no change.
  await page.getByRole('tab', { name: 'Me' }).click()
  await page.getByRole('tab', { name: 'Team' }).click()
  // The arrows move the focus from "Team" over "Me" to "Explore" without choosing; Enter then
  // clicks, which is the third impact.
  await userEvent.keyboard('{ArrowRight}{ArrowRight}{Enter}')
  expect(onChange.mock.calls).toEqual([['Team'], ['Explore']])
  expect(impact).toHaveBeenCalledTimes(3)
  await expect.element(page.getByRole('tab', { selected: true })).toHaveTextContent('Explore')
})

test('a tab that opens beyond the edge comes into view', async () => {
  onPhone()
  const items = ['Websites', 'Twitter', 'Reddit', 'Newsletters'].map((name) => ({ id: name, label: name }))
  const strip = (active: string) => (
    <div style={{ width: 240 }}>
      <PhoneTabs active={active} items={items} onChange={onChange} />
    </div>
  )
  // Opens with the last tab active, so the strip must scroll right at once, and then back left for
  // the first.
  const { rerender } = await render(strip('Newsletters'))
  await expect.element(page.getByRole('tab', { selected: true })).toBeInViewport({ ratio: 1 })
  await rerender(strip('Websites'))
  await expect.element(page.getByRole('tab', { selected: true })).toBeInViewport({ ratio: 1 })
})

// Two cards on a 400 px screen get (400 - 16) / 2 = 192 px each, and the row is 2 * 192 + 16 =
// 400. With a fixed 150 px it is 2 * 150 + 16 = 316.
test.each([
  [{ displayItems: 2 }, [192, 192], 400],
  [{ cardWidth: 150 }, [150, 150], 316],
])('cards of a carousel with %o', async (props, widths, rowWidth) => {
  onPhone(400)
  const screen = await render(
    <MobileCarousel {...props}>
      <i>Cities</i>
      <i>Oceans</i>
    </MobileCarousel>,
  )
  const row = screen.container.querySelector('.MobileCarousel__content')
  expect(row?.getBoundingClientRect().width).toBe(rowWidth)
  expect([...(row?.children ?? [])].map((slot) => slot.getBoundingClientRect().width)).toEqual(widths)
})
