/*
 * Draws a chip for an article that has feedback, with a popover that explains the feedback and
 * offers to withdraw it.
 */
import { FeedbackExplanation } from '../../../ai/widgets/FeedbackExplanation'
import type { JSONEntry } from '../../../model/entry/entry'
import { askUndoFeedback } from '../../article/metadata/undo-feedback'
import { ExplainedChip } from './ExplainedChip'

/** Shows why somebody dislikes the article, and lets them take it back. */
export function EntryMetadataLessLikeThis({ entry }: { entry: JSONEntry }) {
  const feedback = entry.getFeedback()
  if (!feedback) return null
  return (
    <ExplainedChip
      label="Less like this"
      explain={(close) => (
        <FeedbackExplanation
          entry={entry}
          feedback={feedback}
          onDeleteFeedback={() => {
            // The popover closes on the click and does not wait for the undo request, whose result
            // is not used here.
            close()
            void askUndoFeedback(entry)
          }}
        />
      )}
    />
  )
}
