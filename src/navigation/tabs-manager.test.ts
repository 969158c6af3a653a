/*
 * Drives the tabs of a started app with fake services and compares what `listShownPages` gives:
 * the active tab's id, then the routes of its stack from the bottom up. Many tests hold back a
 * page's file or a service's answer, let other promises run with `settle`, and then release it, so
 * that the order of events is fixed. `pageRegistry` is shared by the tests and keeps fetched
 * pages, which is why each slow page has a name of its own.
 */
import { expect, test, vi } from 'vitest'
import { ProductWebOrigin as web } from '../model/stream/stream-id'
import { listShownPages, startApp } from './fake-app.testing'
import { pageRegistry } from './page-registry'

// In Node there is no document in which it could look.
vi.mock('../ui/kit/overlay/what-floats', () => ({ closeWhatFloats: () => false }))

const folder = { id: 'user/ada/category/news' }
/**
 * Encoded, because this route comes from `streamPageUrl` and `parseRoute` keeps the `uri` as it
 * was written. The first folder's route comes from `streamIdToUri` and has plain slashes.
 */
const allRoute = 'collection/content/user%2Fada%2Fcategory%2Fglobal.all'

/** Runs all that waits for a promise only, not for a page or a service. */
const settle = () => new Promise((resolve) => setTimeout(resolve))

/** A page whose file arrives, or does not, when the test says so. */
function addSlowPage(name: string) {
  // Both do nothing until the page is asked for. A test must let the fetch begin before it calls
  // either, or the outcome is lost.
  const file = { arrive: () => {}, fail: () => {} }
  // Each fetch puts in new functions, so after a failure `arrive` belongs to the second attempt.
  const load = () =>
    new Promise<() => null>((resolve, reject) => {
      file.arrive = () => resolve(() => null)
      // The message holds neither an address nor `.css`, so `loadAgain` simply calls this loader
      // again.
      file.fail = () => reject(new TypeError('Failed to fetch'))
    })
  pageRegistry.fill({ [`${name}Page.tsx`]: load })
  return file
}

test.each([
  [`${web}/i/discover`, 'discover'],
  [`${web}/i/searchScope`, 'search'],
  [`${web}/i/board/content/user%2Fada%2Ftag%2Fglobal.saved`, 'read-later'],
  [`${web}/i/my`, 'start'],
  ['discover', 'discover'],
  ['settings', 'selector'],
  ['tandro://entry/abc', 'selector'],
])('%s opens on the tab "%s"', async (route, tabId) => {
  pageRegistry.fill({ 'SearchScopePage.tsx': async () => () => null })
  const { tabsManager } = await startApp()
  expect(await tabsManager.askOpenPage(route)).toBe(true)
  // Just the tab matters here, but the stack must hold exactly one page.
  expect(listShownPages(tabsManager)).toEqual([tabId, expect.anything()])
})

test.each([
  ['my', [folder], ['start', 'my']],
  ['latest', [folder], ['start', allRoute]],
  ['label/global.must', [folder], ['selector', 'collection/content/user/ada/category/news']],
  ['label/global.must', [], ['start', allRoute]],
  ['label/global.must', new Error('no connection'), ['start', allRoute]],
])('the app starts with %s', async (startPage, folders, shown) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const askFolders = async () => {
    // Thrown in an async function, this becomes a rejected promise. The start must survive it and
    // fall back to the page of all streams, as it does for an empty list.
    if (folders instanceof Error) throw folders
    return folders
  }
  const { tabsManager } = await startApp({ startPage, askFolders })
  expect(listShownPages(tabsManager)).toEqual(shown)
})

test('where the first folder is the start page and has gone, the next one takes its place', async () => {
  const folders = [folder, { id: 'user/ada/category/tea' }]
  const { tabsManager } = await startApp({ startPage: 'label/global.must', askFolders: async () => folders })
  // Changes the very array that the fake service returns, so the next request finds "tea" in first
  // place.
  folders.shift()
  await tabsManager.askOpenDefaultStartPage()
  expect(listShownPages(tabsManager)).toEqual(['selector', 'collection/content/user/ada/category/tea'])
})

