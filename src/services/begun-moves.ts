import { jsonLocalStorage } from '../core/base/json-local-storage'

const KEY = 'begunMoves'

const stored = jsonLocalStorage.get(KEY)
const begun = new Set<unknown>(Array.isArray(stored) ? stored : [])

/**
 * Folders and boards that are being moved between personal and team space. A lost connection or a killed app may stop a
 * move after the copy was created. This record lets the next attempt distinguish that copy from anything else with the
 * same label.
 */
export const begunMoves = {
  has: (id: string) => begun.has(nameMove(id)),

  add(id: string) {
    begun.add(nameMove(id))
    jsonLocalStorage.set(KEY, [...begun])
  },

  delete(id: string) {
    begun.delete(nameMove(id))
    jsonLocalStorage.set(KEY, [...begun])
  },
}

/** Two members of a team may share a phone. */
function nameMove(id: string) {
  return `${corvane.getUserId()}:${id}`
}
