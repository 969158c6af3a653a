import { jsonLocalStorage } from '../core/base/json-local-storage'

const KEY = 'begunMoves'

const stored = jsonLocalStorage.get(KEY)
const begun = new Set<unknown>(Array.isArray(stored) ? stored : [])

/**
 * Folders and boards on their way between personal and team space. A lost connection or a killed app may end a move
 * once its copy is there: by this the next try tells the copy from what only has the same label.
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

/** Two members of a team may use one phone. */
function nameMove(id: string) {
  return `${corvane.getUserId()}:${id}`
}
