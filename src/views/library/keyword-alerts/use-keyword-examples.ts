import { useAsked } from '../../../core/base/service-hooks'
import type { JSONEntry } from '../../../model/entry/entry'
import type { KeywordSearch } from '../../../services/discover/keyword-alerts'
import { useDebouncedValue } from '../../../ui/kit/base/use-debounced-value'

const TYPING_REST = 1500
const EXAMPLES = 20

/** Articles that a keyword alert would find, loaded when the user stops typing. */
export function useKeywordExamples(search: KeywordSearch) {
  const settled = useDebouncedValue(search, TYPING_REST)
  const asked = useAsked(() => askExamples(settled), {}, JSON.stringify(settled))
  return search === settled ? asked : undefined
}

/** Returns nothing when the search can't be followed. */
async function askExamples(search: KeywordSearch): Promise<{ entries?: JSONEntry[] }> {
  if (!search.keyword.trim()) return { entries: [] }
  const feed = await corvane.service('keywordalerts').askSuggestFeed(search)
  if (!feed || feed.state.startsWith('dead')) return {}
  return { entries: await corvane.service('reader').askDeduplicatedEntries(feed.id, EXAMPLES) }
}
