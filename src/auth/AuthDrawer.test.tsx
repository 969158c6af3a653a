/*
 * Drives the sign-in drawer through its buttons and checks what it hands to `auth.continueFlow`
 * and when it closes. The auth service, the toast and the user id are mocks, so each test decides
 * what the cloud answers. `submitEmail` walks the e-mail path up to the point where that answer
 * matters.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../ui/theme/theme.css'
import { fakeServices } from '../core/base/fake-services.testing'
import type { SignInFlow } from '../core/base/ui-store'
import { Resize } from '../core/device/resize'
import { AuthDrawer } from './AuthDrawer'

const email = 'ada@tea.test'
const auth = { askSuggestedProvider: vi.fn(), continueFlow: vi.fn() }
const toast = { showError: vi.fn() }
const getUserId = vi.fn()
const onClose = vi.fn()
const button = (name: string) => page.getByRole('button', { name })

beforeEach(() => {
  // Drops answers as well as calls, so `getUserId` gives undefined and nobody is signed in unless
  // a test says so.
  vi.resetAllMocks()
  fakeServices({ auth, profile: {}, resize: new Resize(), toast }, { getUserId })
  const container = document.createElement('div')
  container.id = 'drawer-container'
  document.body.append(container)
  // Vitest runs a function returned from `beforeEach` as cleanup after the test.
  return () => container.remove()
})

async function submitEmail(flow: SignInFlow) {
  await render(<AuthDrawer initialFlow={flow} onClose={onClose} />)
  await button('with Email').click()
  await page.getByPlaceholder('Enter your email').fill(email)
  await button('Next').click()
}

test.each([
  ['signup', undefined, 'signup'],
  ['signin', undefined, 'signin'],
  // The address has an account already, which is all that signing up could give.
  ['signup', 'tandro', 'signin'],
  ['signin', 'tandro', 'signin'],
] as const)('%s by e-mail, the cloud suggests %s: %s', async (flow, suggestedProvider, expected) => {
  auth.askSuggestedProvider.mockResolvedValue({ suggestedProvider, tandroLoginExists: !!suggestedProvider })
  await submitEmail(flow)
  // The answer arrives asynchronously. Once the drawer has closed, the flow must already have been
  // continued, so the next check doesn't poll.
  await expect.poll(() => onClose.mock.calls.length).toBe(1)
  expect(auth.continueFlow.mock.calls).toEqual([[expected, 'tandro', email]])
})

// Columns: flow at the start, whether a login of ours exists, the button offered beside Google,
// and the flow it continues. Signing in without such a login turns into signing up.
test.each([
  ['signin', true, 'log in with Tandro', 'signin'],
  ['signin', false, 'create a new account', 'signup'],
  ['signup', true, 'create a new account', 'signup'],
] as const)(
  '%s, known under Google, with a login of ours: %s',
  async (flow, tandroLoginExists, label, expected) => {
    auth.askSuggestedProvider.mockResolvedValue({ suggestedProvider: 'google', tandroLoginExists })
    await submitEmail(flow)
    await expect.element(button(label)).toBeVisible()
    // The question has to take the focus, not just appear.
    expect(document.activeElement).toHaveTextContent('Log in with Google?')
    await button(label).click()
    expect(auth.continueFlow.mock.calls).toEqual([[expected, 'tandro', email]])
  },
)

test('when the cloud does not answer, the address can be sent again', async () => {
  // Fails once, then answers without a suggestion, which lets the flow continue with no question
  // asked.
  auth.askSuggestedProvider.mockRejectedValueOnce(new Error('no connection')).mockResolvedValue({})
  await submitEmail('signin')
  await expect.poll(() => toast.showError.mock.calls.length).toBe(1)
  // The address isn't typed again: the form must have kept it.
  await button('Next').click()
  await expect.poll(() => auth.continueFlow.mock.calls.length).toBe(1)
})

test('goes away when an earlier sign-in succeeds after all', async () => {
  await render(<AuthDrawer initialFlow="signin" onClose={onClose} />)
  // Set before the event fires, so that the id is there for whoever asks on hearing it.
  getUserId.mockReturnValue('ada')
  corvane.service('profile').fire('onProfileChanged', undefined)
  await expect.poll(() => onClose.mock.calls.length).toBe(1)
})

test('other ways to log in give way to signing up', async () => {
  await render(<AuthDrawer initialFlow="signin" onClose={onClose} />)
  await button('other ways to log in').click()
  await expect.element(button('Log in with Facebook')).toBeVisible()
  // Switches the flow inside the open drawer; the provider buttons must then be worded for signing
  // up.
  await button('Sign up').click()
  await expect.element(button('Sign up with Google')).toBeVisible()
})
