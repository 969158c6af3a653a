// How fast the built app is on a cheap phone, and how fast articles are prepared: each beside what a plain page, or plain
// code, needs for the same thing.
import { readFileSync, writeFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { chromium } from 'playwright'
import { build, preview } from 'vite'
import { measureLibrary } from './bench-library.mjs'
import { measureLists } from './bench-lists.mjs'
import { measureReading } from './bench-reading.mjs'
import { copyScreen, relate, takeTurns } from './bench-turns.mjs'
import { findChromium } from './chromium.mjs'

/**
 * Shared by the whole run: the build fills it, the preview serves it, the static copy and the
 * article bench are added to it, and compressedSize reads scripts from it.
 */
const folder = 'dist-bench'

await build({ build: { outDir: folder }, logLevel: 'error' })
/**
 * Port 0 takes any free port, so the address has to be read from the running server.
 */
const server = await preview({ build: { outDir: folder }, preview: { port: 0 }, logLevel: 'error' })
const browser = await chromium.launch({ executablePath: findChromium() })
try {
  const address = server.resolvedUrls.local[0]
  const session = await (await fetch(`${address}cloud/local/session`, { method: 'POST' })).text()
  const stockedWorld = await openFilledWorld(address, 'stocked')
  // This start's time is not used: it supplies the copy of the screen and the weight of the
  // scripts.
  const { screen, script } = await start(address, session)
  // Must be written before the plain turns load it. The copy needs an entry title inside
  // .PageContainer and no splash screen, or watchForContent would never resolve there.
  writeFileSync(`${folder}/static.html`, screen)
  const starts = await takeTurns({
    app: async () => (await start(address, session)).time,
    stocked: async () => (await start(address, stockedWorld)).time,
    plain: async () => (await start(`${address}static.html`, session)).time,
  })
  console.table({
    'first article of Today after opening': relate(starts, 6),
    'the same with 3,000 sources': relate(starts, 8, 'stocked'),
  })
  console.table(await measureReading(browser, address, await openFilledWorld(address, 'crowded')))
  const crowdedWorld = await openFilledWorld(address, 'crowded')
  const lists = await measureLists(browser, address, { folder, session: crowdedWorld })
  console.table(lists.pace)
  const library = await measureLibrary(browser, address, stockedWorld)
  console.table(library.pace)
  const { prepareHighlights, prepareList } = await buildArticleBench()
  console.table({
    '1,000 articles ready for a list': relate(await takeTurns(prepareList(), 15), 12),
    '50 words marked in 100 kB': relate(await takeTurns(prepareHighlights(), 15), 5),
  })
  console.table({
    'answers before the first articles, one after another': {
      app: await countAnswers(address, session),
      'at most': 4,
    },
    'compressed script before them, kB': { app: script },
    ...lists.weight,
    ...library.weight,
  })
} finally {
  await browser.close()
  await server.close()
}

/**
 * Crowded: two thousand long articles with photographs in one folder. Stocked: 3,000 sources in 100 folders. Answers the
 * session of somebody who follows them.
 */
async function openFilledWorld(address, filling) {
  const answer = await fetch(`${address}cloud/local/worlds?${filling}=true`, { method: 'POST' })
  // Back to text, because localStorage holds only strings and countAnswers parses it again.
  return JSON.stringify((await answer.json()).sessions.admin)
}

/** Runs at full speed, without a page. */
async function buildArticleBench() {
  const outDir = `${folder}/articles`
  await build({ build: { ssr: 'tools/bench-articles.ts', outDir, copyPublicDir: false }, logLevel: 'error' })
  // Import paths count from tools/, but the build's outDir counts from the project root, hence the
  // step up.
  return import(`../${outDir}/bench-articles.js`)
}

/** A cold one. */
async function start(address, session) {
  // A new context has an empty cache and empty storage, so nothing from an earlier turn speeds
  // this one up.
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, isMobile: true })
  try {
    const page = await context.newPage()
    const devTools = await context.newCDPSession(page)
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
    // Init scripts run before the page's own, so the session is stored and the watch has begun
    // when the app starts.
    await page.addInitScript(watchForContent, session)
    await page.goto(address)
    // Playwright's own waiting would put its large script into the starting app.
    await devTools.send('Runtime.evaluate', { expression: 'contentShown', awaitPromise: true })
    const { time, scripts } = await page.evaluate(describeStart)
    // Rounded once, after adding up: files of 120,400 and 30,300 compressed bytes give 151.
    const script = Math.round(scripts.reduce((sum, path) => sum + compressedSize(path), 0) / 1000)
    return { time, script, screen: await copyScreen(page) }
  } finally {
    await context.close()
  }
}

