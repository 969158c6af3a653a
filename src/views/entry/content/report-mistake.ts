import { askSignup } from '../../../auth/ask-signup'
import type { LayerPart } from '../../../model/ai/layer'
import { isTopicId } from '../../../model/ai/nlp-id'
import type { JSONEntry } from '../../../model/entry/entry'

/** Stands before the name of what an article is not about, or does not mean. */
export function nameMistake({ id }: LayerPart): string {
  return isTopicId(id) ? 'Not about ' : 'Wrong '
}

export async function askReportMistake(entry: JSONEntry, part: LayerPart) {
  if (!corvane.getUserId()) return askSignup()
  try {
    await corvane.service('ixo').askSaveFeedback(entry.id, part.id, -1, 'entityMenu')
    corvane.service('toast').showMessage('Feedback collected')
  } catch (error) {
    console.error('Failed to submit feedback', part, error)
  }
}
