import { normalizeText } from '../../../model/text/diacritics'
import { findWords } from '../../../ui/kit/display/find-words'

/** What may begin the mention of somebody, and of what: a member's address, a Slack user, a Slack channel. */
export type MentionSign = '+' | '@' | '#'

/** Whom a note can mention, by name or address. */
export type Candidates = Partial<Record<MentionSign, readonly string[]>>

/** Of a note with thousands, the others are plain text: as elements of their own they would hold up the page. */
export const MOST_MENTIONS = 100

export interface MentionedWord {
  sign: MentionSign
  word: string
  start: number
  end: number
}

/** The mention that is being written at the caret. */
export function findMentionAt(
  text: string,
  caret: number,
  candidates: Candidates,
): MentionedWord | undefined {
  const start = text.slice(0, caret).search(/(?<!\S)\S+$/)
  if (start < 0) return undefined
  const [written = ''] = /^\S*/.exec(text.slice(start)) ?? []
  const sign = written.charAt(0) as MentionSign
  return candidates[sign] && { sign, word: written.slice(1), start, end: start + written.length }
}

export function suggestMentions(
  { sign, word }: Pick<MentionedWord, 'sign' | 'word'>,
  candidates: Candidates,
): string[] {
  const begin = normalizeText(word)
  return (candidates[sign] ?? []).filter((name) => normalizeText(name).startsWith(begin)).slice(0, 5)
}

/** Whom a note mentions, each once. Addresses need not be known. */
export function listMentions(text: string, candidates: Candidates) {
  const members = listWritten(text, candidates['+'] ?? [])
  const addresses = [...text.matchAll(mentionedAddress)].map(([, address = '']) =>
    endWithMember(address, members),
  )
  return { emailMentions: [...new Set(addresses)], slackMentions: listSlackMentions(text, candidates) }
}

const domainLabel = String.raw`[\p{L}\p{M}\p{N}-]+`

/**
 * Within an address, "+" has another meaning. Words may follow without a blank: an address ends with letters, of another
 * script than Latin only where there is no other way to read it. Without its limit, the name before the "@" would be
 * sought from every "+" to the end of the text.
 */
const mentionedAddress = new RegExp(
  String.raw`(?<![\p{sc=Latn}\p{N}_.+@-])\+([\p{L}\p{M}\p{N}.!#$%&'*/=?^_{|}~+-]{1,64}@` +
    String.raw`(?:(?:${domainLabel}\.)+(?:xn--[a-z\d-]+|\p{sc=Latn}{2,})|(?:${domainLabel}\.)+[\p{L}\p{M}]{2,}))`,
  'gu',
)

/** Leaves out the words that seem to go on with a member's address: "ann@site.example.Thanks". */
function endWithMember(address: string, members: string[]): string {
  const member = members.find(
    (member) =>
      address.toLowerCase().startsWith(member.toLowerCase()) &&
      /^(?:[^\p{sc=Latn}\p{N}.-]|\.\p{Lu}\p{Ll})/u.test(address.slice(member.length)),
  )
  return member ? address.slice(0, member.length) : address
}

function listSlackMentions(text: string, candidates: Candidates): string[] {
  return findMentioned(
    text,
    (['@', '#'] as const).flatMap((sign) => (candidates[sign] ?? []).map((name) => sign + name)),
  )
}

/** Those that stand in a text, in their own spelling. "@Ann Lee" is not "@Ann". */
export function findMentioned(text: string, mentions: string[]): string[] {
  const possible = listWritten(text, mentions)
  const places = possible.length > 0 ? findWords(text, possible, { fullWord: true }) : []
  const written = new Set(places.map(([start, end]) => text.slice(start, end).toLowerCase()))
  return possible.filter((mention) => written.has(mention.toLowerCase()))
}

/** Of the thousands in a large team, only a few are worth a closer look at each key. */
function listWritten(text: string, names: readonly string[]): string[] {
  const foldedText = text.toLowerCase()
  return names.filter((name) => foldedText.includes(name.toLowerCase()))
}