// The last column holds the arguments expected for `continueFlow`, or nothing where no sign-in may
// begin. `entry/feedback` contains "back" but names a known page with a key, so it opens; the same
// link with a `provider` counts as a return from signing in.
test.each([
  // Sign-in pages lead back here; a page may have the same letters in its key.
  ['tandro://back?provider=google&loginHint=a%40a.test', 'welcome', ['login', 'google', 'a@a.test']],
  [`${web}/i/welcome/back`, 'welcome', ['login', undefined, undefined]],
  [`${web}/i/entry/feedback`, 'entry/feedback', undefined],
  [`${web}/i/entry/feedback?provider=google`, 'welcome', ['login', 'google', undefined]],
  [`${web}/shortcuts/readlater`, 'welcome', undefined],
])('the link %s opens %s for nobody signed in', async (link, shown, signIn) => {
  const { tabsManager, auth } = await startApp({ isSignedIn: false })
  await tabsManager.askOpenStartPage(link)
  expect(listShownPages(tabsManager)).toEqual([shown === 'welcome' ? 'start' : 'selector', shown])
  expect(auth.continueFlow.mock.calls).toEqual(signIn ? [signIn] : [])
})

test('the welcome page that stands is not drawn again when it turns out that nobody is signed in', async () => {
  const { tabsManager, profile } = await startApp({ isSignedIn: false })
  const before = tabsManager.getState()
  profile.fire('onProfileChanged', undefined)
  await settle()
  // Compares identity: even an equal but new state would make the views draw again.
  expect(tabsManager.getState()).toBe(before)

  // Away from the welcome page, the same event must lead back to it.
  await tabsManager.askOpenPage('settings')
  profile.fire('onProfileChanged', undefined)
  await settle()
  expect(listShownPages(tabsManager)).toEqual(['start', 'welcome'])
})

test('a link for whoever is signed in opens their own stream', async () => {
  const { tabsManager } = await startApp()
  // The `-` stands for the user's id, which `readStartLink` fills in.
  await tabsManager.askOpenStartPage(`${web}/i/board/content/user/-/tag/b`)
  expect(listShownPages(tabsManager)).toEqual(['selector', 'board/content/user/ada/tag/b'])
  await tabsManager.askOpenStartPage(`${web}/shortcuts/readlater`)
  expect(listShownPages(tabsManager)[0]).toBe('read-later')
})

test('a page that is opened while another one closes waits for it, and back still works', async () => {
  const { tabsManager } = await startApp()
  const onClose = vi.fn()
  await tabsManager.askOpenNewPage('entry/a', { onClose })
  const stack = tabsManager._findTab('start')?.tabManager
  // No view runs here, so the test itself reports that the page has finished opening. Index 1 is
  // the page above the tab's own.
  stack?.updateState(1, 'open')

  await tabsManager.askBack()
  // Comes while `entry/a` is closing already, and must not take a second page off the stack.
  await tabsManager.askBack()
  // Not awaited yet: it cannot finish before the closing page is reported as closed below.
  const opening = tabsManager.askOpenNewPage('entry/b')
  await settle()
  expect(listShownPages(tabsManager)).toEqual(['start', 'my', 'entry/a'])
  // Takes `entry/a` off the stack, calls its `onClose` and releases whoever waits in `askClosed`.
  stack?.updateState(1, 'closed')
  await opening
  expect(onClose).toHaveBeenCalledOnce()
  expect(listShownPages(tabsManager)).toEqual(['start', 'my', 'entry/b'])

  await tabsManager.askBack({ skipAnimation: true })
  expect(listShownPages(tabsManager)).toEqual(['start', 'my'])
})

