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
  const start = text.slice(0, caret).search(/\S+$/)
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
  // Within an address, "+" has another meaning.
  const addresses = [...text.matchAll(/(?<![\w.+@-])\+(\S+@\S+\.\S+)/g)].map(([, address = '']) =>
    address.replace(/[^\p{L}\p{N}]+$/u, ''),
  )
  return { emailMentions: [...new Set(addresses)], slackMentions: listSlackMentions(text, candidates) }
}

function listSlackMentions(text: string, candidates: Candidates): string[] {
  return findMentioned(
    text,
    (['@', '#'] as const).flatMap((sign) => (candidates[sign] ?? []).map((name) => sign + name)),
  )
}

/** Those that stand in a text, in their own spelling. "@Ann Lee" is not "@Ann". */
export function findMentioned(text: string, mentions: string[]): string[] {
  const places = findWords(text, mentions, { fullWord: true })
  const written = new Set(places.map(([start, end]) => text.slice(start, end).toLowerCase()))
  return mentions.filter((mention) => written.has(mention.toLowerCase()))
}
