/*
 * Shows the feedback given on an article as a quoted sentence, with a menu item below it that
 * calls `onDeleteFeedback`. `describe` turns the stored reason into the words.
 */
import { FeedbackReason } from '../../model/ai/feedback-reason'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntryFeedback } from '../../model/entry/entry-json'
import { Icon, Undo } from '../../ui/icons'
import { Text } from '../../ui/kit/base/Text'
import { MobileMenuItem } from '../../ui/mobile/menu/MobileMenuItem'

interface FeedbackExplanationProps {
  entry: JSONEntry
  feedback: EntryFeedback
  onDeleteFeedback: () => void
}

/** Says why somebody dislikes an article, in the words of the menu in which they chose the reason. */
export function FeedbackExplanation({ entry, feedback, onDeleteFeedback }: FeedbackExplanationProps) {
  // Feedback that names nobody counts as the user's own.
  const isOwn = !feedback.addedBy || feedback.addedBy === corvane.getUserId()
  return (
    <>
      <Text size="02" marginTop={300} marginBottom={300}>
        {isOwn ? 'You' : 'Your team'} told Tandro AI: “{describe(entry, feedback)}”
      </Text>
      <MobileMenuItem onClick={onDeleteFeedback}>
        <Icon glyph={Undo} color="secondary" />
        Undo
      </MobileMenuItem>
    </>
  )
}

function describe(entry: JSONEntry, { description, reason }: EntryFeedback): string {
  switch (reason) {
    case FeedbackReason.board: {
      // For this reason `description` holds the id of a board, not a text. If the board is no
      // longer among the suggested ones, the sentence is just `Not like board`.
      const board = entry.getSuggestedLikeBoards().find(({ id }) => id === description)
      return ['Not like board', board?.label].filter(Boolean).join(' ')
    }
    case FeedbackReason.vulnerability:
      return 'Not vulnerability'
    case FeedbackReason.severity:
      return 'Wrong severity'
    case FeedbackReason.duplicate:
      return 'Duplicated article'
    case FeedbackReason.source:
      // Here `description` is shown as it is.
      return `Mute ${description}`
    default:
      return 'Something else'
  }
}
