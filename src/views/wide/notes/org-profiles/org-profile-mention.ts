import type { Editor, JSONContent } from '@tiptap/core'
import { normalizeText } from '../../../../model/text/diacritics'
import { fetchOrgProfiles } from '../../../../services/queries/org-profiles'
import { createMentionExtension } from '../mention-extension'
import { MentionSuggestion } from './MentionSuggestion'
import { OrgProfileMention } from './OrgProfileChip'

/** A mention as the AI is given it beside the text. */
export interface MentionRecord {
  mention: string
  type: 'entityList'
  id: string
  subtype?: string
  description?: string
}

const NAME = 'intelProfile'

/** Lets a text refer to what the team has written down about itself. */
export const orgProfileMention = createMentionExtension({
  name: NAME,
  char: '@',
  fetchItems: async (query) => {
    const profiles = await fetchOrgProfiles()
    return profiles.flatMap(({ description, id, label = '', type }) =>
      normalizeText(label).startsWith(normalizeText(query))
        ? { label: `@${label}`, id, description, subtype: type }
        : [],
    )
  },
  fetchItemsDebounceMs: 150,
  mentionComponent: OrgProfileMention,
  menu: MentionSuggestion,
})

export function listMentionRecords({ state: { doc } }: Editor): MentionRecord[] {
  const records: MentionRecord[] = []
  doc.descendants(({ attrs, type }) => {
    const { description, id, label, subtype } = attrs
    if (type.name === NAME) records.push({ mention: label, type: 'entityList', id, subtype, description })
  })
  return records
}

export function mentionRecordToNode({ mention, type, ...attrs }: MentionRecord): JSONContent {
  return { type: NAME, attrs: { ...attrs, label: mention, mentionSuggestionChar: '@' } }
}
