/** The value that the table holds for the key. The first call computes it. */
export function computeOnce<Key, Value>(kept: Map<Key, Value>, key: Key, compute: () => Value): Value {
  if (kept.has(key)) return kept.get(key) as Value
  const value = compute()
  kept.set(key, value)
  return value
}
