import { useState } from 'react'

/** A value that the owner of a view may keep; where it gives none, the view keeps it itself. */
export function useOwnable<Value>(
  given: Value | undefined,
  initial: Value,
  onChange?: (value: Value) => void,
) {
  const [own, setOwn] = useState(initial)
  const change = (value: Value) => {
    setOwn(value)
    onChange?.(value)
  }
  return [given ?? own, change] as const
}
