/*
 * Exercises the stack of pages within a tab: how pages are pushed, covered, swiped away and taken
 * off by the back key, in different animations and screen sizes. `push` starts a page without
 * waiting for its transition, and `expectShown` then polls the tab manager until the stack has the
 * expected routes and states. Tests that are about haste act between those two. The remaining ones
 * look at toasts, drawing errors and reduced motion on top of the same stack.
 */
import { readdirSync } from 'node:fs'
import { expect, type Page } from '@playwright/test'
import type { PageOptions } from '../src/navigation/page-manager'
import { test } from './app'

const tablet = { width: 820, height: 1180 }
const container = '#start--PageContainer-1'
/**
 * Pages are numbered from 0 within their tab, so this is the first one on top of the root page.
 */
const page1 = '#start--PageElement-1'

/** As a tapped row does it. Ends as soon as the page begins to come in. */
async function push(page: Page, route = 'entry/a', options?: PageOptions) {
  const open = ([route, options]: readonly [string, PageOptions?]) => {
    // `void` keeps the promise from `evaluate`, which would otherwise wait for it and leave no
    // moment in which the page is still coming in.
    void corvane.service('tabsManager').askOpenNewPage(route, options)
  }
  await page.evaluate(open, [route, options] as const)
  await page.waitForFunction((route) => {
    // Until a tab is active the id falls back to an empty string, which finds no pages, so the
    // wait goes on instead of throwing.
    const { activeTabId = '', tabPages } = corvane.service('tabsManager').getState()
    return tabPages[activeTabId]?.at(-1)?.pageData.pageInfo.uri === route
  }, route)
}

const pressBack = (page: Page) => page.evaluate(() => phone.pressBack())

/** The tab, and what it shows, the top page last. Fails while the app starts. */
function listShown(page: Page) {
  return page.evaluate(() => {
    const { activeTabId = '', tabPages } = corvane.service('tabsManager').getState()
    const shown = tabPages[activeTabId] ?? []
    return [activeTabId, ...shown.map(({ pageData }) => `${pageData.pageInfo.uri} ${pageData.state}`)]
  })
}

/**
 * Errors during the start count as an empty stack, so polling continues until the app can answer.
 */
const expectShown = (page: Page, ...shown: string[]) =>
  expect.poll(() => listShown(page).catch(() => [])).toEqual(shown)

test('back leads from a page to the drawer and out of the app; a link starts it anew', async ({
  app,
  page,
}) => {
  await app.start('admin')
  await expectShown(page, 'start', 'my open')
  const more = app.tab('More')
  // The tab gets the focus first, so that the test can see it return there when the page goes.
  await more.focus()
  await push(page)
  await expectShown(page, 'start', 'my open', 'entry/a open')
  await expect(page.locator(page1)).toBeFocused()
  // Nor does the keyboard lead to what the page covers.
  for (const _ of ['round', 'and round']) {
    await page.keyboard.press('Tab')
    await expect(page.locator('.MobileTabBar :focus')).toHaveCount(0)
  }
  await pressBack(page)
  await expectShown(page, 'start', 'my open')
  await expect(more).toBeFocused()

  const drawer = page.locator('.MobileLeftnavList')
  await expect(drawer).not.toBeInViewport()
  // With just the root page left, back opens the drawer; the next press leaves the app.
  await pressBack(page)
  await expect(drawer).toBeInViewport()
  await pressBack(page)
  expect(await page.evaluate(() => phone.asked.exits)).toBe(1)

  await page.evaluate(() => phone.openLink('https://www.tandro.example/i/discover'))
  await expectShown(page, 'discover', 'discover open')
})

test('any app may open any page by a bare link', async ({ app, page }) => {
  await app.start('admin')
  await expectShown(page, 'start', 'my open')
  const files = readdirSync(`${import.meta.dirname}/../src/pages`)
  for (const file of files) {
    // The route comes from the file name: `DiscoverPage.tsx` loses its last 8 characters and its
    // capital, and gives `discover`. A new page is thus covered at once, provided its file name
    // has that ending.
    const type = file.charAt(0).toLowerCase() + file.slice(1, -'Page.tsx'.length)
    await page.evaluate((link) => corvane.service('tabsManager').askOpenPage(link), `tandro://${type}`)
    // What fails while it is drawn takes everything with it.
    await expect(page.locator('.TabsContainer'), type).toContainText(/\w/)
  }
})

