// How the bench compares. A machine changes its pace within minutes, so each figure is held against what a plain page
// needs for the same thing in the same minute, and no limit is a time.

/** Some runs, in which all measurements take turns. */
export async function takeTurns(measurements, count = 7) {
  const runs = []
  while (runs.length < count) {
    const run = {}
    for (const [name, measure] of Object.entries(measurements)) run[name] = await measure()
    runs.push(run)
  }
  return runs
}

/** A row for a table: how many times as long as the plain page each run took, at its median. */
export function relate(runs, atMost, name = 'app') {
  const findMedian = (read) => runs.map(read).toSorted((one, other) => one - other)[runs.length >> 1]
  return {
    'app, ms': Math.round(findMedian((run) => run[name])),
    'plain, ms': Math.round(findMedian(({ plain }) => plain)),
    times: Number(findMedian((run) => run[name] / run.plain).toFixed(1)),
    'at most': atMost,
  }
}

/** What stands on the screen, as a page without the app. */
export function copyScreen(page) {
  return page.evaluate(() => {
    const screen = document.documentElement.cloneNode(true)
    for (const script of screen.querySelectorAll('script, link[rel="modulepreload"]')) script.remove()
    return `<!doctype html>${screen.outerHTML}`
  })
}

/**
 * From a tap until the markup of the last elements of a kind, put in by hand, has been painted, in ms. What lies below has
 * no part in it.
 */
export async function putIn(page, selector, count) {
  await page.evaluate(prepareMarkup, [selector, count])
  await page.touchscreen.tap(200, 400)
  return page.evaluate(() => globalThis.putInTime)
}

function prepareMarkup([selector, count]) {
  const elements = [...document.querySelectorAll(selector)].slice(-count)
  const markup = elements.map(({ outerHTML }) => outerHTML).join('')
  const place = document.createElement('div')
  Object.assign(place.style, { position: 'fixed', inset: 0, zIndex: 1000 })
  document.querySelector('.TabsContainer').append(place)
  globalThis.putInTime = new Promise((resolve) => {
    const putIn = ({ timeStamp }) => {
      place.innerHTML = markup
      // The frame that shows it has been painted when the next task runs.
      requestAnimationFrame(() =>
        setTimeout(() => {
          resolve(performance.now() - timeStamp)
          place.remove()
        }),
      )
    }
    place.addEventListener('click', putIn, { once: true })
  })
}

/** The longest frame during some work, in ms. */
export async function watchFrames(page, work) {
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
    return globalThis.longestFrame
  })
}

/**
 * How many elements the browser has given styles during some work. It is the same on any machine, and tells of rules that
 * reach too far.
 */
export async function countStyled(page, work) {
  const browser = page.context().browser()
  await browser.startTracing(page, { categories: ['devtools.timeline'] })
  await work()
  const { traceEvents } = JSON.parse(await browser.stopTracing())
  const updates = traceEvents.filter(({ name }) => name === 'UpdateLayoutTree')
  return updates.reduce((sum, { args }) => sum + (args.elementCount ?? 0), 0)
}
