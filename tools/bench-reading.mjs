// How long a reader waits for articles: after a tap on a row, and after a swipe to the next one.
import { findMedian } from './median.mjs'

const runs = 7

/** Medians, on a phone four times slower than this machine, of articles with photographs in a crowded world. */
export async function measureReading(browser, address, session) {
  const readings = []
  for (let run = 0; run < runs; run++) readings.push(await read(browser, address, session))
  const median = (name) => findMedian(readings.map((reading) => reading[name]))
  return { opening: median('opening'), longestFrame: median('longestFrame'), next: median('next') }
}

async function read(browser, address, session) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
  })
  try {
    const page = await context.newPage()
    const devTools = await context.newCDPSession(page)
    const touch = (type, ...touchPoints) => devTools.send('Input.dispatchTouchEvent', { type, touchPoints })
    await page.addInitScript((session) => localStorage.setItem('phone.session', session), session)
    await page.goto(address)
    await page.waitForFunction(() => globalThis.corvane?.getUserId())
    await page.evaluate(openList)
    await page.locator('.MobileEntry').first().waitFor()
    // All pages have been fetched by then.
    await page.waitForLoadState('networkidle')
    const row = page.locator('.MobileEntry').nth(await page.evaluate(findUsualArticle))
    await row.scrollIntoViewIfNeeded()
    await page.waitForTimeout(500)
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 })

    const opened = page.evaluate(waitForText, 'click')
    await row.tap({ position: { x: 100, y: 20 } })
    const opening = (await opened).wait
    await page.waitForTimeout(1500)

    const swiped = page.evaluate(waitForText, 'touchend')
    await touch('touchStart', { x: 300, y: 500 })
    for (let x = 290; x >= 120; x -= 10) {
      await touch('touchMove', { x, y: 500 })
      await page.waitForTimeout(16)
    }
    await touch('touchEnd')
    const { longestFrame, wait } = await swiped
    // The slide itself.
    return { opening, longestFrame, next: wait - 300 }
  } finally {
    await context.close()
  }
}

function openList() {
  const folder = `user/${corvane.getUserId()}/category/photographs`
  return corvane.service('tabsManager').askOpenPage(`collection/content/${encodeURIComponent(folder)}`)
}

/** The place of the article with about 5 kB of text. */
function findUsualArticle() {
  const distances = [...document.querySelectorAll('.MobileEntry')].map(({ dataset }) =>
    Math.abs(corvane.service('reader').lookupEntry(dataset.entryId).getContent().length - 5000),
  )
  return distances.indexOf(Math.min(...distances))
}

/** From the end of the touch to the first frame that holds the text of another article. */
function waitForText(start) {
  const findBody = () =>
    [...document.querySelectorAll('.entryBody')].findLast((body) => body.querySelector('p'))
  const before = findBody()
  return new Promise((resolve) => {
    let startedAt
    let longestFrame = 0
    let lastFrame = performance.now()
    addEventListener(start, ({ timeStamp }) => (startedAt = timeStamp), { capture: true, once: true })
    const look = () => {
      const body = findBody()
      if (startedAt && body && body !== before) {
        // The frame has been painted when the next task runs.
        return setTimeout(() => {
          resolve({ wait: Math.round(performance.now() - startedAt), longestFrame: Math.round(longestFrame) })
        })
      }
      const now = performance.now()
      longestFrame = Math.max(longestFrame, now - lastFrame)
      lastFrame = now
      requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
  })
}
