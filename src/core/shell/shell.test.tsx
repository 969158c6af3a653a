import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { fakeServices } from '../base/fake-services.testing'
import type { ShellPlugins } from './plugins'
import { googleNativeLogin, openUrl, shareUrl } from './shell'

const preferences = { getPreference: vi.fn() }
const toast = { showError: vi.fn() }
const auth = { finishGoogleNativeAuth: vi.fn(), finishWithError: vi.fn() }

beforeEach(() => {
  vi.clearAllMocks()
  fakeServices({ auth, preferences, toast })
})

test('opens addresses in the browser that the user prefers, unless the caller knows better', async () => {
  // Each row holds the preference, the mode passed and the browser expected. An undefined mode
  // becomes "auto", which asks the preference; anything but "system" there, even nothing, means
  // the browser inside the app.
  const cases = [
    ['system', undefined, 'system'],
    ['in-app', undefined, 'in-app'],
    [undefined, undefined, 'in-app'],
    ['system', 'in-app', 'in-app'],
  ] as const
  for (const [preferred, mode, browser] of cases) {
    preferences.getPreference.mockReturnValue(preferred)
    await openUrl('https://news.test/', mode)
    expect(phone.asked.opened.at(-1)).toEqual({ url: 'https://news.test/', browser })
    phone.pressBack()
  }
})

test('mails and calls go to the apps for them, whatever browser the user prefers', async () => {
  // In the second pair the leading space and line break go, TEL becomes lower case and both inner
  // spaces turn into %20.
  const cases = [
    ['mailto:desk@news.test?subject=Ferry', 'mailto:desk@news.test?subject=Ferry'],
    [' \nTEL:+49 30 1234', 'tel:+49%2030%201234'],
  ] as const
  // Set to the other browser, so that "system" below can only come from the kind of address.
  preferences.getPreference.mockReturnValue('in-app')
  for (const [link, url] of cases) {
    await openUrl(link)
    expect(phone.asked.opened.at(-1)).toEqual({ url, browser: 'system' })
    phone.pressBack()
  }
  expect(toast.showError).not.toHaveBeenCalled()

  vi.spyOn(standIns?.AppLauncher as ShellPlugins['AppLauncher'], 'openUrl').mockResolvedValueOnce({
    completed: false,
  })
  await openUrl('tel:+49301234')
  expect(toast.showError).toHaveBeenCalledExactlyOnceWith('No app on your phone can open this')
})

test('opens nothing that could run as a script or pass for a page of ours', async () => {
  // Counted beforehand, so that what earlier tests opened does not matter.
  const opened = phone.asked.opened.length
  // Spaces, control characters and line breaks are here because URL parsers drop them and would
  // still read "javascript:". The last one mentions tel only in its fragment; its scheme is
  // intent.
  const refused = [
    'javascript:alert(1)',
    ' \u0001JavaScript:alert(1)',
    'java\nscript:alert(1)',
    'data:text/html,<h1>Log in</h1>',
    'vbscript:x',
    'blob:https://news.test/1',
    'sms:+49301234',
    'intent://news.test#Intent;scheme=tel;end',
  ]
  for (const url of refused) await openUrl(url, 'system')
  expect(toast.showError.mock.calls).toEqual(refused.map(() => ['Invalid url']))
  expect(phone.asked.opened).toHaveLength(opened)
})

test('leaving the share sheet is no failure, a broken one is', async () => {
  // Not awaited yet: the promise settles only after the click on Cancel.
  const sharing = shareUrl('A title', 'https://news.test/')
  await page.getByRole('button', { name: 'Cancel' }).click()
  await sharing
  expect(phone.asked.shared).toEqual([{ title: 'A title', url: 'https://news.test/' }])

  // Only the message "Share canceled" is swallowed, so this one has to reach the caller.
  vi.spyOn(standIns?.Share as ShellPlugins['Share'], 'share').mockRejectedValue(new Error('no room'))
  await expect(shareUrl('A title', 'https://news.test/')).rejects.toThrow('no room')
})

test('signs in with the account that was chosen, and tells when none was', async () => {
  const signingIn = googleNativeLogin()
  await page.getByRole('button', { name: 'Mira' }).click()
  await signingIn
  const email = 'mira@halyard.example'
  expect(auth.finishGoogleNativeAuth).toHaveBeenCalledWith({
    auth: expect.any(String),
    googleId: email,
    userEmail: email,
    tokenType: 'idToken',
  })

  const givingUp = googleNativeLogin()
  await page.getByRole('button', { name: 'Cancel' }).click()
  // Resolves despite the cancelling, since the error goes to the auth service and not to the
  // caller.
  await givingUp
  expect(auth.finishWithError).toHaveBeenCalledWith(new Error('Sign-in was cancelled'))
})
