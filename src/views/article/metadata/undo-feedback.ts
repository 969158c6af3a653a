/*
 * Undoes an entry's feedback and reports the outcome in a toast. The error of either step ends in
 * the one catch.
 */
import { unmuteHost } from '../../../ai/widgets/mute-article'
import { tellWhenSlow } from '../../../core/base/tell-when-slow'
import { FeedbackReason } from '../../../model/ai/feedback-reason'
import type { JSONEntry } from '../../../model/entry/entry'

/** Takes back what the user dislikes about an article. Never fails: the user is told. */
export async function askUndoFeedback(entry: JSONEntry) {
  const toast = corvane.service('toast')
  try {
    await tellWhenSlow(undo(entry))
    toast.showMessage('Feedback undone')
  } catch (error) {
    toast.showError(error)
  }
}

async function undo(entry: JSONEntry) {
  const { description, reason } = entry.getFeedback() ?? {}
  // Comes before the feedback is deleted: if unmuting fails, the feedback is still there and the
  // user can try again.
  if (reason === FeedbackReason.source && description) await unmuteHost(entry.id, description)
  await corvane.service('reader').askDeleteEntryFeedback(entry.id)
}
