import { askWithin } from '../../core/base/ask-within'

const CONTACT_PATIENCE = 2000

const addresses = {
  general: 'support@tandro.example',
  team: 'team-support@tandro.example',
  marketIntelligence: 'market-intelligence@tandro.example',
}

/** Returns a link that opens the mail app with a message to our support, which includes who writes it. */
export async function buildSupportMailto({
  subject,
  text = '',
}: {
  subject?: string
  text?: string
} = {}): Promise<string> {
  const { name = '' } = corvane.service('profile').getUserInfo()
  const recipient = getRecipient()
  const copy = await askTeamContact()
  const hasCopy = copy && copy.toLowerCase() !== recipient

  return [
    `mailto:${recipient}?`,
    hasCopy ? `cc=${encodeURIComponent(copy)}&` : '',
    `subject=${encodeURIComponent(subject ?? `${name} // Tandro Support`)}`,
    `&body=${encodeURIComponent(`${text}\r\n\r\n--\r\n${describeWriter()}`)}`,
  ].join('')
}

function getRecipient(): string {
  if (corvane.isMarketIntelAccount()) return addresses.marketIntelligence
  return corvane.hasBusinessAccess() ? addresses.team : addresses.general
}

/**
 * The person whom the team has named for questions about the app. If they can't be loaded, the mail opens without them.
 */
async function askTeamContact(): Promise<string | undefined> {
  if (!corvane.hasBusinessAccess()) return undefined
  const contact = await askWithin(CONTACT_PATIENCE, corvane.service('enterprise').askSupportContact())
  return contact?.email?.trim()
}

function describeWriter(): string {
  const team = corvane.hasBusinessAccess() ? ` / ${corvane.getEnterpriseName()}` : ''
  return `userId: ${corvane.getUserId() ?? ''}${team} / Android`
}
