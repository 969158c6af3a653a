import { Durations } from '../../../src/model/time/durations.ts'
import { type Account, newAccount } from '../accounts.ts'
import { type Entry, findByTitle } from '../articles/entry-seeds.ts'
import { hash } from '../pictures/random.ts'
import { localPapers } from './other-source-seeds.ts'
import { smallPapers, townPapers } from './small-paper-seeds.ts'
import type { Source } from './source-seeds.ts'

const { day } = Durations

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
  const person = (id: string, email: string, provider: string, age: number, more: Partial<Account>) => {
    const created = now - age * day
    return { ...newAccount(email, provider, id), created, lastSignIn: created, ...more }
  }

  const accounts: Account[] = [
    person(cast.admin, 'mira@halyard.example', 'Google', 900, {
      teamId: 'halyard',
      role: 'admin',
      details: { fullName: 'Mira Sollen', picture: portraitOf('mira'), windowsLiveConnected: true },
      copies: new Map([
        [
          findByTitle(entries, 'Eleven lines that sort').id,
          { OneNote: 'https://www.onenote.com/notebooks/workshop/queue' },
        ],
      ]),
      preferences: new Map([
        ['favoritesOrderingId', '["user/mira/category/Slow news"]'],
        ['theme.mobile', 'auto'],
        ['my/density.mobile', 'compact'],
        // This folder stands open in the drawer.
        ['user/mira/category/cities', 'show'],
      ]),
      ...readingOf(entries, now, ['The chip plant that', 'A budget that fits'], Object.values(localPapers)),
      feedback: new Map([
        [findByTitle(entries, 'Thirty pictures').id, { reason: 'user', description: 'other' }],
      ]),
    }),
    person(cast.editor, 'ada@halyard.example', 'TandroLogin', 610, {
      teamId: 'halyard',
      role: 'editor',
      details: {
        fullName: 'Ada Fenwright',
        picture: portraitOf('ada'),
        instapaperConnected: true,
        evernoteConnected: true,
      },
      copies: new Map([
        [
          findByTitle(entries, 'A map of every place').id,
          { Instapaper: 'https://www.instapaper.com/read/481516' },
        ],
      ]),
      ...readingOf(entries, now, ['The last tram of', 'What a forgotten canal']),
    }),
    person(cast.viewer, 'jonas@halyard.example', 'SAML', 140, {
      teamId: 'halyard',
      role: 'viewer',
      details: { fullName: 'Jonas Brakel', picture: portraitOf('jonas'), instapaperConnected: true },
      expiredConsents: new Set(['instapaper']),
    }),
    // Has never told anybody a name.
    person('lars', 'lars@halyard.example', 'TandroLogin', 45, {
      teamId: 'halyard',
      role: 'editor',
      details: {},
    }),
    person(cast.loner, 'tomas@quayside.example', 'TandroLogin', 320, {
      details: { fullName: 'Tomas Reedling' },
      ...readingOf(entries, now, []),
    }),
    person(cast.newcomer, 'noor@firstlight.example', 'Facebook', 0, { details: { fullName: 'Noor Vasari' } }),
    person(cast.analyst, 'petra@bastion.example', 'TandroLogin', 400, {
      teamId: 'bastion',
      role: 'admin',
      entitlements: { withThreatIntelligence: true },
      details: { fullName: 'Petra Lindhag', picture: portraitOf('petra') },
      // One of the two has another name by now.
      preferences: new Map([
        ['favoritesOrderingId', '["nlp/f/entity/gz:ta:paper-heron","nlp/f/entity/gz:mal:tin-lantern"]'],
      ]),
    }),
    // One person with two logins, who has forgotten the first.
    ...['TandroLogin', 'WindowsLive'].map((provider, place) =>
      person(`lou-${provider}`, 'lou@twofold.example', provider, 200 - place * 100, {
        details: { fullName: 'Lou Twofold' },
      }),
    ),
  ]
  // Only one of them has not yet heard what is new.
  for (const { id, preferences } of accounts) {
    if (id !== cast.viewer) preferences.set('newFeaturesLastClickTime', now)
  }
  return new Map(accounts.map((account) => [account.id, account]))
}

function portraitOf(name: string): string {
  return `local-cloud:/pictures/people/${name}.svg`
}

const unfollowed = new Set<string | undefined>(
  [...Object.values(smallPapers), ...townPapers].map(({ id }) => id),
)

/** A regular reader: some of the last two weeks, all that is older, and what is named here: articles and whole sources. */
function readingOf(
  entries: Map<string, Entry>,
  now: number,
  headlines: string[],
  finished: Source[] = [],
): Pick<Account, 'reads' | 'history'> {
  const read = [...entries.values()].filter(({ id, title = '', crawled, origin }) => {
    if (unfollowed.has(origin.streamId)) return false
    const age = (now - crawled) / day
    const isNamed =
      headlines.some((start) => title.startsWith(start)) ||
      finished.some((source) => source.id === origin.streamId)
    return age > 14 || (age > 1 && hash(id) % 3 === 0) || isNamed
  })
  const reads = new Map(read.map(({ id, crawled }) => [id, Math.min(now, crawled + 2 * Durations.hour)]))
  return { reads, history: new Map(reads) }
}
