/*
 * Decides which one or two reasons are shown for an entry, and what they say. chooseChips takes
 * the first kind in the list whose condition holds, then lets chooseSecond add another by rules of
 * its own. Conditions and labels are tables by kind, so the compiler demands an entry in both for
 * a new kind. Keywords are the exception: they have no single label, and listMatchedParts yields
 * their parts.
 */
import { ReadLaterIntegrations } from '../../../model/account/integrations'
import type { LayerPart } from '../../../model/ai/layer'
import { filterKeywordParts } from '../../../model/ai/layers-text'
import { getCvssLabel } from '../../../model/ai/vulnerability'
import type { JSONEntry } from '../../../model/entry/entry'
import type { EntryTag } from '../../../model/entry/entry-json'
import { getEntryMeme, hasInsightEntities } from '../../../model/entry/entry-labels'
import { truncate } from '../../../model/text/shorten'

/** Why an article is of interest. The first reason that holds goes first. */
const chipKinds = [
  'feedback',
  'board',
  'instapaper',
  'evernote',
  'readLater',
  'priority',
  'aiFeed',
  'cvss',
  'keywords',
  'meme',
  'subreddit',
  'keywordAlert',
] as const
/**
 * Derived from the list above, where the position of a kind is also its rank.
 */
export type ChipKind = (typeof chipKinds)[number]

/** These say all there is to say, so no second chip follows. */
const lonelyKinds: readonly ChipKind[] = ['keywords', 'meme', 'subreddit', 'keywordAlert']

export interface ChipOptions {
  hideBoardLabel?: boolean
  hideMeme?: boolean
  showKeywordMarker?: boolean
  showSecondarySourceMarker?: boolean
}

export function chooseChips(entry: JSONEntry, options: ChipOptions): { first?: ChipKind; second?: ChipKind } {
  // Conditions may return a tag, a string or a number, as only the truth of the result counts.
  const first = chipKinds.find((kind) => conditions[kind](entry, options))
  const hasSecond = first && !lonelyKinds.includes(first)
  return { first, second: hasSecond ? chooseSecond(entry, options) : undefined }
}

/**
 * Never repeats the first kind. For a prioritized entry that is priority or one ranked before it,
 * and none of those is offered here. Otherwise cvss is offered only together with aiFeed, which
 * ranks before it, and the remaining kinds are lonely ones that don't get this far.
 */
function chooseSecond(entry: JSONEntry, options: ChipOptions): ChipKind | undefined {
  const holds = (kind: ChipKind) => conditions[kind](entry, options)
  if (entry.isPrioritized()) {
    const source = (['cvss', 'aiFeed', 'subreddit'] as const).find(holds)
    if (source) return source
    // Looks at the term itself and not at the condition, so a prioritized entry gets this chip
    // without showKeywordMarker.
    if (entry.metadata.prettyTerm) return 'keywordAlert'
  }
  // An AI feed with a vulnerability shows the vulnerability, even if keywords match too.
  if (holds('aiFeed') && holds('cvss')) return 'cvss'
  return (['keywords', 'meme'] as const).find(holds)
}

/** What must hold for each reason. */
export const conditions: Record<ChipKind, (entry: JSONEntry, options: ChipOptions) => unknown> = {
  feedback: (entry) => entry.getFeedback(),
  board: (entry, { hideBoardLabel }) => !hideBoardLabel && getFirstBoard(entry),
  instapaper: (entry) => entry.getDecoration(ReadLaterIntegrations.instapaper),
  evernote: (entry) => entry.getDecoration(ReadLaterIntegrations.evernote),
  readLater: (entry, { hideBoardLabel }) => !hideBoardLabel && entry.isQuicklisted(),
  priority: (entry) => entry.isPrioritized(),
  // Any of three grounds will do, and only the first depends on the option.
  aiFeed: (entry, { showSecondarySourceMarker }) =>
    (showSecondarySourceMarker && entry.isFromWebAlertSource()) ||
    entry.showEntityCauseLabel(entry.getMostRelevantAlert()?.searchTerms?.parts) ||
    entry.hasIoCMentions(),
  cvss: (entry) => corvane.isThreatIntelAccount() && entry.showCVSS(),
  // Asks the same function that drawChip draws from, so a chosen keywords chip has at least one
  // part.
  keywords: (entry) => listMatchedParts(entry).length > 0,
  meme: (entry, { hideMeme }) => !hideMeme && getEntryMeme(entry),
  subreddit: (entry, { showSecondarySourceMarker }) =>
    showSecondarySourceMarker && entry.metadata.redditPost?.subredditName,
  keywordAlert: (entry, { showKeywordMarker }) => showKeywordMarker && entry.metadata.prettyTerm,
}

/** What the chip says; one that has nothing to say is left out. */
export function getChipLabel(kind: Exclude<ChipKind, 'keywords'>, entry: JSONEntry): string | undefined {
  return chipLabels[kind](entry)
}

const chipLabels: Record<Exclude<ChipKind, 'keywords'>, (entry: JSONEntry) => string | undefined> = {
  feedback: () => 'Less like this',
  board: (entry) => getFirstBoard(entry)?.label,
  instapaper: () => 'Instapaper',
  evernote: () => 'Evernote',
  readLater: () => 'Read later',
  priority: (entry) => entry.getPriorityLabel(),
  aiFeed: (entry) => truncate(entry.getWebAlertLabel() ?? '', 40),
  cvss: (entry) => getCvssLabel(entry.getTopVulnerability()?.vulnerabilityInfo, entry.getPrioritySeverity()),
  meme: (entry) => {
    // A meme without an id gets no label and so no chip, as the id is also what a tap needs to
    // open its page.
    const meme = getEntryMeme(entry)
    return meme?.id && meme.label
  },
  // Relies on the condition having found a name, for the text is built without another check.
  subreddit: (entry) => `Shared in ${entry.metadata.redditPost?.subredditName}`,
  keywordAlert: (entry) => entry.metadata.prettyTerm,
}

/**
 * Tags of the enterprise go before personal ones. The first item of an empty list is undefined,
 * which leads on to the next list.
 */
export function getFirstBoard(entry: JSONEntry): EntryTag | undefined {
  return entry.listEnterpriseTags()[0] ?? entry.listPersonalTags()[0]
}

/** By which an AI feed has found the article, as far as there is more to say of them than their names. */
export function listMatchedParts(entry: JSONEntry): LayerPart[] {
  // An entry without an alert or search terms is treated as one with no parts.
  const { parts = [], isComplexFilter } = entry.getMostRelevantAlert()?.searchTerms ?? {}
  const keywords = filterKeywordParts(parts)
  return hasInsightEntities(keywords, isComplexFilter) ? keywords.slice(0, 2) : []
}
