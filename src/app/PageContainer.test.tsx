import { useSyncExternalStore } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../ui/theme/theme.css'
import type { DisplayMode } from '../model/display-mode'
import { startApp } from '../navigation/fake-app.testing'
import { pageRegistry } from '../navigation/page-registry'
import { TabContainer } from './TabContainer'

function Tabs() {
  const tabsManager = corvane.service('tabsManager')
  const { tabPages } = useSyncExternalStore(tabsManager.subscribe, tabsManager.getState)
  return <TabContainer tabId="selector" isActive pages={tabPages.selector ?? []} />
}

async function openSettings(displayMode: DisplayMode = 'phone') {
  const { resize, tabsManager } = await startApp()
  resize.getDisplayMode = () => displayMode
  pageRegistry.fill({
    'SettingsPage.tsx': async () => () => <div style={{ height: 5000 }}>Settings</div>,
    'EntryPage.tsx': async () => () => 'Article',
  })
  await tabsManager.askOpenPage('settings')
  await render(<Tabs />)
  return tabsManager
}

test.each([
  ['phone', false],
  ['tablet', true],
] as const)('on a %s a tap beside a page for one task closes it: %s', async (displayMode, isClosed) => {
  const tabsManager = await openSettings(displayMode)
  await tabsManager.askOpenNewPage('entry/a', { helperPage: true })
  const states = () => tabsManager.getState().tabPages.selector?.map(({ pageData }) => pageData.state)
  await expect.poll(states).toEqual(['open', 'open'])
  document.querySelector<HTMLElement>('.PageBack')?.click()
  await expect.poll(states).toEqual(isClosed ? ['open'] : ['open', 'open'])
})

test('the keyboard scrolls a page that has just opened', async () => {
  await openSettings()
  await expect.element(page.getByText('Settings')).toBeVisible()
  await userEvent.keyboard('{PageDown}')
  await expect.poll(() => document.querySelector('.PageElement')?.scrollTop).toBeGreaterThan(0)
})
