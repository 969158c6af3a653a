/*
 * Takes the Today list offline and back twice, once with articles on screen and once on a tab that
 * has none yet. It records the path of every request from before the start, so it can prove that a
 * failed load is repeated only when `Reload` is tapped.
 */
import { expect } from '@playwright/test'
import { test } from './app'

const rows = '#start .MobileEntry'

test('Today through a tunnel: what is there stays, what is missing comes when somebody wants it', async ({
  app,
  context,
  page,
}) => {
  const asked: string[] = []
  page.on('request', (request) => asked.push(new URL(request.url()).pathname))
  await app.start('admin')
  await page.getByRole('tab', { name: 'Me' }).tap()
  const reload = page.getByRole('button', { name: 'Reload' })
  const failure = page.getByText('Something went wrong')
  await expect(page.locator(rows).first()).toBeVisible()
  await expect.poll(() => page.locator(rows).count()).toBeGreaterThanOrEqual(10)
  await expect(page.getByText('Loading articles')).toHaveCount(0)
  // Taken once loading has stopped, since it is the measure both for nothing lost offline and for
  // growth after `Reload`.
  const before = await page.locator(rows).count()
  // Waits for the drawer's lists: offline, they would add a failure of their own.
  await expect(page.locator('.MobileLeftnavListRowContainer').first()).toBeAttached()

  await context.setOffline(true)
  await app.drag({ x: 200, y: 300 }, { x: 200, y: 500 })
  await expect(page.getByRole('alert')).toContainText('No connection')
  await expect(page.locator(rows)).toHaveCount(before)
  // At the end of the list, too, nothing is asked for again by itself.
  await page.locator(rows).last().scrollIntoViewIfNeeded()
  await expect(failure).toBeVisible()
  const askedBefore = asked.length
  // Leaving the end of the list and returning gives it a second occasion to load; the half second
  // lets an unwanted request show up.
  await page.locator(rows).first().scrollIntoViewIfNeeded()
  await failure.scrollIntoViewIfNeeded()
  await page.waitForTimeout(500)
  expect(asked.slice(askedBefore).filter((path) => path.includes('/contents'))).toEqual([])

  await context.setOffline(false)
  await reload.tap()
  await expect.poll(() => page.locator(rows).count()).toBeGreaterThan(before)
  await expect(failure).toHaveCount(0)

  await context.setOffline(true)
  await page.getByRole('tab', { name: 'Team' }).tap()
  await expect(failure).toBeVisible()
  // The same failure text stands before and after the tap, so the failed request is what proves
  // that a new attempt was made.
  const attempt = page.waitForEvent('requestfailed')
  await reload.tap()
  await attempt
  await expect(failure).toBeVisible()
  await context.setOffline(false)
  await reload.tap()
  await expect(page.locator(rows).first()).toBeVisible()
})
