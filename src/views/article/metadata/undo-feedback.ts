import { tellWhenSlow } from '../../../core/base/tell-when-slow'

/** Takes back what the user dislikes about an article. Never fails: the user is told. */
export async function askUndoFeedback(entryId: string) {
  const toast = corvane.service('toast')
  try {
    await tellWhenSlow(corvane.service('reader').askDeleteEntryFeedback(entryId))
    toast.showMessage('Feedback undone')
  } catch (error) {
    toast.showError(error)
  }
}
