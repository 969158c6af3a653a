/*
 * Tests the page for saving an article in a real browser, against a cloud that is started before
 * each test and stopped after it. One test covers the suggested board and a failed removal, the
 * other the question asked before a duplicate is saved.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import { pageRoute } from '../../../model/address/page-route'
import { SaveEntryPage } from './SaveEntryPage'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

beforeEach(async () => {
  // Keeps errors and warnings out of the output, including those that the refused request may
  // cause.
  for (const level of ['error', 'warn'] as const) vi.spyOn(console, level).mockReturnValue()
  cloud = await startInBrowser('admin')
})

afterEach(() => {
  cloud.stop()
  vi.restoreAllMocks()
})

const row = (name: string) => page.getByRole('button', { name })

test('the board that the AI suggests stands first, and only there', async () => {
  await openPage(SaveEntryPage, pageRoute('saveEntry', 'copperfold/five-keyboards-for-small-hands+1:0='))
  const board = row('For the workshop')
  // The second tap would take it off again.
  await board.dblClick({ delay: 50 })
  // Two taps 50 ms apart must count as one, so the board ends up saved.
  await expect.element(board).toHaveTextContent('Saved')
  expect(document.querySelector('h2')?.parentElement).toHaveTextContent(
    'Tandro AI suggestion' + 'For the workshop',
  )

  const showError = vi.spyOn(corvane.service('toast'), 'showError')
  // From here on, requests to paths that begin with /v3/tags are refused.
  await cloud.setFaults({ path: '^/v3/tags', status: 403 })
  await board.click()
  await expect.poll(() => showError.mock.calls.length).toBe(1)
  // The click asked for removal. As that was refused, the row must still say so.
  await expect.element(board).toHaveTextContent('Saved')
})

test('a copy of an article is saved only by who insists', async () => {
  await openPage(SaveEntryPage, pageRoute('saveEntry', 'loose-ends/copy+1:0='))
  await row('Sunday reads').click()
  const insist = page.getByRole('button', { name: 'Save anyway' })
  await page.getByRole('button', { name: "No, don't add" }).click()
  await expect.element(insist).not.toBeInTheDocument()
  await expect.element(row('Sunday reads')).not.toHaveTextContent('Saved')

  // The refusal isn't remembered: a second tap asks again.
  await row('Sunday reads').click()
  await insist.click()
  await expect.element(row('Sunday reads')).toHaveTextContent('Saved')
  await expect.element(insist).not.toBeInTheDocument()
})
