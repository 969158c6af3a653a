// How long lists of articles keep a cheap phone busy, and what is left of them in its memory. Run by bench.mjs.
import { writeFileSync } from 'node:fs'
import { copyScreen, countStyled, putIn, relate, takeTurns, watchFrames } from './bench-turns.mjs'

const someRows = 500
const manyRows = 2000
/**
 * Swipes and taps in these benchmarks use fixed coordinates that have to lie within this viewport.
 */
const phone = { viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true }

/** Figures of the crowded world's folder with photographs: of its pace beside a plain page's, and of its weight. */
export async function measureLists(browser, address, { folder, session }) {
  const { context, devTools, page } = await openApp(browser, address, session)
  const throttle = (rate) => devTools.send('Emulation.setCPUThrottlingRate', { rate })
  try {
    // Has to be taken before the list opens, because the later figures are given as differences
    // from it.
    const before = await measureMemory(devTools)
    await openLongList(page, someRows)
    // The copy is written to `folder` and opened under `address`, so `address` has to serve that
    // folder.
    writeFileSync(`${folder}/static-list.html`, await copyScreen(page))
    const bare = await openStaticList(browser, `${address}static-list.html`)
    // Slows down the app's page alone; `openStaticList` has already done the same to the other
    // one.
    await throttle(4)
    // Both lists stand at their ends, so the finger moves down and the rows scroll back towards
    // the top, where no new ones need to be loaded.
    const scrolling = await takeTurns({
      app: () => watchFrames(page, () => swipe(page, devTools, { times: 4, isUp: false })),
      plain: () => watchFrames(bare.page, () => swipe(bare.page, bare.devTools, { times: 4, isUp: false })),
    })
    await bare.context.close()
    // The swipes have left the list somewhere above, and new rows join at its end.
    await page.evaluate(scrollToEnd)
    const joining = await takeTurns({
      app: () => watchFrames(page, () => pullIn(page, devTools, 20)),
      plain: async () => {
        await page.evaluate(waitForRest)
        return watchFrames(page, () => putIn(page, '.list-entries > .Swipeable', 20))
      },
    })
    // The rest counts elements and memory, not time, so loading 2,000 rows needn't be slowed down.
    await throttle(1)
    const styled = await countStyled(page, () => pullIn(page, devTools, 20))
    await loadRows(page, manyRows)
    const full = await measureMemory(devTools)
    // Left by a tap: the browser keeps the element that was touched last, and a row would keep its whole list.
    await page.locator('.MobileTabBar').getByRole('button', { name: 'Discover' }).tap()
    await page.waitForTimeout(2000)
    const after = await measureMemory(devTools)
    return {
      pace: {
        'longest frame while 500 rows scroll by': relate(scrolling, 3),
        'longest frame while 20 rows join them': relate(joining, 2),
      },
      weight: {
        'elements with new styles while 20 rows join': { app: styled, 'at most': 2000 },
        'MB of memory for 2,000 rows': { app: round(full.megabytes - before.megabytes) },
        'MB that are left when the tab is left': { app: round(after.megabytes - before.megabytes) },
        'elements that are left': { app: after.nodes - before.nodes, 'at most': 5000 },
      },
    }
  } finally {
    await context.close()
  }
}

/** The same rows without the app. */
async function openStaticList(browser, address) {
  const context = await browser.newContext(phone)
  const page = await context.newPage()
  const devTools = await context.newCDPSession(page)
  await page.goto(address)
  await page.evaluate(scrollToEnd)
  await page.waitForTimeout(2000)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  return { context, devTools, page }
}

/**
 * Opens the app at full speed and leaves throttling to the caller. The caller also has to close
 * the context.
 */
