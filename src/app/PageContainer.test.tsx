/*
 * Checks in a real browser how stacked pages close, scroll by keyboard and hand back the focus.
 * `openSettings` starts a fake app, fills the page registry with stubs, opens the settings page
 * and only then draws the tab. The tests act through the services or the keyboard and poll for
 * results, since pages open and close asynchronously.
 */
import { type ReactNode, useState, useSyncExternalStore } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../ui/theme/theme.css'
import type { DisplayMode } from '../model/display-mode'
import { startApp } from '../navigation/fake-app.testing'
import { pageRegistry } from '../navigation/page-registry'
import { FocusTrapScope } from '../ui/kit/overlay/FocusTrapScope'
import { TabContainer } from './TabContainer'

function Tabs() {
  const tabsManager = corvane.service('tabsManager')
  const { tabPages } = useSyncExternalStore(tabsManager.subscribe, tabsManager.getState)
  return <TabContainer tabId="selector" isActive pages={tabPages.selector ?? []} />
}

/**
 * Taller than the test's viewport, so that there is something to scroll.
 */
const longPage = <div style={{ height: 5000 }}>Settings</div>
/**
 * The settings stub reads this each time it draws, so `openSettings` sets it before the page
 * opens.
 */
let content: ReactNode

async function openSettings(displayMode: DisplayMode = 'phone', shown: ReactNode = longPage) {
  content = shown
  const { resize, tabsManager } = await startApp()
  // `closePanel` asks for this mode at the moment of the tap, and closes the page on a tablet
  // only.
  resize.getDisplayMode = () => displayMode
  pageRegistry.fill({
    'SettingsPage.tsx': async () => () => content,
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
  // Both pages must have arrived first: a page that is still moving in has the state 'opening'.
  await expect.poll(states).toEqual(['open', 'open'])
  // Only a pushed page has this element, so the first match belongs to the entry page and not to
  // the settings.
  document.querySelector<HTMLElement>('.PageBack')?.click()
  await expect.poll(states).toEqual(isClosed ? ['open'] : ['open', 'open'])
})

test('the keyboard scrolls a page that has just opened', async () => {
  await openSettings()
  await expect.element(page.getByText('Settings')).toBeVisible()
  // No element is clicked or focused by the test beforehand; the page itself has to take the focus
  // for the key to scroll it.
  await userEvent.keyboard('{PageDown}')
  await expect.poll(() => document.querySelector('.PageElement')?.scrollTop).toBeGreaterThan(0)
})

/** A button with a menu, which closes only when the page that it has opened is there. */
function Menu() {
  const [isOpen, setIsOpen] = useState(false)
  const openPage = async () => {
    await corvane.service('tabsManager').askOpenNewPage('entry/a')
    // The delay keeps the menu in the document while the new page takes over the focus, and
    // removes it afterwards.
    setTimeout(() => setIsOpen(false), 100)
  }
  return (
    <>
      <button type="button" onClick={() => setIsOpen(true)}>
        Actions
      </button>
      {isOpen && (
        <FocusTrapScope>
          <div>
            <button type="button" onClick={openPage}>
              Save
            </button>
          </div>
        </FocusTrapScope>
      )}
    </>
  )
}

test('after a page that a menu has opened, the focus is where the menu was opened', async () => {
  const tabsManager = await openSettings('phone', <Menu />)
  await page.getByRole('button', { name: 'Actions' }).click()
  await expect.element(page.getByRole('button', { name: 'Save' })).toHaveFocus()
  // Enter presses Save, which has the focus within the menu, so the page is opened from a button
  // that soon disappears.
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('Article')).toBeVisible()
  // Going back before Save is gone would miss the case: the focus has to land on Actions because
  // its last holder no longer exists.
  await expect.element(page.getByRole('button', { name: 'Save' })).not.toBeInTheDocument()
  await tabsManager.askBack()
  await expect.element(page.getByRole('button', { name: 'Actions' })).toHaveFocus()
})
