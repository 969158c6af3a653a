import { tellWhenSlow } from '../../core/base/tell-when-slow'
import type { FeedbackReason } from '../../model/ai/feedback-reason'
import type { JSONEntry } from '../../model/entry/entry'

export interface Dislike {
  reason: (typeof FeedbackReason)[keyof typeof FeedbackReason]
  description?: string
}

/** Tells the assistant what is wrong with the whole article. The article is marked as disliked unless that fails. */
export function sendDislike(entry: JSONEntry, { reason, description }: Dislike): Promise<void> {
  return tellWhetherCollected(
    corvane.service('reader').askSaveEntryFeedback(entry.id, {
      type: 'less-like-this',
      reason,
      description,
      priorityId: entry.getMostRelevantPriority()?.id,
      streamId: entry.getViaStreamId(),
    }),
  )
}

/** Reports that the article is not about something that the assistant has found in it. */
export function sendWrongPart(entry: JSONEntry, partId: string): Promise<void> {
  return tellWhetherCollected(
    corvane.service('ixo').askSaveFeedback(entry.id, partId, -1, 'lessLikeThisMenu'),
  )
}

async function tellWhetherCollected(request: Promise<void>): Promise<void> {
  const toast = corvane.service('toast')
  try {
    await tellWhenSlow(request)
    toast.showMessage('Feedback collected')
  } catch (error) {
    toast.showError(error)
  }
}