test('a text shared by another app opens the page for saving its address, whatever was open', async ({
  app,
  page,
}) => {
  await app.start('admin')
  await app.tab('More').tap()
  await page.getByRole('button', { name: 'Choose Theme' }).tap()
  await expect(page.getByRole('dialog')).toBeVisible()
  await page.evaluate(() => phone.shareText('Worth a read: https://news.example/a?b=c#d'))
  // The address is encoded as a whole, or its own question mark and hash would be read as parts of
  // the route. The words around it must be gone.
  const route = `saveEntry?fromUrl=true&url=${encodeURIComponent('https://news.example/a?b=c#d')}`
  await expectShown(page, 'start', 'my open', `${route} open`)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('a finger from the left edge takes a page away', async ({ app, page }) => {
  await app.start('admin')
  await expectShown(page, 'start', 'my open')
  await push(page)
  await expectShown(page, 'start', 'my open', 'entry/a open')
  // A move of 30 pixels is too short: the page has to settle back without a transform. The 195
  // pixels of the next swipe take it away.
  await app.swipe(400, 5, 35)
  await expect(page.locator(page1)).toHaveCSS('transform', 'none')
  await app.swipe(400, 5, 200)
  await expectShown(page, 'start', 'my open')
})

const ways = [
  { animation: 'fade' },
  { animation: 'slide' },
  { animation: 'expand' },
  { animation: 'fade', helperPage: true },
] as const

// `undefined` keeps the configured screen, which stands for the phone.
for (const viewport of [undefined, tablet]) {
  test(`pages come and go in every way on a ${viewport ? 'tablet' : 'phone'}`, async ({ app, page }) => {
    if (viewport) await page.setViewportSize(viewport)
    await app.start('admin')
    await expectShown(page, 'start', 'my open')
    const { width, height } = page.viewportSize() ?? tablet
    await page.evaluate(() => {
      // The row lies on the root page, outside the container of the pushed page, so the check for
      // leftovers below can tell a copy from the row itself.
      const row = '<article class="OpenAnimationOverview" data-key="a" style="height: 80px">A row</article>'
      document.getElementById('start--PageElement-0')?.insertAdjacentHTML('beforeend', row)
    })

    for (const { animation, ...options } of ways) {
      await page.evaluate(
        (animation) => corvane.service('preferences').setPreference('articleAnimation.mobile', animation),
        animation,
      )
      await push(page, 'entry/a', options)
      await expectShown(page, 'start', 'my open', 'entry/a open')
      // A helper page is a panel only on the tablet. There it is 400 wide at the right edge, so it
      // starts at 820 - 400 = 420; on the phone it fills the screen like the other pages.
      const isPanel = viewport && 'helperPage' in options
      expect(await page.locator(page1).boundingBox()).toEqual({
        x: isPanel ? width - 400 : 0,
        y: 0,
        width: isPanel ? 400 : width,
        height,
      })
      // Nothing of the transition is left: no copy of the row, no style.
      await expect(page.locator(`${container} > [style], ${container} .OpenAnimationOverview`)).toHaveCount(0)
      // The stack is back at the root page before the next animation, so each round starts from
      // the same state.
      await pressBack(page)
      await expectShown(page, 'start', 'my open')
    }
  })
}

test('impatient hands: a double tap, back before a page has come, a tablet turned meanwhile', async ({
  app,
  page,
}) => {
  await page.setViewportSize(tablet)
  await app.start('admin')
  await expectShown(page, 'start', 'my open')
  await page.evaluate(() => {
    const row = document.createElement('button')
    row.style.cssText = 'position: absolute; inset: 200px 0'
    row.onclick = () => corvane.service('tabsManager').askOpenNewPage('entry/a', { helperPage: true })
    document.getElementById('start--PageElement-0')?.append(row)
  })
  // The second tap comes while the first page is still on its way, and must not put another copy
  // on the stack.
  for (const _ of ['once', 'twice']) await page.touchscreen.tap(100, 600)
  await expectShown(page, 'start', 'my open', 'entry/a open')

  await pressBack(page)
  // This page is pushed while the previous one may still be leaving, and back is pressed as soon
  // as it begins to come in.
  await push(page, 'entry/b')
  await pressBack(page)
  await expectShown(page, 'start', 'my open')

  await push(page, 'entry/c', { helperPage: true })
  // Width and height change places during the transition, so the panel must end at 1180 - 400 =
  // 780 and be 820 high, not where it was heading.
  await page.setViewportSize({ width: tablet.height, height: tablet.width })
  await expectShown(page, 'start', 'my open', 'entry/c open')
  const panel = { x: tablet.height - 400, y: 0, width: 400, height: tablet.width }
  expect(await page.locator(page1).boundingBox()).toEqual(panel)
})

test('a toast stands above the tab bar, and at the foot where something covers that; the next one takes its place', async ({
  app,
  page,
}) => {
  await app.start('admin')
  await expectShown(page, 'start', 'my open')
  const toast = page.locator('.MobileToastContainer')
  // An endless duration keeps the toast from leaving by itself while its position is polled.
  const show = (text: string) =>
    page.evaluate((text) => corvane.service('toast').showMessage(text, { duration: Infinity }), text)
  const askFoot = async () => {
    const { y = 0, height = 0 } = (await toast.boundingBox()) ?? {}
    return y + height
  }

  await show('First')
  const { y: tabBarTop } = (await page.locator('.MobileTabBarContainer').boundingBox()) ?? {}
  // The toast's lower edge must meet the upper edge of the tab bar; polling allows for its
  // movement.
  await expect.poll(askFoot).toBe(tabBarTop)
  await app.tab('More').tap()
  await expect.poll(askFoot).toBe(page.viewportSize()?.height)
  // The drawer is closed first, so that from here on it is the page that covers the tab bar.
  await page.evaluate(() => corvane.service('mobileleftnav').close())
  await push(page)
  await show('Second')
  // The first toast would still be there by its duration, so this text alone shows that it was
  // replaced.
  await expect(toast).toHaveText('Second')
  await expect.poll(askFoot).toBe(page.viewportSize()?.height)
  await page.evaluate(() => corvane.service('toast').hide())
  await expect(toast).toHaveCount(0)
})

test('what fails while it is drawn ends in words, with the splash screen gone', async ({ app, page }) => {
  await page.addInitScript(() => {
    let container: typeof corvane
    // The script runs before those of the page, so the accessor is in place when the app assigns
    // `corvane`. The setter can then wrap `service` before it is used.
    Object.defineProperty(globalThis, 'corvane', {
      get: () => container,
      set(made: typeof corvane) {
        container = made
        const { service } = container
        container.service = (name) => {
          // Only the root view asks for it.
          if (name === 'newfeatures') throw new Error('A torn page')
          // Other names go to the real method with the container as `this`, so that the rest of
          // the app works as usual.
          return service.call(container, name) as ReturnType<typeof service<typeof name>>
        }
      },
    })
  })
  await app.start('admin')
  await expect(page.getByRole('heading', { name: 'Something went wrong' })).toBeVisible()
  await expect(page.getByText('A torn page')).toBeVisible()
  await expect(page.locator('#splash-screen')).toHaveCount(0)
})

test('with reduced motion pages are there at once', async ({ app, page }) => {
  // The setting is made before the start, so the app finds it from its first page on.
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await app.start('admin')
  await expectShown(page, 'start', 'my open')
  await push(page)
  const longest = await page.evaluate(() => {
    const pages = document.querySelector('#start')?.getAnimations({ subtree: true }) ?? []
    const timings = pages.flatMap(({ effect }) => effect?.getTiming() ?? [])
    // An endless animation is that of a spinner.
    const moves = timings.filter(({ iterations }) => iterations !== Number.POSITIVE_INFINITY)
    // The 0 covers the case without animations, where `Math.max` would give minus infinity. A
    // duration of `auto` becomes NaN and fails the comparison below.
    return Math.max(0, ...moves.map(({ duration }) => Number(duration)))
  })
  // The unit is milliseconds, so a transition may exist in name but cannot be seen.
  expect(longest).toBeLessThanOrEqual(1)
  await expectShown(page, 'start', 'my open', 'entry/a open')
})
