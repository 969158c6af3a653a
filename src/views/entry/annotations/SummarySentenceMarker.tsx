/*
 * Shows a sign that opens a small dialog with two buttons: one opens a page about the AI, the
 * other reports the sentence as wrongly chosen. Whether the dialog is open is kept here, and
 * CloseShortcutPopover reports changes through onOpenChange. A report needs a user id; without
 * one, the signup takes its place.
 */
import { useState } from 'react'
import { askSignup } from '../../../auth/ask-signup'
import { ProductLinks } from '../../../model/product-site'
import { AI, Dislike, Icon, Info } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { Flex } from '../../../ui/kit/base/Flex'
import { MockButton } from '../../../ui/kit/base/MockButton'
import { CloseShortcutPopover } from '../../../ui/mobile/CloseShortcutPopover'
import './HighlightMarkers.css'

/** Says that the assistant has chosen the sentence, and hears where it should not have. */
export function SummarySentenceMarker({ entryId }: { entryId: string }) {
  const [isOpen, setIsOpen] = useState(false)

  // Catches a failed request itself, as the click handler drops the promise and nothing else would
  // deal with the error.
  async function askReportMistake() {
    if (!corvane.getUserId()) return askSignup()
    try {
      // The report names the article; which of its sentences was meant is not passed on.
      await corvane.service('ixo').askSaveIxoSummaryFeedback(entryId)
      corvane.service('toast').showMessage('Feedback collected')
    } catch (error) {
      // A failure goes to the console, without a message on the screen.
      console.error('Failed to submit feedback', error)
    }
  }

  return (
    <CloseShortcutPopover
      button={
        <MockButton tagName="span" aria-label="Chosen by the AI" className="TextHighlight__button touchable">
          <Icon glyph={AI} color="tertiary" className="TextHighlight__icon-before" />
        </MockButton>
      }
      caret
      closeOnClick
      isOpen={isOpen}
      onOpenChange={setIsOpen}
      placement="top"
      role="dialog"
      trigger="hover"
    >
      <Flex>
        <Button
          importance="tertiary"
          iconStart={<Icon glyph={Info} color="secondary" />}
          title="Learn more about Tandro AI summaries"
          onClick={() => void corvane.service('tabsManager').askOpenExternalUrl(ProductLinks.ai)}
        />
        <div className="ButtonDivider" />
        <Button
          importance="tertiary"
          iconStart={<Icon glyph={Dislike} color="secondary" />}
          title="Wrong sentence summarized"
          onClick={() => void askReportMistake()}
        />
      </Flex>
    </CloseShortcutPopover>
  )
}
