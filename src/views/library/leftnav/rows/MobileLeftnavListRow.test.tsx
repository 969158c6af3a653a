/*
 * Checks in a real browser how a row answers taps, deep presses, edit mode and broken pictures.
 * Each test starts its own cloud and replaces the opening of pages with a spy, so a tap is judged
 * by the route it asks for. The gesture tests share one folder row, drawn by `showFolder`, and
 * touch it by screen coordinates.
 */
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../../../local/cloud/start-in-browser.testing'
import '../../../../ui/theme/theme.css'
import { Forward } from '../../../../ui/icons'
import { finger } from '../../../../ui/motion/finger.testing'
import { MobileLeftnavListRow } from './MobileLeftnavListRow'

const onIconClick = vi.fn()
const onMoreClick = vi.fn()
let cloud: Awaited<ReturnType<typeof startInBrowser>>
let askOpenPage: MockInstance

beforeEach(async () => {
  cloud = await startInBrowser('loner')
  askOpenPage = vi.spyOn(corvane.service('tabsManager'), 'askOpenPage').mockResolvedValue(true)
})

// The two click mocks live as long as the file. Without clearing, calls from one test would count
// in the next and break the checks for exactly one call.
afterEach(() => {
  cloud.stop()
  vi.clearAllMocks()
})

async function showFolder() {
  // A capped count of 12 is what the row shows as "12+". The spy must be in place before the row
  // is rendered and reads it.
  vi.spyOn(corvane.service('reader'), 'getStreamUnreadCountInfo').mockReturnValue({ capped: true, count: 12 })
  // Pinned to the top left of the screen, so that the fixed coordinates of the taps land on the
  // row.
  await render(
    <div style={{ position: 'fixed', inset: '0 0 auto' }}>
      <MobileLeftnavListRow
        isEditable
        iconComponent={Forward}
        iconLabel="Expand"
        linkUri="collection/content/cities"
        streamId="user/ada/category/Cities"
        onIconClick={onIconClick}
        onMoreClick={onMoreClick}
      >
        Cities
      </MobileLeftnavListRow>
    </div>,
  )
}

async function tap(x: number) {
  await finger.down(x, 22)
  await finger.up()
}

test('a tap opens the row, from the very edge of the screen; its icon has a tap of its own', async () => {
  await showFolder()
  // 27 pixels from the left lies on the icon, while 2 pixels, further down, lies at the very edge.
  await tap(27)
  await expect.poll(() => onIconClick.mock.calls.length).toBe(1)
  expect(askOpenPage).not.toHaveBeenCalled()
  await tap(2)
  await expect.poll(() => askOpenPage.mock.calls).toEqual([['collection/content/cities']])
  expect(onIconClick).toHaveBeenCalledOnce()
})

test('a deep press opens the menu instead of the row', async () => {
  await showFolder()
  // The finger stays down until the menu has been asked for; only then is it lifted.
  await finger.down(100, 22)
  await expect.poll(() => onMoreClick.mock.calls.length).toBe(1)
  await finger.up()
  // An ordinary tap afterwards must bring the total to exactly 1. Had lifting the finger opened
  // the row too, there would be 2 calls.
  await tap(100)
  await expect.poll(() => askOpenPage.mock.calls.length).toBe(1)
})

test('while rows are put in order this one offers its menu, and neither opens nor counts', async () => {
  await showFolder()
  await expect.element(page.getByText('12+')).toBeVisible()
  corvane.service('mobileleftnav').toggleEdit()
  await expect.element(page.getByText('12+')).not.toBeInTheDocument()
  await page.getByText('Cities').click()
  expect(askOpenPage).not.toHaveBeenCalled()
  await page.getByRole('button', { name: 'More' }).click()
  expect(onMoreClick).toHaveBeenCalledOnce()
})

test('a broken picture gives way to the other one, and both to the sign of any source', async () => {
  const other = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg"/>'
  const screen = await render(
    <MobileLeftnavListRow faviconUrl="data:image/png,broken" fallbackIconUrl={other}>
      Tidewright
    </MobileLeftnavListRow>,
  )
  await expect.poll(() => document.querySelector('img')?.src).toBe(other)

  // The row keeps its failure count of 1 across the rerender, so it goes straight to the second
  // address. When that fails as well the count is 2, equal to the number of addresses, and the
  // sign appears.
  const broken = { faviconUrl: 'data:image/png,one', fallbackIconUrl: 'data:image/png,two' }
  await screen.rerender(<MobileLeftnavListRow {...broken}>Tidewright</MobileLeftnavListRow>)
  await expect.poll(() => document.querySelector('.MobileLeftnavListRow__icon > svg')).toBeTruthy()
})
