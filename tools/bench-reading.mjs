// How long a reader waits for articles: after a tap on a row, and after a swipe to the next one.
import { openApp, openLongList } from './bench-lists.mjs'
import { putIn, relate } from './bench-turns.mjs'

/** Of articles with photographs in a crowded world, beside the markup of the first one alone. */
export async function measureReading(browser, address, session) {
  const readings = []
  while (readings.length < 7) readings.push(await read(browser, address, session))
  return {
    'text on screen after a tap on its row': relate(readings, 5, 'opening'),
    'longest frame while a swipe slides': relate(readings, 1.2, 'longestFrame'),
    'text of the next article after that': relate(readings, 3, 'next'),
  }
}

async function read(browser, address, session) {
  const { context, devTools, page } = await openApp(browser, address, session)
  const touch = (type, ...touchPoints) => devTools.send('Input.dispatchTouchEvent', { type, touchPoints })
  try {
    // A long one, whose rows must not hold up what opens over them.
    await openLongList(page, 200)
    const row = page.locator('.MobileEntry').nth(await page.evaluate(findUsualArticle))
    await row.scrollIntoViewIfNeeded()
    await page.waitForTimeout(500)
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 })

    const opened = page.evaluate(waitForText, 'click')
    await row.tap({ position: { x: 100, y: 20 } })
    const opening = (await opened).wait
    await page.waitForTimeout(1500)
    const plain = await putIn(page, '[id$="PageContainer-1"]', 1)

    const swiped = page.evaluate(waitForText, 'touchend')
    await touch('touchStart', { x: 300, y: 500 })
    for (let x = 290; x >= 120; x -= 10) {
      await touch('touchMove', { x, y: 500 })
      await page.waitForTimeout(16)
    }
    await touch('touchEnd')
    const { longestFrame, wait } = await swiped
    // The slide itself.
    return { opening, longestFrame, next: wait - 300, plain }
  } finally {
    await context.close()
  }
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
          resolve({ wait: performance.now() - startedAt, longestFrame })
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
