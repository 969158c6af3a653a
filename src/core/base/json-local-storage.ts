/**
 * Web storage for small things that may get lost. Returns null for what can't be read, and ignores what can't be
 * stored.
 */
export const jsonLocalStorage = {
  get(key: string): unknown {
    try {
      return JSON.parse(localStorage.getItem(key) ?? 'null')
    } catch {
      return null
    }
  },

  set(key: string, value: unknown) {
    try {
      localStorage.setItem(key, JSON.stringify(value))
    } catch {}
  },

  remove(key: string) {
    try {
      localStorage.removeItem(key)
    } catch {}
  },
}
