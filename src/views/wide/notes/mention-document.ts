import type { JSONContent } from '@tiptap/core'
import { findWords } from '../../../ui/kit/display/find-words'
import { MOST_MENTIONS } from '../../entry/annotations/mentions'

/** Converts a text for the editor: each block between blank lines becomes a paragraph, and each mention a node. */
export function textToMentionDoc(
  text: string,
  tokens: string[],
  tokenToNode: (token: string) => JSONContent,
): JSONContent {
  let mentionsLeft = MOST_MENTIONS
  // Each paragraph is searched for all of them.
  const known = tokens.slice(0, MOST_MENTIONS)
  const content = text.split('\n\n').map((paragraph) => {
    const nodes: JSONContent[] = []
    let end = 0
    const addText = (until: number) => {
      for (const text of paragraph.slice(end, until).split(/(\n)/)) {
        if (text) nodes.push(text === '\n' ? { type: 'lineBreak' } : { type: 'text', text })
      }
    }
    const places = findWords(paragraph, known, { caseSensitive: true, fullWord: true }).slice(0, mentionsLeft)
    mentionsLeft -= places.length
    for (const [start, tokenEnd] of places) {
      addText(start)
      nodes.push(tokenToNode(paragraph.slice(start, tokenEnd)))
      end = tokenEnd
    }
    addText(paragraph.length)
    return { type: 'paragraph', content: nodes }
  })
  return { type: 'doc', content }
}
