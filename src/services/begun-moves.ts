import { HttpError } from '../core/base/http'
import { jsonLocalStorage } from '../core/base/json-local-storage'

const KEY = 'begunMoves'

const stored = jsonLocalStorage.get(KEY)
const begun = new Set<unknown>(Array.isArray(stored) ? stored : [])

/**
 * Which folders and boards are on their way between personal and team space. A move takes several steps, and a lost
 * connection or a killed app may end it after any of them: the next try has to know the copy that is there already.
 */
export const begunMoves = {
  /**
   * Whether what has the same label in the other space is the copy. One that another phone has made holds the same
   * sources or articles.
   */
  isCopy(id: string, held: string[], heldByNamesake: string[]): boolean {
    if (begun.has(nameMove(id))) return true
    const same = new Set(heldByNamesake)
    return held.length > 0 && held.length === same.size && held.every((heldId) => same.has(heldId))
  },

  /** Begins the move of a folder or board by making its copy. */
  async begin<Copy>(id: string, makeCopy: () => Promise<Copy>): Promise<Copy> {
    begun.add(nameMove(id))
    store()
    try {
      return await makeCopy()
    } catch (error) {
      // What has this label there is no copy.
      if (error instanceof HttpError && error.errorMessage === 'duplicate label') begunMoves.end(id)
      throw error
    }
  },

  end(id: string) {
    begun.delete(nameMove(id))
    store()
  },
}

/** Two members of a team may use one phone. */
function nameMove(id: string) {
  return `${corvane.getUserId()}:${id}`
}

function store() {
  jsonLocalStorage.set(KEY, [...begun])
}
