/*
 * Opens the Evernote page in a browser against a local cloud in which each test sets faults. The
 * tests check that a notebook takes an article once, that a failed save can be repeated, and that
 * a refused consent can be renewed without losing the save.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import { EvernotePage } from './EvernotePage'

afterEach(() => {
  corvane.stop('the test has ended')
  vi.restoreAllMocks()
})

test('a notebook takes an article once, and again after a failure', async () => {
  for (const level of ['log', 'warn'] as const) vi.spyOn(console, level).mockReturnValue()
  const cloud = await startInBrowser('editor')
  const saveEntry = vi.spyOn(corvane.service('evernote'), 'askSaveEntry')
  await openPage(EvernotePage, 'evernote/entry-1')
  await cloud.setFaults({ path: 'evernote/note$', status: 500 })
  const notebook = page.getByRole('button', { name: 'For Sunday' })
  await notebook.click()
  // The fault has to stay in place until the first save has failed, so the test waits for the
  // rejection before lifting it.
  await expect.poll(() => saveEntry.mock.settledResults[0]?.type).toBe('rejected')
  await cloud.setFaults()
  await notebook.click()
  await expect.element(notebook).toHaveTextContent('Saved')
  await notebook.click()
  // Three clicks make two calls: the failed one and the successful one. The third finds the
  // notebook saved and does nothing.
  expect(saveEntry).toHaveBeenCalledTimes(2)
})

test('a consent that has run out can be given again, and what waited for it is saved', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const cloud = await startInBrowser('editor')
  const integrations = corvane.service('integrations')
  // Plays the part of the user who gives consent: the refusal is lifted first, then the service is
  // marked as connected.
  vi.spyOn(integrations, 'askReconnect').mockImplementation(async () => {
    await cloud.setFaults()
    await integrations.markAsConnected('evernote')
  })
  const refusal = { status: 403, body: '{"errorMessage":"Connect again"}' }
  await cloud.setFaults({ path: 'evernote/notebooks', ...refusal })
  await openPage(EvernotePage, 'evernote/entry-1')
  await page.getByRole('button', { name: 'Connect to Evernote' }).click()
  // Now the save itself is refused. One click has to be enough to get through the new consent to
  // "Saved".
  await cloud.setFaults({ path: 'evernote/note$', ...refusal })
  const notebook = page.getByRole('button', { name: 'For Sunday' })
  await notebook.click()
  await expect.element(notebook).toHaveTextContent('Saved')
})
