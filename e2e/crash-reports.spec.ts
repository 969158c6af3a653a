/*
 * A crash report is provoked in three ways, and its text is searched for things that are private.
 * The settings script is changed on its way to the page so that reports go to an address which the
 * test answers itself, collecting each body in `reports`. Both routes must be in place before the
 * app starts and reads its settings. Each provoked error carries words of its own, by which
 * `askReport` finds its report.
 */
import { expect } from '@playwright/test'
import { findButton, test } from './app'

test('what leaves after a crash tells neither what people search for, follow and mute nor who was here before', async ({
  app,
  page,
}) => {
  const reports: string[] = []
  await page.route('**/local/settings.js', async (route) => {
    const response = await route.fetch()
    const address = `https://${'0'.repeat(32)}@crashes.example/1`
    // The semicolon ends whatever statement the served script stops with, before the assignment is
    // added.
    const body = `${await response.text()}; tandroSettings.crashReportAddress = '${address}'`
    await route.fulfill({ response, body })
  })
  await page.route('https://crashes.example/**', async (route) => {
    reports.push(route.request().postData() ?? '')
    await route.fulfill({ json: {} })
  })
  const askReport = async (text: string) => {
    await expect.poll(() => reports.some((report) => report.includes(text))).toBe(true)
    return reports.find((report) => report.includes(text))
  }

  await app.start('loner')
  // Of what happens to nobody, only a part is sent.
  await page.evaluate(() => Object.assign(Math, { random: () => 0 }))
  await expect(app.tab('More')).toBeVisible()
  await page.evaluate(() => {
    const filter = { streamId: 'user/tomas/category/global.all', term: { text: 'gallstones' } }
    // Returning the promise makes `evaluate` wait for the save, which has to be through before the
    // next fault refuses such requests.
    return corvane.service('personalmutefilters').askSave(filter)
  })
  await app.misbehave({ method: 'PUT', path: 'mutefilters', status: 400, body: '{"errorMessage":"not now"}' })
  await app.tab('More').tap()
  await page.locator('.MobileLeftnav').getByRole('button', { name: 'Tandro AI', exact: true }).tap()
  await page.getByRole('button', { name: /^gallstones/ }).tap()
  await findButton(page, 'Pause').tap()
  await expect(page.getByText('Failed to update gallstones.')).toBeVisible()
  expect(await askReport('not now')).not.toContain('gallstones')

  await app.tab('Discover').tap()
  await page.locator('.MobileTopicCard', { hasText: 'Tech' }).tap()
  await page.getByRole('button', { name: 'Follow Copperfold' }).tap()
  await app.misbehave({
    method: 'POST',
    path: 'preferences',
    status: 400,
    body: '{"errorMessage":"refused"}',
  })
  await page.evaluate(() => corvane.service('preferences').setPreference('recentSearches', 'debts'))
  const report = await askReport('refused')
  // These three lines show that the report is a full one, so the absence of private words further
  // down means something.
  expect(report).toContain('failed to patch preferences')
  expect(report).toContain('"id":"tomas"')
  expect(report).toContain('a change has failed')
  expect(report).not.toMatch(/debts|Copperfold|gallstones/)

  await app.misbehave()
  await page.evaluate(() => corvane.askLogout())
  // After signing out, neither the id of the former user nor the trail of earlier clicks may go
  // along.
  await page.evaluate(() => console.error('nobody is here'))
  expect(await askReport('nobody is here')).not.toMatch(/tomas|ui\.click/)
})
