import { joinList } from '../text/joined-list'

/** An indicator of compromise in an article. */
export interface IocMention {
  type: string
  /** Two mentions with the same text are the same indicator. */
  canonical: string
}

/** How many indicators there are of each kind. */
export type IocCounts = Readonly<Record<string, number>>

/** The singular and plural name of each kind. */
const kindNames: Readonly<Record<string, [one: string, several: string]>> = {
  domain: ['domain', 'domains'],
  hash: ['hash', 'hashes'],
  emailAddress: ['email address', 'email addresses'],
  ip: ['IP', 'IPs'],
  url: ['URL', 'URLs'],
  filePath: ['file path', 'file paths'],
  registryKey: ['registry key', 'registry keys'],
}

/** "IoC > 2 domains and 1 hash". Returns nothing when the article has no indicators. */
export function getIocSummaryLabel({
  mentions,
  mentionCounts,
}: {
  mentions?: IocMention[]
  mentionCounts?: IocCounts
}): string | undefined {
  const counts = mentions?.length ? countIocsByType(mentions) : mentionCounts
  return counts && `IoC > ${formatIocCounts(counts)}`
}

export function countIocsByType(mentions: readonly IocMention[]): IocCounts {
  const seen = new Set<string>()
  const counts: Record<string, number> = {}
  for (const { canonical, type } of mentions) {
    if (!seen.has(canonical)) counts[type] = (counts[type] ?? 0) + 1
    seen.add(canonical)
  }
  return counts
}

export function formatIocCounts(counts: IocCounts): string {
  const pieces = Object.entries(counts).map(([type, count]) => {
    const [one, several] = kindNames[type] ?? [type, type]
    return `${count} ${count > 1 ? several : one}`
  })
  return joinList(pieces)
}
