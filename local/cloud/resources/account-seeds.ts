import type { Account } from '../accounts.ts'
import type { Entry } from '../articles/entry-seeds.ts'
import { hash } from '../pictures/random.ts'

const day = 86_400_000

/** Who lives in every world, by what a test or a visitor wants to be. */
export const cast = {
  admin: 'mira',
  editor: 'ada',
  viewer: 'jonas',
  /** Has no team. */
  loner: 'tomas',
  /** Signed up a moment ago and follows nothing. */
  newcomer: 'noor',
  /** Looks for threats, in a team of her own. */
  analyst: 'petra',
} as const

export function seedAccounts(now: number, entries: Map<string, Entry>): Map<string, Account> {
  const accounts: Omit<Account, 'lastSignIn'>[] = [
    {
      id: cast.admin,
      email: 'mira@halyard.example',
      provider: 'Google',
      created: now - 900 * day,
      teamId: 'halyard',
      role: 'admin',
      details: { fullName: 'Mira Sollen', picture: portraitOf('mira') },
      preferences: new Map([['favoritesOrderingId', '["user/mira/category/Slow news"]']]),
      reads: readingOf(entries, now, ['The chip plant that', 'A budget that fits']),
    },
    {
      id: cast.editor,
      email: 'ada@halyard.example',
      provider: 'TandroLogin',
      created: now - 610 * day,
      teamId: 'halyard',
      role: 'editor',
      details: { fullName: 'Ada Fenwright', picture: portraitOf('ada') },
      preferences: new Map(),
      reads: readingOf(entries, now, ['The last tram of', 'What a forgotten canal']),
    },
    {
      id: cast.viewer,
      email: 'jonas@halyard.example',
      provider: 'SAML',
      created: now - 140 * day,
      teamId: 'halyard',
      role: 'viewer',
      details: { fullName: 'Jonas Brakel', picture: portraitOf('jonas') },
      preferences: new Map(),
      reads: new Map(),
    },
    {
      id: cast.loner,
      email: 'tomas@quayside.example',
      provider: 'TandroLogin',
      created: now - 320 * day,
      details: { fullName: 'Tomas Reedling' },
      preferences: new Map(),
      reads: readingOf(entries, now, []),
    },
    {
      id: cast.newcomer,
      email: 'noor@firstlight.example',
      provider: 'Facebook',
      created: now,
      details: { fullName: 'Noor Vasari' },
      preferences: new Map(),
      reads: new Map(),
    },
    {
      id: cast.analyst,
      email: 'petra@bastion.example',
      provider: 'TandroLogin',
      created: now - 400 * day,
      teamId: 'bastion',
      role: 'admin',
      entitlements: { withThreatIntelligence: true },
      details: { fullName: 'Petra Lindhag', picture: portraitOf('petra') },
      // One of the two has another name by now.
      preferences: new Map([
        ['favoritesOrderingId', '["nlp/f/entity/gz:ta:paper-heron","nlp/f/entity/gz:mal:tin-lantern"]'],
      ]),
      reads: new Map(),
    },
    // One person with two logins, who has forgotten the first.
    ...['TandroLogin', 'WindowsLive'].map((provider, place) => ({
      id: `lou-${provider}`,
      email: 'lou@twofold.example',
      provider,
      created: now - (200 - place * 100) * day,
      details: { fullName: 'Lou Twofold' },
      preferences: new Map(),
      reads: new Map(),
    })),
  ]
  return new Map(accounts.map((account) => [account.id, { ...account, lastSignIn: account.created }]))
}

function portraitOf(name: string): string {
  return `local-cloud:/pictures/people/${name}.svg`
}

/** A regular reader: some of the last two weeks, all that is older, and what is named here. */
function readingOf(entries: Map<string, Entry>, now: number, headlines: string[]): Map<string, number> {
  const read = [...entries.values()].filter(({ id, title = '', crawled }) => {
    const age = (now - crawled) / day
    return age > 14 || (age > 1 && hash(id) % 3 === 0) || headlines.some((start) => title.startsWith(start))
  })
  return new Map(read.map(({ id, crawled }) => [id, Math.min(now, crawled + 2 * 3_600_000)]))
}
