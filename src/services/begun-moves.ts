import { isRefusal } from '../core/base/http'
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

  /**
   * Makes the copy. When the cloud refuses that, nothing has begun: whatever gets the same label later belongs to
   * somebody else. The copy may be there all the same, if the cloud has refused only what follows, its subscription.
   */
  async askCopy<Copy>(
    id: string,
    askSave: () => Promise<Copy>,
    askFindCopy: () => Promise<unknown>,
  ): Promise<Copy> {
    try {
      return await askSave()
    } catch (error) {
      if (isRefusal(error) && !(await askFindCopy())) begunMoves.delete(id)
      throw error
    }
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
