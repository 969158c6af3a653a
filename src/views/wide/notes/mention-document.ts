import type { JSONContent } from '@tiptap/core'
import { findWords } from '../../../ui/kit/display/find-words'

/** What a text is for the editor: a paragraph between blank lines, a node for each mention. */
export function textToMentionDoc(
  text: string,
  tokens: string[],
  tokenToNode: (token: string) => JSONContent,
): JSONContent {
  const content = text.split('\n\n').map((paragraph) => {
    const nodes: JSONContent[] = []
    let end = 0
    const addText = (until: number) => {
      if (until > end) nodes.push({ type: 'text', text: paragraph.slice(end, until) })
    }
    for (const [start, tokenEnd] of findWords(paragraph, tokens, { caseSensitive: true, fullWord: true })) {
      addText(start)
      nodes.push(tokenToNode(paragraph.slice(start, tokenEnd)))
      end = tokenEnd
    }
    addText(paragraph.length)
    return { type: 'paragraph', content: nodes }
  })
  return { type: 'doc', content }
}
