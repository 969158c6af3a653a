import type { CollectionDraft, CollectionJson } from '../../../model/library/collection'
import type { OwnerKind } from '../../../model/library/feed-kinds'
import type { TagDraft, TagJson } from '../../../model/library/tag'

interface Shelf {
  id: string
  label?: string
}

interface Shelves<Draft, Made extends Shelf> {
  askFollow?: (id: string) => Promise<void>
  askList: () => Promise<Shelf[]>
  askSave: (draft: Draft & { id?: string }) => Promise<Made>
  /**
   * Whether something with this label may have been created from the draft. By default, both labels have to be equal.
   */
  isLabelFrom?: (label: string, drafted: string) => boolean
}

interface Attempt<Made> {
  idsBefore: Set<string>
  made?: Made
}

/**
 * Creates folders or boards, but no second one when the user tries again: the first attempt may have failed in a later
 * step, or only its answer was lost.
 */
function createMaker<Draft extends { label: string }, Made extends Shelf>(
  shelvesOf: Record<OwnerKind, () => Shelves<Draft, Made>>,
) {
  const attempts = new Map<string, Attempt<Made>>()
  return async (access: OwnerKind, draft: Draft): Promise<Made> => {
    const { askFollow, askList, askSave, isLabelFrom = Object.is } = shelvesOf[access]()
    const key = `${access} ${draft.label}`
    const last = attempts.get(key)
    if (last?.made) return last.made

    const shelves = await askList()
    const attempt = last ?? { idsBefore: new Set(shelves.map(({ id }) => id)) }
    attempts.set(key, attempt)
    const unfinished = shelves.find(
      ({ id, label = '' }) => isLabelFrom(label, draft.label) && !attempt.idsBefore.has(id),
    )
    const made = await askSave({ ...draft, id: unfinished?.id, label: unfinished?.label ?? draft.label })
    if (unfinished) await askFollow?.(made.id)
    attempt.made = made
    return made
  }
}

export const createFolderMaker = () =>
  createMaker<CollectionDraft, CollectionJson>({
    personal: () => {
      const folders = corvane.service('personalcollections')
      return { askList: () => folders.askListCollections(), askSave: (draft) => folders.askSave(draft) }
    },
    team: () => {
      const folders = corvane.service('enterprisecollections')
      return {
        askFollow: (id) => folders.askSubscribeCollection(id),
        askList: () => folders.askListCollections(),
        askSave: (draft) => folders.askSave(draft),
      }
    },
  })

export const createBoardMaker = () =>
  createMaker<TagDraft, TagJson>({
    personal: () => {
      const boards = corvane.service('personaltags')
      return {
        askList: () => boards.askListTags(),
        askSave: async (draft) => ({ id: await boards.askSave(draft), label: draft.label }),
        // When the name is taken, the cloud adds a number to that of the new board.
        isLabelFrom: (label, drafted) =>
          label.startsWith(drafted) && /^( \d+)?$/.test(label.slice(drafted.length)),
      }
    },
    team: () => {
      const boards = corvane.service('enterprisetags')
      return {
        askFollow: (id) => boards.askSubscribeTag(id),
        askList: () => boards.askListTags(),
        askSave: (draft) => boards.askSave(draft),
      }
    },
  })
