/** Answers the same object to everybody, as long as the app isn't started anew. */
export function perApp<Value>(make: () => Value): () => Value {
  const made = new WeakMap<object, { value: Value }>()
  return () => {
    const known = made.get(corvane)
    if (known) return known.value
    const value = make()
    made.set(corvane, { value })
    return value
  }
}
