/*
 * Runs the settings page in a browser against a local cloud, signed in as the kind of user that a
 * test needs. Each test begins with open, which starts the services before the page, because the
 * page reads them while it renders. Results are checked in the preferences and services as well as
 * on the screen.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { askArrived, openPage } from '../../../../local/phone/open-page.testing'
import { getQuickBoards, getSwipeGestures } from '../../../model/stream/swipe-actions'
import { pageRegistry } from '../../../navigation/page-registry'
import { SelectTagPage } from '../saving/SelectTagPage'
import { SettingsPage } from './SettingsPage'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

beforeEach(() => {
  for (const level of ['error', 'log', 'warn'] as const) vi.spyOn(console, level).mockReturnValue()
  // Choosing a board leads to a second page, so the registry has to know that one too.
  pageRegistry.fill({ 'SelectTagPage.tsx': async () => SelectTagPage })
})

afterEach(async () => {
  // The flush is awaited before the stop, while the services are still running.
  await corvane.askFlush()
  corvane.stop('the test has ended')
  vi.restoreAllMocks()
})

/**
 * The exact match keeps a short name such as "Back" from also finding buttons whose longer names
 * contain it.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })

async function open(member: Parameters<typeof startInBrowser>[0]) {
  cloud = await startInBrowser(member)
  await openPage(SettingsPage, 'settings')
}

test('a choice counts at once', async () => {
  await open('admin')
  await page
    .getByRole('group', { name: 'Default sort' })
    .getByRole('radio', { name: 'Oldest' })
    .click({ force: true })
  // Read without polling, because the change handler of the row sets the preference directly.
  expect(corvane.service('preferences').getPreference('entrySort')).toBe('oldest')
})

test('a swipe saves to the board that was chosen for it, until it does something else', async () => {
  await open('admin')
  const choose = async (action: string) => {
    const drawer = page.getByRole('dialog')
    // Waits until the drawer has no running animations, so the click doesn't meet a moving target.
    await expect.poll(() => drawer.element().getAnimations()).toEqual([])
    await drawer.getByRole('radio', { name: action, exact: true }).click({ force: true })
    await expect.element(drawer).not.toBeInTheDocument()
  }
  await button('Read later').click()
  await choose('Save to Board (Quick)')
  await expect.element(button('Back')).toBeVisible()
  await askArrived()
  // Goes back without choosing a board. The swipe then has its new action but no board, which
  // shows as "Not set".
  await button('Back').click()
  await button('Not set').click()
  await button('Good ideas').click()
  await expect.element(button('Good ideas')).toBeVisible()
  // The action and its board are stored apart, both under the same half of the swipe.
  expect([getSwipeGestures().rightHalf, getQuickBoards().rightHalf]).toEqual([
    'saveToBoardQuick',
    'enterprise/halyard/tag/ideas',
  ])

  await button('Save to Board (Quick)').click()
  await choose('Read later')
  // Choosing another action also clears the board that belonged to the old one.
  expect(getQuickBoards().rightHalf).toBe('')
})

test('an account is kept by whoever thinks better of it in time, and else erased', async () => {
  await open('loner')
  const erase = vi.spyOn(corvane.service('profile'), 'askEraseAccount')
  const confirm = async () => {
    await button('Delete account').click()
    await button('Delete my account and all my data').click()
    const field = page.getByRole('textbox')
    // The space at the end must keep the button disabled, as the text is compared exactly.
    await field.fill('DELETE ')
    await expect.element(button('Confirm account deletion')).toBeDisabled()
    await field.fill('DELETE')
    await button('Confirm account deletion').click()
  }
  await confirm()
  // Comes within the time to reconsider, so the timer ends with the drawer and no request is sent.
  await button('Keep my account').click()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()

  await cloud.setFaults({
    method: 'DELETE',
    path: '^/v3/profile$',
    delay: 500,
    status: 500,
    body: '{"errorMessage":"not today"}',
  })
  await confirm()
  await expect.element(button('Keep my account')).toBeDisabled()
  await expect.element(page.getByText('not today')).toBeVisible()
  // Two confirmations, one call: the first was taken back during the wait, and only the second
  // reached the service.
  expect(erase).toHaveBeenCalledOnce()
  await expect.element(button('Keep my account')).toBeEnabled()
  await cloud.setFaults()
  // The field still holds "DELETE" after the failure, so the button works without typing again.
  await button('Confirm account deletion').click()
  await expect.poll(() => corvane.getUserId()).toBeUndefined()
})

test('a member of a team has to leave it first', async () => {
  await open('viewer')
  await button('Delete account').click()
  await expect.element(page.getByText('Please have an admin remove you')).toBeVisible()
  await expect.element(button('Delete my account and all my data')).toBeDisabled()
})