test('a page that was closing when somebody else came in keeps nobody waiting', async () => {
  const { tabsManager } = await startApp()
  await tabsManager.askOpenNewPage('entry/a')
  await tabsManager.askBack()
  const opening = tabsManager.askOpenNewPage('entry/b')
  await settle()
  // Nobody reports `entry/a` as closed in this test. Waiters are released in `removeTopPage`
  // alone, so `await opening` would hang if the page were dropped without it.
  tabsManager.load()
  await tabsManager.askOpenStartPage()
  await opening
  expect(listShownPages(tabsManager)).toEqual(['start', 'my'])
})

test('a page that a link has opened makes way for the start page, but not when it has been left already', async () => {
  const { tabsManager } = await startApp()
  await tabsManager.askOpenPage('tandro://settings')
  const { activeTabId = '', tabPages } = tabsManager.getState()
  const opened = tabPages[activeTabId]?.[0]?.pageManager
  // This page is at index 0 with nothing below it, so leaving opens the start page instead of
  // closing.
  await opened?.askLeave()
  expect(listShownPages(tabsManager)).toEqual(['start', 'my'])
  await tabsManager.askOpenPage('search')
  // The page is no longer current, so a late call must not pull the user away from the search.
  await opened?.askLeave()
  expect(listShownPages(tabsManager)).toEqual(['search', 'search'])
})

test('back goes from a page to the drawer and then out of the app', async () => {
  const exitApp = vi.fn(async () => {})
  globalThis.standIns = { App: { exitApp } }
  const { tabsManager, mobileleftnav } = await startApp()
  await tabsManager.askOpenNewPage('entry/a')
  // Without the animation the page is gone at once; otherwise the next call would meet it still
  // closing.
  await tabsManager.askBack({ skipAnimation: true })
  expect(mobileleftnav.open).not.toHaveBeenCalled()
  await tabsManager.askBack()
  expect(mobileleftnav.open).toHaveBeenCalledOnce()
  // The fake drawer does not remember that it was opened, so the test has to say so.
  mobileleftnav.isOpen.mockReturnValue(true)
  await tabsManager.askBack()
  expect(exitApp).toHaveBeenCalledOnce()
})

test('of several taps the last one wins, whatever arrives first', async () => {
  const { tabsManager } = await startApp()
  const first = addSlowPage('First')
  const second = addSlowPage('Second')

  const taps: Promise<void>[] = []
  for (const route of ['second', 'first', 'second']) {
    taps.push(tabsManager.askOpenNewPage(route))
    // Lets each tap get as far as fetching its page before the next one comes.
    await settle()
  }
  // The overtaken page arrives first and must not be shown. Its tap still has to resolve, or
  // `Promise.all` below would hang or fail.
  first.arrive()
  await settle()
  second.arrive()
  await Promise.all(taps)
  expect(listShownPages(tabsManager)).toEqual(['start', 'my', 'second'])
})

test('a page that arrives after its tab was left is dropped', async () => {
  const { tabsManager } = await startApp()
  const late = addSlowPage('Late')
  const pushed = tabsManager.askOpenNewPage('late')
  await tabsManager._onTabChange('discover')
  late.arrive()
  await pushed
  expect(listShownPages(tabsManager)).toEqual(['discover', 'discover'])

  const later = addSlowPage('Later')
  const opened = tabsManager.askOpenPage('later')
  await tabsManager._onTabChange('search')
  later.arrive()
  // `false` tells the caller that the page was not opened, here without any error.
  expect(await opened).toBe(false)
  expect(listShownPages(tabsManager)).toEqual(['search', 'search'])
})

test('a page that cannot be fetched leaves everything as it is, and opens at the next tap', async () => {
  const { tabsManager, toast } = await startApp()
  const lost = addSlowPage('Lost')
  const failing = tabsManager.askOpenPage('lost')
  await settle()
  lost.fail()
  expect(await failing).toBe(false)
  expect(toast.showError).toHaveBeenCalledOnce()
  expect(listShownPages(tabsManager)).toEqual(['start', 'my'])

  // `askPageByName` forgot the rejected promise, so this starts a new fetch. Had it been kept, the
  // page would fail at every later tap.
  const opening = tabsManager.askOpenPage('lost')
  await settle()
  lost.arrive()
  expect(await opening).toBe(true)

  expect(await tabsManager.askOpenPage('nowhere/1')).toBe(false)
  expect(toast.showError).toHaveBeenLastCalledWith(
    'Failed to load nowhere/1: Error: Page not found:NowherePage',
  )
  // Unlike `askOpenPage`, which shows a message and returns `false`, this one passes the error on
  // to its caller.
  await expect(tabsManager.askOpenNewPage('nowhere/1')).rejects.toThrow('Page not found:NowherePage')
  expect(listShownPages(tabsManager)).toEqual(['selector', 'lost'])
})

