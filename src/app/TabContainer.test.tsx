/*
 * Checks that a page which gets covered and uncovered isn't rendered a second time. `Tabs` passes
 * the selector stack from the tabsManager store to TabContainer, so each step of the test goes
 * through the manager and reaches the view by its subscription.
 */
import { useSyncExternalStore } from 'react'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { startApp } from '../navigation/fake-app.testing'
import { pageRegistry } from '../navigation/page-registry'
import { TabContainer } from './TabContainer'

/**
 * The spy is the page component itself, so its calls count renders.
 */
const drawSettings = vi.fn(() => 'Settings')

function Tabs() {
  const tabsManager = corvane.service('tabsManager')
  const { tabPages } = useSyncExternalStore(tabsManager.subscribe, tabsManager.getState)
  return <TabContainer tabId="selector" isActive pages={tabPages.selector ?? []} />
}

test('a page is not drawn again when another one comes over it and goes', async () => {
  const { tabsManager } = await startApp()
  pageRegistry.fill({ 'SettingsPage.tsx': async () => drawSettings })
  await tabsManager.askOpenPage('settings')
  await render(<Tabs />)
  const states = () => tabsManager.getState().tabPages.selector?.map(({ pageData }) => pageData.state)
  await expect.poll(() => drawSettings.mock.calls.length).toBeGreaterThan(0)
  // Forgets the renders of the opening; from here a single one fails the test.
  drawSettings.mockClear()

  await tabsManager.askOpenNewPage('entry/a')
  await expect.poll(states).toEqual(['open', 'open'])
  await tabsManager.askBack()
  await expect.poll(states).toEqual(['open'])
  expect(drawSettings).not.toHaveBeenCalled()
})
