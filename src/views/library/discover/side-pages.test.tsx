/*
 * Checks two pages beside the tabs of the discover page. The boards of a team must recover from a
 * failed load and cope with a lost answer, and the starter kit must hand its own route to the
 * sign-up flow. Each test starts its own cloud, which is stopped afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import { StarterKitPage } from './StarterKitPage'
import { DiscoverBoardsPage } from './team/DiscoverBoardsPage'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

// `void` matters here: Vitest runs a function returned from `beforeEach` as a cleanup, and a spy
// is a function.
beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())

afterEach(() => {
  cloud.stop()
  vi.restoreAllMocks()
})

const button = (name: string) => page.getByRole('button', { name, exact: true })

test('the boards of the team can be tried again; only admins add to them', async () => {
  cloud = await startInBrowser('editor')
  await cloud.setFaults({ path: '/v3/enterprise/tags', status: 500 })
  await openPage(DiscoverBoardsPage, 'discoverBoards')
  await expect.element(page.getByText('Something went wrong')).toBeVisible()
  await cloud.setFaults()
  await button('Reload').click()
  await expect.element(button('Good ideas 3 members')).toBeVisible()
  // An editor can follow boards but is no admin, so the button for new ones must be missing.
  await expect.element(button('New')).not.toBeInTheDocument()
  // It was done, and only the answer is missing.
  await cloud.setFaults({ method: 'DELETE', path: '/v3/subscriptions/tags', lost: true })
  await button('Unfollow Pier').click()
  await expect.element(button('Follow Pier')).toBeVisible()
})

test('who signs up to follow a starter kit finds it again', async () => {
  // Started without an account, so the user is signed out.
  cloud = await startInBrowser()
  const startFlow = vi.spyOn(corvane.service('auth'), 'startFlow').mockReturnValue()
  await openPage(StarterKitPage, 'starterKit/securityNews')
  await button('Follow all').click()
  expect(startFlow).toHaveBeenCalledExactlyOnceWith('signup', 'starterKit/securityNews')
})
