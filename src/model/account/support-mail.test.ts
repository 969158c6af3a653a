/*
 * Pins down the finished mailto link: recipient, copy, subject, and the signature under the text.
 * Each test first calls `signIn`, which installs fake services and account data, and then asks for
 * a link. Together they cover a private reader, two team accounts whose contact does or doesn't
 * get a copy, and a contact request that fails.
 */
import { expect, test, vi } from 'vitest'
import { fakeServices } from '../../core/base/fake-services.testing'
import { buildSupportMailto } from './support-mail'

/**
 * An empty `team` also stands for no business access, so no contact is asked for and the signature
 * names no team.
 */
function signIn({ name = '', team = '', contact = '', isMarketIntelAccount = false }) {
  fakeServices(
    {
      profile: { getUserInfo: () => ({ name }) },
      enterprise: { askSupportContact: async () => ({ email: contact }) },
    },
    {
      getEnterpriseName: () => team,
      hasBusinessAccess: () => Boolean(team),
      isMarketIntelAccount: () => isMarketIntelAccount,
    },
  )
}

test('says who writes', async () => {
  signIn({ name: 'Reader' })
  expect(await buildSupportMailto()).toBe(
    'mailto:support@tandro.example?subject=Reader%20%2F%2F%20Tandro%20Support' +
      '&body=%0D%0A%0D%0A--%0D%0AuserId%3A%20ada%20%2F%20Android',
  )
})

test('the team’s contact gets a copy, unless the mail goes there anyway', async () => {
  // Business access is on as well, yet market intelligence is looked at first and decides the
  // recipient. The blanks around the contact are trimmed before encoding, or they would show up as
  // %20 in `cc`.
  signIn({ team: 'A & B', contact: ' boss@ab.test ', isMarketIntelAccount: true })
  expect(await buildSupportMailto({ subject: 'Hi', text: 'Help' })).toBe(
    'mailto:market-intelligence@tandro.example?cc=boss%40ab.test&subject=Hi' +
      '&body=Help%0D%0A%0D%0A--%0D%0AuserId%3A%20ada%20%2F%20A%20%26%20B%20%2F%20Android',
  )
  // Differs from the team's recipient in capitals only. The contact is lowercased before the
  // comparison, so nobody gets the mail twice.
  signIn({ team: 'A', contact: 'Team-Support@tandro.example' })
  expect(await buildSupportMailto()).not.toContain('cc=')
})

test('a cloud that can’t be reached keeps nobody from asking for help', async () => {
  signIn({ team: 'A' })
  vi.spyOn(console, 'warn').mockReturnValue()
  // Has to follow `signIn`, because it replaces a method on the service that was installed there.
  vi.spyOn(corvane.service('enterprise'), 'askSupportContact').mockRejectedValue(new Error('offline'))
  expect(await buildSupportMailto()).toContain('mailto:team-support@tandro.example?subject=')
})
