/*
 * Keeps one map of mounted elements for the life of the component; filling it causes no render.
 */
import { useState } from 'react'

/** The elements of a list by key. */
export function useRefMap<Key, Item extends Element = HTMLElement>() {
  const [refMap] = useState(() => {
    const items = new Map<Key, Item>()
    return {
      getRefMap: () => items,
      getRefCallback: (key: Key) => (item: Item | null) => {
        // Covers a call with null; otherwise the returned cleanup removes the entry.
        if (!item) return void items.delete(key)
        items.set(key, item)
        return () => void items.delete(key)
      },
    }
  })
  return refMap
}