/** The cloud takes its time for each answer, so that it shows which requests wait for others. */
async function countAnswers(address, session) {
  const setFaults = (faults) =>
    fetch(`${address}cloud/local/faults`, {
      method: 'PUT',
      headers: { Authorization: `Bearer ${JSON.parse(session).tandroToken}` },
      body: JSON.stringify(faults),
    })
  const context = await browser.newContext()
  try {
    // Set before the page opens, so that its first requests are delayed too.
    await setFaults([{ path: '^/v3/', delay: 100 }])
    const page = await context.newPage()
    await page.addInitScript((session) => localStorage.setItem('phone.session', session), session)
    await page.goto(address)
    await page.waitForFunction(() => globalThis.corvane?.getUserId())
    return await page.evaluate(readFirstArticles)
  } finally {
    // In the finally block, so the delay is withdrawn even when the page fails.
    await setFaults([])
    await context.close()
  }
}

/**
 * Runs inside the page, so it can use nothing from this module. It walks back from the first
 * request for articles to the one that ended last before it began, and so on. With requests at
 * 10-120, 140-250, 130-240 and the articles at 300-410, it counts 3: the one ending at 240 ran
 * beside another.
 */
async function readFirstArticles() {
  const folder = `user/${corvane.getUserId()}/category/global.all`
  await corvane.service('reader').askMoreEntries(folder, {}, 20)
  const requests = performance.getEntriesByType('resource').filter(({ name }) => name.includes('/cloud/v3/'))
  let count = 0
  // Without such a request the loop is skipped and the count is 0.
  let request = requests.find(({ name }) => name.includes('/v3/streams/contents'))
  while (request) {
    count += 1
    const { startTime } = request
    const before = requests.filter(({ responseEnd }) => responseEnd <= startTime)
    // Undefined when nothing ended earlier, which ends the loop.
    request = before.sort((one, other) => other.responseEnd - one.responseEnd)[0]
  }
  return count
}

/**
 * Also runs inside the page. The promise is global so that both start and describeStart can await
 * it; it resolves with the milliseconds since navigation began.
 */
function watchForContent(session) {
  localStorage.setItem('phone.session', session)
  globalThis.contentShown = new Promise((resolve) => {
    const look = () => {
      const isThere =
        document.querySelector('.PageContainer .entry__title') && !document.getElementById('splash-screen')
      // The frame that shows it has been painted when the next task runs.
      if (isThere) requestAnimationFrame(() => setTimeout(() => resolve(performance.now())))
      else requestAnimationFrame(look)
    }
    look()
  })
}

async function describeStart() {
  const time = await globalThis.contentShown
  // Scripts that finish after the content is shown are left out, since the first screen did not
  // wait for them.
  const scripts = performance
    .getEntriesByType('resource')
    .filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd < time)
    .map(({ name }) => new URL(name).pathname)
  return { time, scripts }
}

function compressedSize(path) {
  // The path begins with a slash, so it joins the folder directly. Scripts from elsewhere count as
  // 0.
  return path.startsWith('/assets/') ? gzipSync(readFileSync(folder + path)).length : 0
}