export async function openApp(browser, address, session) {
  const context = await browser.newContext(phone)
  const page = await context.newPage()
  const devTools = await context.newCDPSession(page)
  // `measureMemory` reads its metrics from this domain, which reports them once it is enabled.
  await devTools.send('Performance.enable')
  // An init script runs before the page's own scripts, so the session is already stored when the
  // app starts.
  await page.addInitScript((session) => localStorage.setItem('phone.session', session), session)
  await page.goto(address)
  await page.waitForFunction(() => Boolean(document.querySelector('.PageContainer')))
  // The other pages are fetched meanwhile.
  await page.waitForTimeout(3000)
  return { context, devTools, page }
}

export async function openLongList(page, count) {
  const route = 'collection/content/user/mira/category/photographs'
  // The function runs in the browser and can't see variables of this module, so the route is
  // handed over as an argument.
  await page.evaluate((route) => corvane.service('tabsManager').askOpenPage(route), route)
  await page.waitForTimeout(2000)
  await loadRows(page, count)
}

/** Without Playwright's locators: elements that they hold would stay in the measured memory. */
function countRows(page) {
  return page.evaluate(() => document.getElementsByClassName('MobileEntry').length)
}

async function loadRows(page, count) {
  // Goes on until the rows are there, so the folder has to hold at least `count` of them.
  while ((await countRows(page)) < count) {
    await page.evaluate(scrollToEnd)
    await page.waitForTimeout(50)
  }
}

/** As a thumb does it, again and again. */
async function swipe(page, devTools, { times, isUp }) {
  // Called without points for `touchEnd`, which has to send an empty list.
  const touch = (type, ...touchPoints) => devTools.send('Input.dispatchTouchEvent', { type, touchPoints })
  for (let time = 0; time < times; time++) {
    await touch('touchStart', { x: 200, y: isUp ? 700 : 200 })
    // Eleven moves of 50 pixels, from 200 to 700 or back, the first at the starting point itself.
    // The pauses spread them over time, as a real finger would.
    for (let way = 0; way <= 500; way += 50) {
      await touch('touchMove', { x: 200, y: isUp ? 700 - way : 200 + way })
      await page.waitForTimeout(10)
    }
    await touch('touchEnd')
  }
}

async function pullIn(page, devTools, count) {
  // Counted from what is there now: with 500 rows and a `count` of 20 it swipes until there are
  // 520. Rows that arrive together can make it more.
  const end = (await countRows(page)) + count
  while ((await countRows(page)) < end) await swipe(page, devTools, { times: 1, isUp: true })
}

/** A tap on a list that still glides only stops it. */
function waitForRest() {
  return new Promise((resolve) => {
    let timer
    const wait = () => {
      clearTimeout(timer)
      // Each scroll event starts the 500 ms anew, so the promise resolves after that long without
      // one.
      timer = setTimeout(() => {
        removeEventListener('scroll', wait, true)
        resolve()
      }, 500)
    }
    // Scroll events of an element don't bubble, so the window hears of the list's in the capture
    // phase alone. Removing the listener needs the same `true`.
    addEventListener('scroll', wait, true)
    // Starts the timer for a list that is already still and would send no event.
    wait()
  })
}

async function measureMemory(devTools) {
  // Otherwise the figures would include objects that nothing refers to any more, and change with
  // the time of the last collection.
  await devTools.send('HeapProfiler.collectGarbage')
  const { metrics } = await devTools.send('Performance.getMetrics')
  const read = (name) => metrics.find((metric) => metric.name === name).value
  return { megabytes: read('JSHeapUsedSize') / 1e6, nodes: read('Nodes') }
}

function scrollToEnd() {
  // Other tabs can stay in the document while hidden, so the list is looked up in the visible one.
  // The static copy keeps this markup, and the function works there too.
  const list = document.querySelector('.TabContainer:not([hidden]) [data-pageelement="yes"]')
  list.scrollTop = list.scrollHeight
}

/**
 * Keeps one decimal: 12.34 becomes 12.3.
 */
const round = (value) => Math.round(value * 10) / 10
