/*
 * Exercises the wide layout at `/wide` with mouse and keyboard: reading, notes with mentions,
 * reasons and topics, saving to boards and highlighting. Every test begins as `editor` on that
 * page, and those that need another account start again and go there themselves. What opens is
 * checked for access faults, mostly in both themes, with polling while colours still change. Tests
 * that write something reload afterwards, so the final check sees what was stored.
 */
import { expect } from '@playwright/test'
import { listAccessFaults } from './access'
import { test } from './app'

// Gives these tests a desktop window without touch, which is why they use `click`; Playwright's
// `tap` needs a context with touch.
test.use({ viewport: { width: 1280, height: 900 }, isMobile: false, hasTouch: false })

test.beforeEach(async ({ app, page }) => {
  await app.start('editor')
  await page.goto('/wide')
})

test('an article opens in its list or whole, and is gone when its reader has logged out', async ({
  page,
}) => {
  const wide = page.locator('#wide')
  const title = 'Why bees take the long way home after rain'
  await wide.getByRole('button', { name: `Read here: ${title}` }).click()
  await expect(wide.getByRole('heading', { name: title })).toBeVisible()
  // Each round checks first and switches afterwards: the theme found at the start is checked, then
  // `Night` is chosen and checked, and `Day` is left set for the rest.
  for (const theme of ['Night', 'Day']) {
    expect(await listAccessFaults(page)).toEqual([])
    await wide.getByRole('button', { name: theme, exact: true }).click()
  }

  // The wait is set up before the click, as the new page could open before a later wait began.
  const website = page.context().waitForEvent('page')
  await wide.getByRole('link', { name: 'Visit website' }).click()
  await (await website).close()

  await wide.getByRole('link', { name: title, exact: true }).first().click()
  await expect(wide.getByRole('button', { name: 'Back to the list' })).toBeVisible()
  // Exactly one heading, so the copy opened inside the list must not remain beside the whole
  // article.
  await expect(wide.getByRole('heading', { name: title })).toHaveCount(1)
  await page.goBack()
  await expect(wide.getByRole('link', { name: title, exact: true }).first()).toBeVisible()

  await page.evaluate(() => corvane.askLogout())
  await expect(wide).toContainText('Log in on the phone.')
  await expect(wide.getByRole('heading', { name: title })).toHaveCount(0)
})

test('a note with two kinds of mentions is written by keyboard alone, by day and by night', async ({
  page,
}) => {
  const wide = page.locator('#wide')
  const { keyboard } = page
  await wide.getByRole('button', { name: 'Read here: Why bees take the long way home after rain' }).focus()
  await keyboard.press('Enter')
  const field = wide.getByRole('textbox', { name: 'Add a note' })
  await expect(field).toBeVisible()
  // Tabs until the field has the focus instead of counting presses, so controls may be added
  // before it. A field that Tab cannot reach shows up as a timeout.
  while (!(await field.evaluate((element) => element === document.activeElement))) await keyboard.press('Tab')

  await keyboard.type('Ask @rob')
  await expect(page.getByRole('menuitem', { name: 'Add mention robin teasdale' })).toBeVisible()
  for (const theme of ['black', 'white'] as const) {
    await page.evaluate((name) => corvane.service('mobileTheme').setTheme(name), theme)
    // Colours change gradually.
    await expect.poll(() => listAccessFaults(page)).toEqual([])
  }
  await keyboard.press('ArrowDown')
  await keyboard.press('Enter')
  await keyboard.type('in #gen')
  await keyboard.press('Enter')
  // Tab leaves the field for the next control, and Enter presses it to send the note.
  await keyboard.press('Tab')
  await keyboard.press('Enter')
  await expect(wide.locator('.Comment')).toContainText('Ask @robin teasdale in #general')

  await page.reload()
  await wide.getByRole('button', { name: 'Read here: Why bees take the long way home after rain' }).click()
  // After the reload both must still be elements of their own, in the order written, and not have
  // become plain text.
  await expect(wide.locator('.Comment__mention')).toHaveText(['@robin teasdale', '#general'])
})

test('why an article is here is told beside it, and its topics below it', async ({ app, page }) => {
  await app.start('analyst')
  await page.goto('/wide')
  const wide = page.locator('#wide')
  const title = 'Patch now: Quayline signal server runs commands from a timetable'
  await wide.getByRole('button', { name: 'All articles' }).click()
  await page.getByRole('option', { name: 'Drawbridge' }).click()
  // Narrowed by the title first, because other rows may show the same reason.
  const reason = wide.locator('.WideRow', { hasText: title }).getByRole('button', { name: 'Critical holes' })
  await reason.click()
  await expect(page.getByRole('dialog', { name: 'Critical holes' })).toContainText('You prioritized articles')
  for (const theme of ['black', 'white'] as const) {
    await page.evaluate((name) => corvane.service('mobileTheme').setTheme(name), theme)
    await expect.poll(() => listAccessFaults(page)).toEqual([])
  }
  await page.keyboard.press('Escape')
  // Closing the dialog must return the focus to the button that opened it, or keyboard users would
  // lose their place in the list.
  await expect(reason).toBeFocused()

  await wide.getByRole('link', { name: title, exact: true }).first().click()
  const topics = wide.getByRole('region', { name: 'Related AI Models' })
  await topics.getByRole('button').first().click()
  await expect(page.getByRole('dialog')).toContainText('Smart topic')
  expect(await listAccessFaults(page)).toEqual([])
})