test('a tab is left with its pages; its own button brings the page to its top', async () => {
  const { tabsManager, reader, mobileleftnav } = await startApp()
  const onAnimateToTop = vi.fn()
  await tabsManager.askOpenNewPage('entry/a')
  tabsManager.getState().tabPages.start?.[1]?.pageManager.registerObserver({ onAnimateToTop })
  // A tap on the active tab's own button scrolls its top page up, and the next one, on `selector`,
  // opens the drawer. Neither changes the stack.
  await tabsManager._onTabChange('start')
  await tabsManager._onTabChange('selector')
  expect(onAnimateToTop).toHaveBeenCalledOnce()
  expect(mobileleftnav.open).toHaveBeenCalledOnce()
  expect(listShownPages(tabsManager)).toEqual(['start', 'my', 'entry/a'])

  // The next page must not fill a cache that is still to be emptied.
  let finish = () => {}
  // Keeps the tab change pending until `finish` is called; meanwhile the new tab is active with an
  // empty stack.
  reader.askCompact.mockReturnValue(new Promise((resolve) => (finish = resolve)))
  const changing = tabsManager._onTabChange('discover')
  await settle()
  expect(listShownPages(tabsManager)).toEqual(['discover'])
  finish()
  await changing
  expect(listShownPages(tabsManager)).toEqual(['discover', 'discover'])
  expect(tabsManager.getState().tabPages.start).toEqual([])
})

test('a tab that is changing takes no second tap, outlives a link that leads nowhere, and then shows what was shared', async () => {
  const { tabsManager, reader } = await startApp()
  let finish = () => {}
  reader.askCompact.mockReturnValue(new Promise((resolve) => (finish = resolve)))
  const changes = [tabsManager._onTabChange('discover')]
  await settle()
  // The second tap must not start another change, which is why `askCompact` is expected once.
  changes.push(tabsManager._onTabChange('discover'))
  const lost = tabsManager.askOpenPage('nowhere/1')
  // Asked for while the tab has no page yet, it has to wait and then lie above the tab's own page,
  // not below it.
  const shared = tabsManager.askOpenNewPage('entry/a')
  await settle()
  expect(reader.askCompact).toHaveBeenCalledOnce()

  finish()
  await Promise.all([...changes, lost, shared])
  expect(listShownPages(tabsManager)).toEqual(['discover', 'discover', 'entry/a'])
})

test('views see a new state exactly when something has changed', async () => {
  const { tabsManager } = await startApp()
  const callback = vi.fn()
  const unsubscribe = tabsManager.subscribe(callback)
  const before = tabsManager.getState()
  expect(tabsManager.getState()).toBe(before)
  const page = before.tabPages.start?.[0]
  await page?.pageManager.askReplaceLocation('entry/b', { props: { contextStream: 'x' } })
  expect(callback).toHaveBeenCalled()

  const replaced = tabsManager.getState().tabPages.start?.[0]
  expect(replaced).toMatchObject({ options: { props: { contextStream: 'x' } }, pageData: { state: 'open' } })
  // Without `keepsComponent` the page gets a new id, so its component is made anew.
  expect(replaced?.pageData.pageId).not.toBe(page?.pageData.pageId)
  // The state read earlier still says `my`: replacing a page makes a new record and leaves the old
  // one untouched.
  expect(page?.pageData.pageInfo.uri).toBe('my')
  unsubscribe()
})
