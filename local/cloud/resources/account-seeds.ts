import type { Account } from '../accounts.ts'

const day = 86_400_000

/** Who lives in every world, by what a test or a visitor wants to be. */
export const cast = {
  admin: 'mira',
  editor: 'ada',
  viewer: 'jonas',
  loner: 'tomas',
  newcomer: 'noor',
  analyst: 'petra',
} as const

export function seedAccounts(now: number): Map<string, Account> {
  const accounts: Omit<Account, 'lastSignIn'>[] = [
    {
      id: cast.admin,
      email: 'mira@halyard.example',
      provider: 'Google',
      created: now - 900 * day,
      teamId: 'halyard',
      role: 'admin',
      details: { fullName: 'Mira Sollen', picture: person('mira') },
      preferences: new Map(),
    },
    {
      id: cast.editor,
      email: 'ada@halyard.example',
      provider: 'TandroLogin',
      created: now - 610 * day,
      teamId: 'halyard',
      role: 'editor',
      details: { fullName: 'Ada Fenwright', picture: person('ada') },
      preferences: new Map(),
    },
    {
      id: cast.viewer,
      email: 'jonas@halyard.example',
      provider: 'SAML',
      created: now - 140 * day,
      teamId: 'halyard',
      role: 'viewer',
      details: { fullName: 'Jonas Brakel', picture: person('jonas') },
      preferences: new Map(),
    },
    {
      id: cast.loner,
      email: 'tomas@quayside.example',
      provider: 'TandroLogin',
      created: now - 320 * day,
      details: { fullName: 'Tomas Reedling' },
      preferences: new Map(),
    },
    {
      id: cast.newcomer,
      email: 'noor@firstlight.example',
      provider: 'Facebook',
      created: now,
      details: { fullName: 'Noor Vasari' },
      preferences: new Map(),
    },
    {
      id: cast.analyst,
      email: 'petra@bastion.example',
      provider: 'TandroLogin',
      created: now - 400 * day,
      teamId: 'bastion',
      role: 'admin',
      entitlements: { withThreatIntelligence: true },
      details: { fullName: 'Petra Lindhag', picture: person('petra') },
      preferences: new Map(),
    },
  ]
  return new Map(accounts.map((account) => [account.id, { ...account, lastSignIn: account.created }]))
}

function person(name: string): string {
  return `local-cloud:/pictures/people/${name}.svg`
}
