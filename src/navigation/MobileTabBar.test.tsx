/*
 * Renders the tab bar in a browser and works it as a user would. One test taps each tab and reads
 * the ids that `onChange` got. The other holds a finger on the start tab until the drawer appears,
 * then picks a page there and checks that the choice is stored and opened without a change of tab.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../ui/theme/theme.css'
import { fakeServices } from '../core/base/fake-services.testing'
import { Resize } from '../core/device/resize'
import { finger } from '../ui/motion/finger.testing'
import { MobileTabBar } from './MobileTabBar'
import { TABS } from './tabs'

const onChange = vi.fn()
const setPreference = vi.fn()
const askOpenStartPage = vi.fn()

beforeEach(async () => {
  // The mocks live as long as the module, so taps from one test would otherwise count in the next.
  vi.clearAllMocks()
  globalThis.standIns = { Haptics: { impact: async () => {} } }
  fakeServices({
    preferences: { getPreference: () => 'my', setPreference },
    resize: new Resize(),
    tabsManager: { askOpenStartPage },
  })
  await render(
    <>
      <MobileTabBar tabs={TABS} activeTabId="start" onChange={onChange} />
      <div id="drawer-container" />
    </>,
  )
})

/**
 * A locator looks for its element at each use, so it can be made before anything is rendered.
 */
const startTab = page.getByRole('button', { name: 'Start' })

test('every tab reports its tap, the active one too', async () => {
  for (const { label } of TABS) await page.getByRole('button', { name: label }).click()
  expect(onChange.mock.calls).toEqual(TABS.map(({ id }) => [id]))
  await expect.element(startTab).toHaveAttribute('aria-current', 'page')
})

test('a deep press on the start tab changes the start page and goes there', async () => {
  const { x, y, width, height } = startTab.element().getBoundingClientRect()
  // The finger stays down until the drawer is visible, since a quick release would be a tap.
  await finger.down(x + width / 2, y + height / 2)
  const drawer = page.getByRole('dialog', { name: 'Start page' })
  await expect.element(drawer).toBeVisible()
  await finger.up()
  // A drawer takes no taps before it stands.
  await expect.poll(() => drawer.element().getAnimations()).toEqual([])
  ;(page.getByRole('radio', { name: 'All' }).element() as HTMLElement).click()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  expect(setPreference).toHaveBeenCalledWith('defaultStartPageURI', 'latest')
  expect(askOpenStartPage).toHaveBeenCalledOnce()
  // Neither the press nor the release that follows it may count as a tap on the tab.
  expect(onChange).not.toHaveBeenCalled()
})
