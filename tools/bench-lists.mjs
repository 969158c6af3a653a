// How long lists of articles keep a cheap phone busy, and what is left of them in its memory. Run by bench.mjs.
import { writeFileSync } from 'node:fs'
import { findMedian } from './median.mjs'

const someRows = 500
const manyRows = 2000
const phone = { viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true }

/** Figures of the crowded world's folder with photographs, for a table. */
export async function measureLists(browser, address, { folder, session }) {
  const { context, devTools, page } = await openApp(browser, address, session)
  const throttle = (rate) => devTools.send('Emulation.setCPUThrottlingRate', { rate })
  try {
    const before = await measureMemory(devTools)
    await open(page, 'collection/content/user/mira/category/photographs')
    await loadRows(page, someRows)
    writeFileSync(`${folder}/static-list.html`, await page.evaluate(describeScreen))
    const bare = await measureStaticList(browser, `${address}static-list.html`)
    await throttle(4)
    const back = await watchPasses(page, 5, () => swipe(page, devTools, { times: 4, isUp: false }))
    await page.evaluate(scrollToEnd)
    const joining = await watchPasses(page, 5, async () => {
      const count = await countRows(page)
      while ((await countRows(page)) < count + 20) await swipe(page, devTools, { times: 1, isUp: true })
    })
    // A tap on a list that still rolls only stops it.
    await page.waitForTimeout(2000)
    const taps = []
    while (taps.length < 5) taps.push(await measureTap(page))
    await throttle(1)
    await loadRows(page, manyRows)
    const full = await measureMemory(devTools)
    // Left by a tap: the browser keeps the element that was touched last, and a row would keep its whole list.
    await page.locator('.MobileTabBar').getByRole('button', { name: 'Discover' }).tap()
    await page.waitForTimeout(2000)
    const after = await measureMemory(devTools)
    return {
      'longest frame while 500 rows scroll by, ms': {
        app: back.median,
        'static page': bare.median,
        'at most': 50,
        'once, with clean-up': back.longest,
      },
      'longest frame while 20 rows join them, ms': {
        app: joining.median,
        'at most': 150,
        'once, with clean-up': joining.longest,
      },
      'first frame of the page of a tapped row, ms': { app: findMedian(taps), 'at most': 100 },
      'MB of memory for 2,000 rows': { app: round(full.megabytes - before.megabytes) },
      'MB that are left when the tab is left': { app: round(after.megabytes - before.megabytes) },
      'elements that are left': { app: after.nodes - before.nodes, 'at most': 5000 },
    }
  } finally {
    await context.close()
  }
}

/** The same rows without the app. */
async function measureStaticList(browser, address) {
  const context = await browser.newContext(phone)
  try {
    const page = await context.newPage()
    const devTools = await context.newCDPSession(page)
    await page.goto(address)
    await page.evaluate(scrollToEnd)
    await page.waitForTimeout(2000)
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
    return await watchPasses(page, 5, () => swipe(page, devTools, { times: 4, isUp: false }))
  } finally {
    await context.close()
  }
}

export async function openApp(browser, address, session) {
  const context = await browser.newContext(phone)
  const page = await context.newPage()
  const devTools = await context.newCDPSession(page)
  await devTools.send('Performance.enable')
  await page.addInitScript((session) => localStorage.setItem('phone.session', session), session)
  await page.goto(address)
  await page.waitForFunction(() => Boolean(document.querySelector('.PageContainer')))
  // The other pages are fetched meanwhile.
  await page.waitForTimeout(3000)
  return { context, devTools, page }
}

async function open(page, route) {
  await page.evaluate((route) => corvane.service('tabsManager').askOpenPage(route), route)
  await page.waitForTimeout(2000)
}

/** Without Playwright's locators: elements that they hold would stay in the measured memory. */
function countRows(page) {
  return page.evaluate(() => document.getElementsByClassName('MobileEntry').length)
}

async function loadRows(page, count) {
  while ((await countRows(page)) < count) {
    await page.evaluate(scrollToEnd)
    await page.waitForTimeout(50)
  }
}

/** As a thumb does it, again and again. */
async function swipe(page, devTools, { times, isUp }) {
  const touch = (type, ...touchPoints) => devTools.send('Input.dispatchTouchEvent', { type, touchPoints })
  for (let time = 0; time < times; time++) {
    await touch('touchStart', { x: 200, y: isUp ? 700 : 200 })
    for (let way = 0; way <= 500; way += 50) {
      await touch('touchMove', { x: 200, y: isUp ? 700 - way : 200 + way })
      await page.waitForTimeout(10)
    }
    await touch('touchEnd')
  }
}

/**
 * The longest frames of several passes. Whenever some 300 rows have come, the browser tidies its whole memory at a calm
 * moment: that is one long frame, in one of the passes.
 */
export async function watchPasses(page, count, work) {
  const frames = []
  for (let pass = 0; pass < count; pass++) frames.push(await watchFrames(page, work))
  return { median: findMedian(frames), longest: Math.max(...frames) }
}

/** The longest frame during some work, in ms. */
async function watchFrames(page, work) {
  await page.evaluate(() => {
    let last = performance.now()
    globalThis.longestFrame = 0
    const watch = (now) => {
      globalThis.longestFrame = Math.max(globalThis.longestFrame, now - last)
      last = now
      globalThis.frameWatch = requestAnimationFrame(watch)
    }
    globalThis.frameWatch = requestAnimationFrame(watch)
  })
  await work()
  return page.evaluate(() => {
    cancelAnimationFrame(globalThis.frameWatch)
    return Math.round(globalThis.longestFrame)
  })
}

/** From the click on a row until its page has been painted, with the title of the article. */
async function measureTap(page) {
  const place = await page.evaluate(() => {
    globalThis.tapTime = undefined
    const look = (start) => {
      if (!document.querySelector('[id$="PageContainer-1"] h1')) requestAnimationFrame(() => look(start))
      else setTimeout(() => (globalThis.tapTime = performance.now() - start))
    }
    addEventListener('click', () => look(performance.now()), { capture: true, once: true })
    const places = [...document.querySelectorAll('.entry__title')].map((row) => row.getBoundingClientRect())
    return places.find(({ top }) => top > 200).toJSON()
  })
  await page.touchscreen.tap(place.x + 60, place.y + 10)
  const time = await page.waitForFunction(() => globalThis.tapTime).then((time) => time.jsonValue())
  await page.waitForTimeout(2000)
  await page.evaluate(() => phone.pressBack())
  await page.waitForFunction(() => !document.querySelector('[id$="PageContainer-1"]'))
  await page.waitForTimeout(1000)
  return Math.round(time)
}

async function measureMemory(devTools) {
  await devTools.send('HeapProfiler.collectGarbage')
  const { metrics } = await devTools.send('Performance.getMetrics')
  const read = (name) => metrics.find((metric) => metric.name === name).value
  return { megabytes: read('JSHeapUsedSize') / 1e6, nodes: read('Nodes') }
}

function scrollToEnd() {
  const list = document.querySelector('.TabContainer:not([hidden]) [data-pageelement="yes"]')
  list.scrollTop = list.scrollHeight
}

function describeScreen() {
  const screen = document.documentElement.cloneNode(true)
  for (const script of screen.querySelectorAll('script, link[rel="modulepreload"]')) script.remove()
  return `<!doctype html>${screen.outerHTML}`
}

const round = (value) => Math.round(value * 10) / 10