test('an article is saved beside its copy by who insists, and every menu of its toolbar can be used by all', async ({
  app,
  page,
}) => {
  // A dialog ignores the presses that hit it while it moves.
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await app.start('admin')
  await page.goto('/wide')
  const wide = page.locator('#wide')
  await wide.getByRole('button', { name: 'All articles' }).click()
  await page.getByRole('option', { name: 'Loose Ends' }).click()
  await wide.getByRole('button', { name: 'Read here: Kelp forests are moving north' }).focus()
  await page.keyboard.press('Enter')
  const toolbar = wide.getByRole('group', { name: 'Article toolbar' })
  await expect(toolbar).toBeVisible()
  // The phone forgets the articles of the tab that it leaves.
  await app.tab('Search').click()

  const board = page.getByRole('option', { name: 'Sunday reads' })
  // Scrolls the open article's toolbar out of view. The shortcut `t` must still work from here,
  // and its menu must appear in view although the button it belongs to does not.
  await wide.getByRole('button', { name: 'Read here: Harmless news' }).scrollIntoViewIfNeeded()
  await expect(toolbar).not.toBeInViewport()
  await page.keyboard.press('t')
  await expect(board).toBeInViewport()
  await board.click()
  // Declining leaves the board unsaved. Only the second round, answered with `Save anyway`, puts
  // the article there beside its copy.
  await page.getByRole('button', { name: "No, don't add" }).click()
  await expect(board).not.toContainText('Saved')
  // A row that has just been pressed ignores the second press of a double click.
  await expect(board.locator('[class*="loadingIcon"]')).toHaveCount(0)
  await board.click()
  await page.getByRole('button', { name: 'Save anyway' }).click()
  await expect(board).toContainText('Saved')
  await page.keyboard.press('Escape')
  await expect(toolbar.getByRole('button', { name: 'Save to Board' })).toBeFocused()

  for (const theme of ['black', 'white'] as const) {
    await page.evaluate((name) => corvane.service('mobileTheme').setTheme(name), theme)
    for (const name of ['Save to Board', 'Share', 'More services']) {
      await toolbar.getByRole('button', { name, exact: true }).click()
      // Colours change gradually.
      await expect.poll(() => listAccessFaults(page)).toEqual([])
      // Closes the menu before the next one is opened, so each is checked by itself.
      await page.keyboard.press('Escape')
    }
  }

  // The phone shows it, too.
  await page.reload()
  await expect(page.locator('.MobileTabBar')).toBeVisible()
  // The encoded id reads `loose-ends/copy+1:0=`; its slash is encoded so that it does not split
  // the route.
  await page.evaluate(() =>
    corvane.service('tabsManager').askOpenNewPage('saveEntry/loose-ends%2Fcopy%2B1%3A0%3D'),
  )
  await expect(page.locator('#app').getByRole('button', { name: 'Sunday reads' })).toContainText('Saved')
})

test('words selected over two paragraphs are highlighted for good, by day and by night', async ({ page }) => {
  const wide = page.locator('#wide')
  const { keyboard, mouse } = page
  const openButton = wide.getByRole('button', {
    name: 'Read here: Why bees take the long way home after rain',
  })
  await openButton.click()
  const paragraphs = wide.locator('.entryBody p')
  // The boxes below are relative to the viewport, as are the mouse positions, so scrolling has to
  // come before measuring.
  await paragraphs.nth(1).scrollIntoViewIfNeeded()
  const first = await paragraphs.nth(0).boundingBox()
  const second = await paragraphs.nth(1).boundingBox()
  if (!first || !second) throw new Error('The article has no text')

  await mouse.move(first.x + 1, first.y + 15)
  await mouse.down()
  // Sends five moves rather than one jump, so the selection grows as in a real drag, from the
  // first paragraph into the second.
  await mouse.move(second.x + 100, second.y + 15, { steps: 5 })
  await mouse.up()
  const menu = page.getByRole('menu', { name: 'Selected text' })
  await expect(menu).toBeVisible()
  for (const theme of ['black', 'white'] as const) {
    await page.evaluate((name) => corvane.service('mobileTheme').setTheme(name), theme)
    await expect.poll(() => listAccessFaults(page)).toEqual([])
  }
  await keyboard.press('ArrowDown')
  await keyboard.press('Enter')
  await expect(menu).toHaveCount(0)
  const highlights = wide.locator('.TextHighlight')
  // One selection gives two elements here, one for the part in each paragraph.
  await expect(highlights).toHaveCount(2)
  // Read from the page because where the drag ends depends on how the text is laid out; the same
  // words must return in the same order.
  const words = await highlights.allTextContents()

  await page.reload()
  await openButton.click()
  await expect(highlights).toHaveText(words)
})
