import type { DisplayMode } from '../../../model/display-mode'
import type { JSONEntry } from '../../../model/entry/entry'
import type { EntryLayout } from '../../../model/preferences/entry-layouts'
import type { Sponsor, StreamPrompt } from '../../../model/stream/stream-prompt'
import type { ListedRow } from '../../../navigation/navigo'

export interface ListLook {
  displayMode?: DisplayMode
  layout: EntryLayout
}

interface Lists {
  entries?: JSONEntry[]
  featuredEntries?: JSONEntry[]
  prompt?: StreamPrompt
}

/** On a tablet cards stand side by side, without date headings between them. */
export function isCardGrid({ displayMode, layout }: ListLook): boolean {
  return displayMode === 'tablet' && layout === 'cards'
}

/** Whether the prompt stands among the featured articles, where there are any. */
export function isFeaturedPrompt(prompt: StreamPrompt | undefined, look: ListLook): boolean {
  return prompt?.type === 'sponsor' && !isCardGrid(look)
}

/** Before which article of a list the prompt stands; nothing when it has no place there. */
export function findPromptIndex(
  prompt: StreamPrompt,
  entryCount: number,
  look: ListLook,
): number | undefined {
  if (prompt.type !== 'sponsor' || !isCardGrid(look)) return Math.min(prompt.position, entryCount)
  // At the end of the first row of cards, but never alone in the second.
  return entryCount === 3 ? undefined : Math.min(2, entryCount)
}

export function isSponsorShown(sponsor: Sponsor | undefined): sponsor is Sponsor {
  return Boolean(sponsor?.company && sponsor.clickUrl)
}

/** All rows of a stream that have a headline, in the order in which they are drawn. */
export function listRows({ entries = [], featuredEntries = [], prompt }: Lists, look: ListLook): ListedRow[] {
  const rows = [...featuredEntries, ...entries]
  if (prompt?.type !== 'sponsor' || !isSponsorShown(prompt.data)) return rows
  const isFeatured = featuredEntries.length > 0 && isFeaturedPrompt(prompt, look)
  const index = findPromptIndex(prompt, (isFeatured ? featuredEntries : entries).length, look)
  if (index === undefined) return rows
  return (rows as ListedRow[]).toSpliced(isFeatured ? index : featuredEntries.length + index, 0, prompt.data)
}
