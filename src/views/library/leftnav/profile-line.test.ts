/*
 * Checks the two lines that describe an account, who it is and how it signed in, with one row for
 * each way that a handle, an address, a provider label or a team can win.
 */
import { expect, test } from 'vitest'
import { describeIdentity, describeSignIn } from './profile-line'

const ada = { email: 'ada@halyard.example', fullName: 'Ada Fenwright', twitter: 'adafen' }
const team = { enterpriseName: 'halyard', enterpriseDescription: 'Halyard & Sons' }

// Without an address or handle, the full name is used. WindowsLive has a label, which beats the
// team; SAML has none, so the team is named, by its description if there is one.
test.each([
  [ada, 'Google', 'ada@halyard.example', 'Logged in via Google'],
  [ada, 'Twitter', '@adafen', 'Logged in via Twitter'],
  [{ fullName: 'Ada' }, 'Twitter', 'Ada', 'Logged in via Twitter'],
  [{ ...ada, ...team }, 'WindowsLive', 'ada@halyard.example', 'Logged in via Microsoft'],
  [{ ...ada, ...team }, 'SAML', 'ada@halyard.example', 'Team Halyard & Sons'],
  [{ ...ada, enterpriseName: 'halyard' }, undefined, 'ada@halyard.example', 'Team halyard'],
  [ada, 'SAML', 'ada@halyard.example', 'Logged in via SAML'],
  [ada, undefined, 'ada@halyard.example', 'Logged in via Unknown'],
])('%j by %s is %s, %s', (profile, provider, identity, signIn) => {
  expect(describeIdentity(profile, provider)).toBe(identity)
  expect(describeSignIn(profile, provider)).toBe(signIn)
})
