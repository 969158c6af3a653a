/*
 * Connects the parts of an @ mention: the fetched entries, the menu that offers them and the
 * component that shows the chosen one in the text.
 */
import { normalizeText } from '../../../../model/text/diacritics'
import { fetchOrgProfiles } from '../../../../services/queries/org-profiles'
import { createMentionExtension } from '../mention-extension'
import { MentionSuggestion } from './MentionSuggestion'
import { OrgProfileMention } from './OrgProfileChip'

/** Lets a text mention entries of the team's profile. */
export const orgProfileMention = createMentionExtension({
  name: 'intelProfile',
  char: '@',
  fetchItems: async (query) => {
    const profiles = await fetchOrgProfiles()
    // Only the start of a label counts: "ri" finds "rivals" but not "our rivals". An entry without
    // a label is compared as an empty text.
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
