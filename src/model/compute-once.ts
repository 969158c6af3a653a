/** Returns the value that the map holds for the key, and computes it the first time. */
export function computeOnce<Key, Value>(kept: Map<Key, Value>, key: Key, compute: () => Value): Value {
  if (kept.has(key)) return kept.get(key) as Value
  const value = compute()
  kept.set(key, value)
  return value
}
