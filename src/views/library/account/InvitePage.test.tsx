/*
 * Renders the invitation page with fake services, so that each test can decide how joining ends.
 * The mocks are shared, get their behaviour in the test that needs it, and are reset after each
 * one. The tests cover the heading for each outcome, the need for consent, and the report of a
 * failure.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import type { PageProps } from '../../../navigation/page-manager'
import { InvitePage } from './InvitePage'

const askJoinTeam = vi.fn()
const askOpenStartPage = vi.fn()
const showError = vi.fn()

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  fakeServices({
    enterprise: { askJoinTeam },
    profile: { getUserInfo: () => ({ fullName: 'Ada', email: 'ada@tea.test' }) },
    tabsManager: { askOpenStartPage },
    toast: { showError },
  })
})

afterEach(() => {
  vi.resetAllMocks()
  vi.unstubAllGlobals()
})

/**
 * The key carries the ending that the page cuts off, so the service has to receive 'key-1'.
 * Without a parent page, "Not now" leads to the start page.
 */
const props = {
  pageInfo: { key: 'key-1#_' },
  pageManager: { hasParentPage: () => false },
} as PageProps

// The second row shows that 'isDeleted' wins over a sign-in error, and the last one that such an
// error wins over 'inProgress'.
test.each([
  ['isDeleted', undefined, 'Invitation is no longer valid'],
  ['isDeleted', 'the code is old', 'Invitation is no longer valid'],
  ['isUsed', undefined, 'Invitation already used'],
  ['isUserOnDifferentTeam', undefined, 'Already on a team'],
  ['inProgress', 'the code is old', 'Something went wrong'],
])('an invitation that %s, after the sign-in error "%s"', async (status, loginError, title) => {
  askJoinTeam.mockResolvedValue(status)
  await render(<InvitePage {...props} loginError={loginError} />)
  await expect.element(page.getByRole('heading', { name: title })).toBeVisible()
  expect(askJoinTeam).toHaveBeenCalledExactlyOnceWith('key-1', expect.any(Function))
})

test('nobody joins a team without having said so', async () => {
  const joined = vi.fn()
  // The fake gets to joined() only when the consent promise resolves, which the "Join" button
  // does.
  askJoinTeam.mockImplementation(async (_key, askConsent) => {
    await askConsent('Halyard')
    joined()
    return 'inProgress'
  })
  await render(<InvitePage {...props} />)
  await expect.element(page.getByRole('heading', { name: 'Join Halyard?' })).toBeVisible()
  // Declining leaves that promise pending. The faked start page replaces nothing, so the question
  // is still there and "Join" can be tapped afterwards.
  await page.getByRole('button', { name: 'Not now' }).click()
  expect(askOpenStartPage).toHaveBeenCalledOnce()
  expect(joined).not.toHaveBeenCalled()
  await page.getByRole('button', { name: 'Join' }).click()
  // The question is gone after the consent, and 'inProgress' keeps the page loading.
  await expect.element(page.getByText('Loading')).toBeVisible()
  expect(joined).toHaveBeenCalledOnce()
})

test('a failure is told, with its reason', async () => {
  askJoinTeam.mockRejectedValue(new Error('the team is full'))
  await render(<InvitePage {...props} />)
  await expect.element(page.getByText('Failed to join team because the team is full')).toBeVisible()
  expect(showError).toHaveBeenCalledWith('Joining failed')
})
