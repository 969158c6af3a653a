import { vi } from 'vitest'

/** A `localStorage` for Node, where there is none. Returns what is stored in it. End with `vi.unstubAllGlobals()`. */
export function fakeLocalStorage(): Map<string, string> {
  const stored = new Map<string, string>()
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => stored.set(key, value),
    removeItem: (key: string) => stored.delete(key),
  })
  return stored
}
