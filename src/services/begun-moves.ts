import { jsonLocalStorage } from '../core/base/json-local-storage'

const KEY = 'begunMoves'

const stored = jsonLocalStorage.get(KEY)
const begun = new Set<unknown>(Array.isArray(stored) ? stored : [])

/**
 * Which folders and boards are on their way between personal and team space. A move takes several steps, and a lost
 * connection or a killed app may end it after any of them: the next try has to know the copy that is there already.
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
