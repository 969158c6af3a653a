/*
 * Here a folder's articles are opened from its list, and what the reader did must still hold after
 * a reload: what was read, and what was highlighted. `openFolder` runs again after each reload,
 * because the app then starts afresh. The first test also records the marker requests that the app
 * sends, so it can check their contents and not only the look of the list.
 */
import { expect, type Page } from '@playwright/test'
import { test } from './app'

const title = (page: Page) => page.getByRole('heading', { level: 1 }).last()

/**
 * The tab bar shows that the app is up; only then is the link handed to it. The folder's id is
 * encoded, so its slashes stay within one part of the link.
 */
async function openFolder(page: Page) {
  await expect(page.locator('.MobileTabBar')).toBeVisible()
  await page.evaluate(() => phone.openLink('tandro://collection/content/user%2Fmira%2Fcategory%2Fscience'))
  await expect(page.getByRole('heading', { name: 'Science', exact: true })).toBeVisible()
}

test('what is opened, swiped on from and closed has been read, once and for some time', async ({
  app,
  page,
}) => {
  const marks: { entryIds: string[]; readTimes: number[] }[] = []
  page.on('request', (request) => {
    if (request.url().includes('/v3/markers') && request.method() === 'POST')
      marks.push(request.postDataJSON())
  })
  await app.start('admin')
  await openFolder(page)
  const rows = page.locator('.MobileEntry:not(.entry--read)')
  // `allTextContents` doesn't wait for anything, so two rows must be there before it is called.
  await expect(rows.nth(1)).toBeVisible()
  // The titles are kept as text because `rows` is looked up anew at each use and leaves out a row
  // once it is read.
  const [first, second] = await rows.getByRole('heading').allTextContents()
  await rows.first().tap()
  await expect(title(page)).toHaveText(String(first))
  await app.swipe(500, 300, 100)
  await expect(title(page)).toHaveText(String(second))
  await page.getByRole('button', { name: 'Back' }).tap()
  await expect(page.locator('.EntryPage')).toHaveCount(0)

  // The ids are counted across requests, so two articles in one request or in two both give 2.
  await expect.poll(() => marks.flatMap(({ entryIds }) => entryIds)).toHaveLength(2)
  for (const time of marks.flatMap(({ readTimes }) => readTimes)) expect(time).toBeGreaterThan(0)
  await page.reload()
  await openFolder(page)
  await expect(page.locator('.entry--read', { hasText: first })).toBeVisible()
  await expect(page.locator('.entry--read', { hasText: second })).toBeVisible()
})

test('a highlight across two paragraphs is there after a reload; a note that the cloud refuses stays in the field', async ({
  app,
  page,
}) => {
  await app.start('admin')
  await openFolder(page)
  const row = page.locator('.MobileEntry').first()
  await row.tap()
  const body = page.locator('.entryBody')
  await expect(body.locator('.TextHighlight--ixo').first()).toBeVisible()
  await page.evaluate(() => {
    const [first, second] = document.querySelectorAll('.entryBody p')
    // On an element the offsets count child nodes: the range goes from before the first child of
    // one paragraph to behind the first child of the other.
    getSelection()?.setBaseAndExtent(first as Element, 0, second as Element, 1)
  })
  const saved = page.waitForResponse(/v3\/annotations/)
  await page.evaluate(() => phone.highlightSelection())
  await saved
  await expect(body.locator('.TextHighlight')).toHaveCount(2)

  // The highlight is saved through the same path, so the fault must wait until that has been
  // answered.
  await app.misbehave({ path: '^/v3/annotations$', status: 500 })
  const note = page.getByRole('textbox', { name: 'Add a note' })
  await note.tap()
  await note.fill('Ask the observatory')
  await page.getByRole('button', { name: 'Add', exact: true }).tap()
  await expect(page.getByRole('alert')).toBeVisible()
  await expect(note).toHaveValue('Ask the observatory')

  await page.reload()
  await openFolder(page)
  await row.tap()
  await expect(body.locator('.TextHighlight')).toHaveCount(2)
})
