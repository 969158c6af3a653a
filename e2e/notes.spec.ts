/*
 * Adds highlights and notes to one article and checks them after a reload, so that what counts is
 * what was stored and not what the page still holds. The first test adds a second user in a page
 * of their own; the second makes the annotation requests fail in two ways before letting one
 * through.
 */
import { expect, type Page } from '@playwright/test'
import { test } from './app'

const roofs = 'hedgerow-notes/a-town-that-painted-its-rooftops-white-got-cooler-classrooms+1:0='

async function open(page: Page, entryId: string) {
  // After a reload `corvane` may not exist yet, hence the optional chaining; the wait ends once a
  // user id is there.
  await page.waitForFunction(() => globalThis.corvane?.getUserId())
  await page.evaluate(
    (id) => corvane.service('tabsManager').askOpenNewPage(`entry/${encodeURIComponent(id)}`),
    entryId,
  )
  await expect(page.locator('.entryBody')).toContainText('wheel')
}

test('a highlight over two paragraphs is there after a reload, and for the team; its author can take it away', async ({
  app,
  browser,
  page,
}) => {
  await app.start('admin')
  await open(page, roofs)
  await page.evaluate(() => {
    const [first, second] = document.querySelectorAll('.entryBody p')
    // The selection runs from character 100 of the first paragraph to character 20 of the second,
    // so the one highlight is drawn as two marks.
    getSelection()?.setBaseAndExtent(first?.firstChild as Node, 100, second?.firstChild as Node, 20)
    phone.highlightSelection()
  })
  const marks = page.locator('.TextHighlight')
  await expect(marks).toHaveCount(2)
  const marked = await marks.allTextContents()

  await page.reload()
  await open(page, roofs)
  await expect(marks).toHaveText(marked)

  const other = await browser.newPage()
  await app.on(other).start('editor')
  await open(other, roofs)
  await expect(other.locator('.TextHighlight')).toHaveText(marked)
  // Another member sees the marks but gets no button to remove them.
  await expect(other.locator('.HighlightMarker').getByRole('button')).toHaveCount(0)

  await page.locator('.HighlightMarker').getByRole('button').tap()
  await page.getByRole('button', { name: 'Delete highlight' }).tap()
  await expect(marks).toHaveCount(0)
})

test('a note that the cloud refuses stays in the field, and one whose answer is lost is there once', async ({
  app,
  page,
}) => {
  await app.start('admin')
  await open(page, roofs)
  const field = page.getByRole('textbox', { name: 'Add a note' })
  const add = page.getByRole('button', { name: 'Add', exact: true })
  await app.misbehave({ path: '^/v3/annotations$', status: 500 })
  await field.tap()
  await page.keyboard.type('Shall we paint ours?')
  await add.tap()
  // The button's going marks the end of the attempt, and the text must still be in the field then.
  await expect(add).toHaveCount(0)
  await expect(field).toHaveValue('Shall we paint ours?')

  await app.misbehave({ path: '^/v3/annotations$', status: 504, lost: true })
  await field.tap()
  await add.tap()
  await expect(add).toHaveCount(0)
  // Called without rules, it lets the third attempt through. The same text has now been sent three
  // times, and one comment may result.
  await app.misbehave()
  await field.tap()
  await add.tap()
  await expect(field).toHaveValue('')
  await page.reload()
  await open(page, roofs)
  await expect(page.locator('.Comment')).toHaveCount(1)
})
