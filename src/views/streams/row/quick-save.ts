import { askSignup } from '../../../auth/ask-signup'
import { tellWhenSlow } from '../../../core/base/tell-when-slow'
import { getQuickBoards, type SwipeSlot } from '../../../model/stream/swipe-actions'
import { askOpenSavePage, type ListedEntry } from '../../article/entry-actions'

/** Saves to the board of the swipe. The first time the user chooses one. */
export async function quickSave(listed: ListedEntry, slot: SwipeSlot): Promise<void> {
  if (!corvane.getUserId()) return askSignup()
  const boardId = getQuickBoards()[slot]
  const board = boardId ? await askBoard(boardId) : undefined
  if (!board) return chooseBoard(listed, slot)

  const { entry, contextStream } = listed
  const toast = corvane.service('toast')
  try {
    const options = { contextStream, ignoreDuplicates: true }
    await tellWhenSlow(corvane.service('reader').askTagEntries([entry.id], board, options))
    toast.showMessage(`Saved to ${board.label}`)
  } catch (error) {
    toast.showError(error)
  }
}

async function askBoard(boardId: string) {
  try {
    return await corvane.service('tags').askLookupTag(boardId)
  } catch (error) {
    console.warn('the board of a swipe was not found', error)
    return undefined
  }
}

/** The board on which the article is put first is the one of the swipe from now on. */
async function chooseBoard(listed: ListedEntry, slot: SwipeSlot) {
  const reader = corvane.service('reader')
  const observer = {
    onEntriesTagged(entryIds: string[], boardId: string) {
      if (!entryIds.includes(listed.entry.id)) return
      stopWaiting()
      corvane
        .service('preferences')
        .setPreference('swipeGestures.mobile.quickBoard', { ...getQuickBoards(), [slot]: boardId })
    },
  }
  const stopWaiting = () => reader.unregisterObserver(observer)
  reader.registerObserver(observer)
  try {
    await askOpenSavePage(listed, { onClose: stopWaiting })
  } catch (error) {
    // `askOpenNewPage` has shown the error already.
    console.error('no board could be chosen', error)
    stopWaiting()
  }
}
