import { hasModifierKey } from '../../../model/dom/has-modifier-key'

const PAGE = 8

interface Highlight {
  /** The highlighted position, -1 for none. */
  from: number
  /** Of the rows that can be chosen, in their order. */
  positions: number[]
  /** The keys may leave no row highlighted. */
  deselectable?: boolean
  /** The arrow keys go from one end to the other. */
  loop?: boolean
}

const moves: Partial<Record<string, (highlight: Highlight) => number | undefined>> = {
  ArrowDown: ({ from, loop, positions }) =>
    positions.find((position) => position > from) ?? positions.at(loop ? 0 : -1),
  ArrowUp: ({ deselectable, from, loop, positions }) =>
    positions.findLast((position) => position < from) ?? (deselectable ? -1 : positions.at(loop ? -1 : 0)),
  Home: ({ positions }) => positions[0],
  End: ({ positions }) => positions.at(-1),
  PageUp: ({ deselectable, from, positions }) =>
    deselectable && from === positions[0]
      ? -1
      : (positions.find((position) => position >= from - PAGE && position <= from) ?? positions[0]),
  PageDown: ({ from, positions }) =>
    positions.find((position) => position >= from + PAGE) ?? positions.at(from === positions.at(-1) ? 0 : -1),
}

/** Where a key takes the highlight of a list; nothing for a key that takes it nowhere. */
export function moveHighlight(key: string, highlight: Highlight): number | undefined {
  return highlight.positions.length > 0 ? moves[key]?.(highlight) : undefined
}

interface ListKeyActions extends Highlight {
  onChoose: () => void
  onHighlight: (index: number) => void
}

/** What the arrow keys and Enter do in every list. Answers whether it was one of them. */
export function handleListKey(event: KeyboardEvent, { onChoose, onHighlight, ...highlight }: ListKeyActions) {
  if (event.shiftKey || hasModifierKey(event) || event.isComposing) return false
  if (event.key === 'ArrowDown' || event.key === 'ArrowUp') {
    const target = moveHighlight(event.key, highlight)
    if (target !== undefined) onHighlight(target)
  } else if (event.key === 'Enter' && highlight.positions.includes(highlight.from)) {
    // The key that has opened the list and is still held down chooses nothing.
    if (!event.repeat) onChoose()
  } else return false
  takeKey(event)
  return true
}

/** Keeps the key from the browser and from all other listeners. */
export function takeKey(event: Pick<Event, 'preventDefault' | 'stopPropagation'>) {
  event.preventDefault()
  event.stopPropagation()
}
