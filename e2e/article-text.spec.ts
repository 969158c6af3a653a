/*
 * These tests work inside an open article: they highlight its text, write notes, play its media,
 * and try content that wants to break out of it. `openArticle` puts an article over the present
 * page and waits until its body has text and the page takes taps. Tests that go through several
 * articles close one and wait for its body to vanish before they open the next, or the wait for
 * text could be met by the old one. Waits for requests and messages are set up ahead of what
 * causes them.
 */
import { expect } from '@playwright/test'
import { test } from './app'

const roofs = 'hedgerow-notes/a-town-that-painted-its-rooftops-white-got-cooler-classrooms+1:0='

test('the team sees a highlight, and only its author can take it away; a note whose answer is lost is there once', async ({
  app,
  browser,
  page,
}) => {
  await app.start('admin')
  await app.openArticle(roofs)
  await page.evaluate(() => {
    // The offsets count characters only if the range is set on the text node and not on the
    // paragraph. Characters 0 to 20 are "In June the thermome", which is what the mark must hold
    // below.
    const words = document.querySelector('.entryBody p')?.firstChild as Node
    getSelection()?.setBaseAndExtent(words, 0, words, 20)
    phone.highlightSelection()
  })
  const marks = page.locator('.TextHighlight')
  await expect(marks).toHaveText('In June the thermome')
  // Chromium repeats a request whose connection breaks, so the note reaches the cloud several times.
  await app.misbehave({ path: '^/v3/annotations$', lost: true })
  const note = page.getByRole('textbox', { name: 'Add a note' })
  await note.fill('Shall we paint ours?')
  await page.getByRole('button', { name: 'Add', exact: true }).tap()
  // The field is emptied although the answers were lost, so the app has taken the note as sent.
  await expect(note).toHaveValue('')
  // An empty list of faults ends the trouble before the second reader loads the article and the
  // highlight is deleted.
  await app.misbehave()

  // A page made by the browser itself has its own storage, so the editor's session doesn't replace
  // the admin's; `app.on` keeps both in the same world.
  const other = await browser.newPage()
  const editor = app.on(other)
  await editor.start('editor')
  await editor.openArticle(roofs)
  await expect(other.locator('.TextHighlight')).toHaveText('In June the thermome')
  // The marker is there for the editor as well, but without the button that leads to deleting.
  await expect(other.locator('.HighlightMarker').getByRole('button')).toHaveCount(0)
  // However often the request was repeated, one note is left.
  await expect(other.locator('.Comment')).toHaveCount(1)

  await page.locator('.HighlightMarker').getByRole('button').tap()
  await page.getByRole('button', { name: 'Delete highlight' }).tap()
  await expect(marks).toHaveCount(0)
})

test('a highlight that ends in a link or in a marked name can be taken away', async ({ app, page }) => {
  await app.start('analyst')
  await app.openArticle('drawbridge/this-weeks-vulnerabilities-nine-to-patch-two-to-hurry-for+1:0=')
  const highlight = page.locator('.HighlightMarker').getByRole('button', { name: 'Your highlight' })
  // Each round takes its highlight away again, so the next one starts with none and the button's
  // name stays unambiguous.
  for (const words of ['our advisory', 'CVE-2025-904410']) {
    await page.locator('.entryBody').getByText(words, { exact: true }).first().selectText()
    await page.evaluate(() => phone.highlightSelection())
    await highlight.tap()
    await page.getByRole('button', { name: 'Delete highlight' }).tap()
    await expect(highlight).toHaveCount(0)
  }
})

test('a hostile article can be read and left, and does nothing', async ({ app, page }) => {
  // Listening starts before the app does, so requests made while the article loads are caught as
  // well as those after the tap.
  const strangers: string[] = []
  page.on('request', (request) => {
    if (request.url().includes('stranger.example')) strangers.push(request.url())
  })
  await app.start('admin')
  await app.openArticle('loose-ends/hostile+1:0=')
  const body = page.locator('.entryBody')
  await expect(body).toContainText('Log in again')
  await body.getByText('Read on', { exact: true }).tap()
  await expect(body.locator('iframe, form, input, button, script, style')).toHaveCount(0)
  // A script of the article that had run could have left this global behind.
  expect(await page.evaluate(() => 'hacked' in globalThis)).toBe(false)
  expect(strangers).toEqual([])
  await page.getByRole('button', { name: 'Back' }).tap()
  await expect(body).toHaveCount(0)
})

test('podcasts and films play, attached to an article or in its text', async ({ app, page }) => {
  await app.start('admin')
  for (const name of ['sound', 'film', 'film-in-text']) {
    await app.openArticle(`loose-ends/${name}+1:0=`)
    for (const player of await page.locator('.entryBody video').all()) {
      // The place is counted from the lower edge: in a player 200 pixels high the tap lands at y =
      // 152.
      const { height = 0 } = (await player.boundingBox()) ?? {}
      // Where Chromium draws "play".
      await player.tap({ position: { x: 26, y: height - 48 } })
      // Playing starts some time after the tap, so the state is asked for repeatedly.
      await expect.poll(() => player.evaluate((film: HTMLVideoElement) => film.paused)).toBe(false)
    }
    await page.getByRole('button', { name: 'Back' }).tap()
    await expect(page.locator('.entryBody')).toHaveCount(0)
  }
})

test('players of other sites can be tapped, and can’t lead the app away', async ({ app, page }) => {
  // The link aims at the topmost window, so following it would replace the whole app and not just
  // the frame.
  const player = '<a href="https://stranger.example" target="_top">Log in again</a>'
  await page.route(/\/embed\//, (route) => route.fulfill({ contentType: 'text/html', body: player }))
  await app.start('admin')
  // A film that its publisher has marked, and a plain frame.
  for (const id of ['loose-ends/film-in-text+1:0=', 'heavy-going/frames+1:0=']) {
    await app.openArticle(id)
    // Chromium writes this message when a sandboxed frame may not navigate the top window. It
    // shows that the tap did reach the link and was refused.
    const refusal = page.waitForEvent('console', (message) => message.text().includes('allow-top-navigation'))
    await page.frameLocator('.entryBody iframe').first().getByText('Log in again').tap()
    await refusal
    await page.getByRole('button', { name: 'Back' }).tap()
    await expect(page.locator('.entryBody')).toHaveCount(0)
  }
})

test('a letter that is wider than the page follows the finger to its end, and then makes way for the next', async ({
  app,
  page,
}) => {
  await app.start('admin')
  await app.openArticle('loose-ends/pages/stalls+1:0=')
  const letter = page.locator('.entryBody')
  await app.swipe(500, 330, 60)
  // What is measured is the distance still to scroll: 700 wide, 390 visible and 310 scrolled
  // leaves 0. Scroll positions can be fractions, hence less than 1 and not exactly 0.
  await expect
    .poll(() =>
      letter.evaluate(({ clientWidth, scrollLeft, scrollWidth }) => scrollWidth - clientWidth - scrollLeft),
    )
    .toBeLessThan(1)
  // The first swipe has only scrolled; the same letter is still open.
  await expect(letter).toContainText('Soup, by the ladle')
  // With nothing left to scroll, the same movement now turns to the next article.
  await app.swipe(500, 300, 100)
  await expect(letter).not.toContainText('Soup, by the ladle')
})
