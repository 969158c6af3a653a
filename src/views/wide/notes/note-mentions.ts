import type { Editor, JSONContent } from '@tiptap/core'
import { normalizeText } from '../../../model/text/diacritics'
import { askNames } from '../../entry/annotations/candidates'
import { findMentioned, type MentionSign, suggestMentions } from '../../entry/annotations/mentions'
import type { NoteDraft } from '../../entry/annotations/note-drafts'
import { createMentionExtension, type MentionItem } from './mention-extension'
import { NoteMentionMenu } from './NoteMentionMenu'

const nodeNames: Record<MentionSign, string> = {
  '@': 'commentSlackUser',
  '#': 'commentSlackChannel',
  '+': 'commentEmailMention',
}

/** Lets a note mention members of the team, Slack users and Slack channels. */
export const noteMentions = (Object.keys(nodeNames) as MentionSign[]).map((sign) =>
  createMentionExtension({
    name: nodeNames[sign],
    char: sign,
    fetchItems: (query) => askSuggestions(sign, query),
    menu: NoteMentionMenu,
  }),
)

async function askSuggestions(sign: MentionSign, query: string): Promise<MentionItem[]> {
  const names = (await askNames[sign]()).sort((one, other) =>
    normalizeText(one).localeCompare(normalizeText(other)),
  )
  const found = suggestMentions({ sign, word: query }, { [sign]: names })
  // A quick user may have typed punctuation after the name already.
  const word = query.replace(/[^\p{L}\p{N}\s]+$/u, '')
  const known = names.find((name) => normalizeText(name) === normalizeText(word))
  // Any email address can be mentioned. It comes last, because an incomplete address is usually that of a colleague.
  const complete = known ?? (sign === '+' && /^\S+@\S+\.\S+$/.test(word) ? word : undefined)
  const offered = complete && !found.includes(complete) ? [...found.slice(0, 4), complete] : found
  return offered.map((name) => ({ label: sign + name }))
}

export function noteTokenToNode(token: string): JSONContent {
  const sign = token.charAt(0) as MentionSign
  return { type: nodeNames[sign], attrs: { label: token, mentionSuggestionChar: sign } }
}

export function listTokens({ emailMentions, slackMentions }: NoteDraft): string[] {
  return [...slackMentions, ...emailMentions.map((address) => `+${address}`)]
}

/** Collects the mentions of the note that is being written. `earlier` is the note before the last change. */
export function collectNoteMentions({ state: { doc } }: Editor, earlier: NoteDraft) {
  const chosen: string[] = []
  doc.descendants(({ attrs }) => {
    if (attrs.label) chosen.push(attrs.label)
  })
  // Mentions are plain text when the user has no team, or has typed them in another spelling.
  const plainText = doc.textBetween(0, doc.content.size, '\n', '\n')
  const tokens = [...new Set([...chosen, ...findMentioned(plainText, listTokens(earlier))])]
  return {
    emailMentions: tokens.filter((token) => token.startsWith('+')).map((token) => token.slice(1)),
    slackMentions: tokens.filter((token) => !token.startsWith('+')),
  }
}
