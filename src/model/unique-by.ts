/** The first item of each key, in order. */
export function uniqueBy<Item, Key>(items: Iterable<Item>, getKey: (item: Item) => Key): Item[] {
  const first = new Map<Key, Item>()
  for (const item of items) {
    const key = getKey(item)
    if (!first.has(key)) first.set(key, item)
  }
  return [...first.values()]
}
