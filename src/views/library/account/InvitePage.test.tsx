import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import type { PageProps } from '../../../navigation/page-manager'
import { InvitePage } from './InvitePage'

const askJoinTeam = vi.fn()
const showError = vi.fn()

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  fakeServices({
    enterprise: { askJoinTeam },
    profile: { getUserInfo: () => ({ fullName: 'Ada', email: 'ada@tea.test' }) },
    toast: { showError },
  })
})

afterEach(() => {
  vi.resetAllMocks()
  vi.unstubAllGlobals()
})

const props = { pageInfo: { key: 'key-1#_' } } as PageProps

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
  expect(askJoinTeam).toHaveBeenCalledExactlyOnceWith('key-1')
})

test('a failure is told, with its reason', async () => {
  askJoinTeam.mockRejectedValue(new Error('the team is full'))
  await render(<InvitePage {...props} />)
  await expect.element(page.getByText('Failed to join team because the team is full')).toBeVisible()
  expect(showError).toHaveBeenCalledWith('Joining failed')
})
