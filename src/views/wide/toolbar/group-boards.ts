import type { Tag } from '../../../model/library/tag'
import type { ComboboxGroup } from '../../../ui/kit/menu/ComboboxList'

interface Boards {
  followed: Tag[]
  others: Tag[]
  personal: Tag[]
}

/** Groups the boards, each into one group. The last board and the AI's suggestions come before all others. */
export function groupBoards(
  { followed, others, personal }: Boards,
  lastId: string,
  suggestedId: string | undefined,
): ComboboxGroup<Tag>[] {
  const all = [...personal, ...followed, ...others]
  const isLeft = ({ id }: Tag) => id !== lastId && id !== suggestedId
  const groups = [
    { label: 'Suggested', items: all.filter(({ id }) => id === lastId) },
    { label: 'Tandro AI Suggestion', items: all.filter(({ id }) => id === suggestedId && id !== lastId) },
    { label: 'Team Boards', items: followed.filter(isLeft) },
    { label: getOwnLabel(!all.every(isLeft)), items: personal.filter(isLeft) },
    { label: 'Team Boards You Do Not Follow', items: others.filter(isLeft) },
  ]
  return groups.filter(({ items }) => items.length > 0)
}

/** The heading of the personal boards. Returns nothing when there are no other groups. */
function getOwnLabel(hasSuggestions: boolean): string | undefined {
  if (corvane.hasBusinessAccess()) return 'Personal Boards'
  return hasSuggestions ? 'Boards' : undefined
}
