import { useRef } from 'react'
import { FeedbackExplanation } from '../../../ai/widgets/FeedbackExplanation'
import type { JSONEntry } from '../../../model/entry/entry'
import { Drawer, type DrawerHandle } from '../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../ui/mobile/drawer/DrawerHeader'
import { askUndoFeedback } from './undo-feedback'

interface FeedbackDrawerProps {
  entry: JSONEntry
  onClose: () => void
}

/** What the user dislikes about an article, until they change their mind. */
export function FeedbackDrawer({ entry, onClose }: FeedbackDrawerProps) {
  const drawerRef = useRef<DrawerHandle>(null)
  const isUndone = useRef(false)
  const feedback = entry.getFeedback()

  function finish() {
    onClose()
    // Not before: the chip that holds this drawer goes together with the feedback.
    if (isUndone.current) void askUndoFeedback(entry)
  }

  return (
    <Drawer ref={drawerRef} onClose={finish}>
      <DrawerHeader>Less like this</DrawerHeader>
      {feedback && (
        <FeedbackExplanation
          entry={entry}
          feedback={feedback}
          onDeleteFeedback={() => {
            isUndone.current = true
            drawerRef.current?.close()
          }}
        />
      )}
    </Drawer>
  )
}
