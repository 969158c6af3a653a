/*
 * Raises events on the simulated phone and checks which calls reach the mocked services.
 * registerShellListeners connects the two, and hideSplashScreen settles the promise on which page
 * links and shared texts wait. That promise settles once per module load, so the test that expects
 * a link to wait has to run before the others.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { fakeServices } from '../base/fake-services.testing'
import { getCachedNativeSession } from '../base/native-session'
import { registerShellListeners } from './listeners'
import { hideSplashScreen } from './shell'

const integrations = { markAsConnected: vi.fn() }
const preferences = { askCatchUp: vi.fn(async () => {}) }
const reader = { askRefreshUnreadCountsIfOnline: vi.fn(async () => {}) }
const tabsManager = {
  askOpenNewPage: vi.fn(),
  askOpenStartPage: vi.fn(),
  broadcastAppStateChange: vi.fn(),
  uncoverPage: vi.fn(),
}
const toast = { showError: vi.fn() }
const askFlush = vi.fn()
/**
 * Read anew on each getUserId call, so a test logs out by assigning it. beforeEach does not set it
 * back: a later test that needs a user must do so.
 */
let userId: string | undefined = 'ada'

beforeEach(() => {
  vi.clearAllMocks()
  fakeServices(
    { integrations, preferences, reader, tabsManager, toast },
    { askFlush, getUserId: () => userId },
  )
})

async function startApp() {
  await registerShellListeners()
  await hideSplashScreen()
}

test('the link that started the app is opened once, after the start page', async () => {
  phone.openLink('tandro://entry/1')
  await registerShellListeners()
  // Starting over must leave one listener per event and not deliver the link again, or the list
  // below would hold two entries.
  await registerShellListeners()
  expect(tabsManager.askOpenStartPage).not.toHaveBeenCalled()
  await hideSplashScreen()
  expect(tabsManager.askOpenStartPage.mock.calls).toEqual([['tandro://entry/1']])
})

test('links into the app tell of a connected service or open a page', async () => {
  await startApp()
  phone.openLink('tandro://oauth/greyNoise')
  // Matched by prefix, so the query after the id does not matter. The handler gets here before its
  // first await, hence no waiting below.
  phone.openLink('tandro://oauth/evernote?state=1')
  expect(integrations.markAsConnected.mock.calls).toEqual([['greyNoise'], ['evernote']])

  const pages = [
    'tandro://oauth?code=1&state=2',
    'tandro://oauth/elsewhere',
    'https://www.tandro.example/i/discover',
  ]
  for (const url of pages) phone.openLink(url)
  await vi.waitFor(() => expect(tabsManager.askOpenStartPage.mock.calls.flat()).toEqual(pages))
  // Whatever covers the page has to be closed each time.
  expect(tabsManager.uncoverPage).toHaveBeenCalledTimes(pages.length)
})

test('a shared text opens the page that saves it, with the address in it', async () => {
  await startApp()
  // The address has a query and a fragment of its own, which must arrive encoded to stay inside
  // the url parameter.
  phone.shareText('Read this: https://news.test/a?b=1#c now')
  phone.shareText('no address here')
  await vi.waitFor(() =>
    expect(tabsManager.askOpenNewPage.mock.calls).toEqual([
      ['saveEntry?fromUrl=true&url=https%3A%2F%2Fnews.test%2Fa%3Fb%3D1%23c'],
      ['saveEntry?fromUrl=true'],
    ]),
  )

  userId = undefined
  phone.shareText('https://news.test/')
  await vi.waitFor(() => expect(toast.showError).toHaveBeenCalledWith('Please log in'))
  // Still the two pages from above: without a user the handler stops before it opens one.
  expect(tabsManager.askOpenNewPage).toHaveBeenCalledTimes(2)
})

test('saves what waits when the app leaves, and asks what other devices have done when it comes back', async () => {
  await startApp()
  phone.leaveApp()
  expect(askFlush).toHaveBeenCalledOnce()
  expect(tabsManager.broadcastAppStateChange).toHaveBeenLastCalledWith(false)
  expect(reader.askRefreshUnreadCountsIfOnline).not.toHaveBeenCalled()
  phone.returnToApp()
  await vi.waitFor(() => expect(tabsManager.broadcastAppStateChange).toHaveBeenLastCalledWith(true))
  expect(reader.askRefreshUnreadCountsIfOnline).toHaveBeenCalledTimes(1)
  expect(preferences.askCatchUp).toHaveBeenCalledOnce()
})

test('who comes back without a connection has the newer settings as soon as there is one', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  await startApp()
  preferences.askCatchUp.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  phone.leaveApp()
  phone.returnToApp()
  // The warning and the wait for "online" happen in one synchronous step, so once the warning is
  // seen the listener is there.
  await vi.waitFor(() => expect(warn).toHaveBeenCalled())
  dispatchEvent(new Event('online'))
  dispatchEvent(new Event('online'))
  // One call on return and one for the first "online"; the second event finds no listener, as it
  // was added for one use.
  expect(preferences.askCatchUp).toHaveBeenCalledTimes(2)
})

test('a phone that lacks a plug-in has the events of the others', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { standIns } = globalThis
  vi.stubGlobal('standIns', { ...standIns, Theme: { removeAllListeners: () => Promise.reject(new Error()) } })
  await startApp()
  phone.leaveApp()
  // Requests are settled one by one, so a rejected one is logged and the other listeners stay.
  expect(askFlush).toHaveBeenCalledOnce()
})

test('a session that another window has stored is the next one here', async () => {
  await startApp()
  localStorage.setItem('phone.session', '{"tandroId":"tomas"}')
  // Browsers send this event only to other windows, so the write above does not raise it here.
  dispatchEvent(new StorageEvent('storage', { key: 'phone.session' }))
  expect(getCachedNativeSession()).toBe('{"tandroId":"tomas"}')
})
