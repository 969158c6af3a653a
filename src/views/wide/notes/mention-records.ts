import type { Editor, JSONContent } from '@tiptap/core'

/** A mention as it is sent to the AI along with the text. */
export interface MentionRecord {
  mention: string
  type: keyof typeof kinds
  id?: string
  subtype?: string
  description?: string
}

/** The names of the editor's nodes, and the signs that the mentions begin with. */
const kinds = {
  entityList: { nodeName: 'intelProfile', sign: '@' },
  vulnerability: { nodeName: 'cve', sign: 'CVE' },
} as const

export function listMentionRecords({ state: { doc } }: Editor): MentionRecord[] {
  const records: MentionRecord[] = []
  doc.descendants(({ attrs, type: { name } }) => {
    const { description, id, label, subtype } = attrs
    for (const type of ['entityList', 'vulnerability'] as const) {
      if (name === kinds[type].nodeName) records.push({ mention: label, type, id, subtype, description })
    }
  })
  return records
}

export function mentionRecordToNode({ mention, type, ...attrs }: MentionRecord): JSONContent {
  const { nodeName, sign } = kinds[type]
  const label = mention.startsWith(sign) ? mention : sign + mention
  return { type: nodeName, attrs: { ...attrs, label, mentionSuggestionChar: sign } }
}
