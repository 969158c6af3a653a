import { looksLikeDomain } from '../../../model/address/url-in-text'
import { getHostname } from '../../../model/address/url-parts'
import type { LayerPart } from '../../../model/ai/layer'
import { operatorMessages } from '../../../model/ai/operator-messages'
import { stripQuotes } from '../../../model/ai/part-query'

/** What a typed text can stand for. */
export interface TopicQuery {
  /** The words to look up among the AI's entities. Empty for websites, authors and titles. */
  words: string
  keywords: Keyword[]
  /** Why the text can't be a keyword. */
  hint?: string
}

export interface Keyword {
  part: LayerPart
  /** The text as it was typed, without its prefix. */
  words: string
  kind: Prefix | 'keyword'
}

/** What the user has to type after each prefix. */
const wanted = {
  site: 'domain of the site',
  author: 'name of the author',
  title: 'word or phrase in the title',
} as const
type Prefix = keyof typeof wanted

export function parseTopicQuery(typed: string, isPriority = false): TopicQuery {
  const text = stripQuotes(typed.replace(/^#/, ''))
  // Phone keyboards capitalize the first letter.
  const [, prefix, rest = ''] = /^(site|author|title):(.*)/i.exec(text) ?? []
  const isAddress = !prefix && looksLikeDomain(text.charAt(0).toLowerCase() + text.slice(1))
  const hint = findOperatorHint(text, isPriority)
  if (!prefix && !isAddress) {
    const words = text.trim()
    return { words, keywords: words ? [keyword(words)] : [], hint }
  }

  const kind = isAddress ? 'site' : (prefix?.toLowerCase() as Prefix)
  const words = kind === 'site' ? getHostname((isAddress ? text : rest).trim().toLowerCase()) : rest.trim()
  if (!words) {
    const action = isPriority ? 'prioritize' : 'mute'
    return { words: '', keywords: [], hint: `Enter the ${wanted[kind]} you want to ${action}` }
  }
  const prefixed: Keyword = { kind, part: { text: `${kind}:${words}` }, words }
  return { words: '', keywords: isAddress ? [prefixed, keyword(text.trim())] : [prefixed], hint }
}

function keyword(words: string): Keyword {
  return { kind: 'keyword', part: { text: words }, words }
}

function findOperatorHint(text: string, isPriority: boolean): string | undefined {
  const [operator, ...others] = (['AND', 'NOT', 'OR'] as const).filter((word) => text.includes(` ${word} `))
  if (!operator) return undefined
  if (isPriority) return operatorMessages.priorities
  return others.length > 0 ? operatorMessages.multiple : operatorMessages[operator]
}
