/*
 * Picks the component for a prompt in an article list by the prompt's type.
 */
import type { EntryLayout } from '../../../model/preferences/entry-layouts'
import type { StreamPrompt } from '../../../model/stream/stream-prompt'
import { IxoSuggestionPrompt } from './IxoSuggestionPrompt'
import { SponsorPrompt } from './SponsorPrompt'

interface EntryListPromptProps {
  layout: EntryLayout
  prompt: StreamPrompt
  streamId?: string
}

/** What stands between the articles of a list. */
export function EntryListPrompt({ layout, prompt, streamId }: EntryListPromptProps) {
  if (prompt.type === 'sponsor') return <SponsorPrompt data={prompt.data} layout={layout} />
  // Every type but "sponsor" ends up here; the component itself shows nothing for those it doesn't
  // know.
  return <IxoSuggestionPrompt data={prompt} layout={layout} streamId={streamId} />
}
