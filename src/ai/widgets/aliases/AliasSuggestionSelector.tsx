/*
 * Shows a button whose popover asks the cloud for suggestions related to a keyword. Nothing is
 * asked until the popover opens. The panel then goes from a progress bar to the picker, or to an
 * error with a button to try again. Two pieces of state remember keywords, one for the question
 * and one for the finished progress bar, so that a new keyword starts over while reopening with
 * the same one doesn't.
 */
import { useState } from 'react'
import { useAsked, usePreference } from '../../../core/base/service-hooks'
import type { LayerPart } from '../../../model/ai/layer'
import { getErrorMessage } from '../../../model/error-message'
import { AI, Icon } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { Text } from '../../../ui/kit/base/Text'
import { Popover } from '../../../ui/kit/overlay/Popover'
import { ManagedCoachmark } from '../../../ui/mobile/coachmark/ManagedCoachmark'
import { AliasSuggestionPicker } from './AliasSuggestionPicker'
import './AliasSuggestionSelector.css'
import { SuggestionsProgress } from './SuggestionsProgress'

interface AliasSuggestionSelectorProps {
  keyword: string
  onAddParts: (parts: LayerPart[]) => void
  /** The parts that the layer has already. */
  parts: LayerPart[]
}

/** Suggests what else the AI could look for besides a keyword. */
export function AliasSuggestionSelector({ keyword, onAddParts, parts }: AliasSuggestionSelectorProps) {
  const [isOpen, setIsOpen] = useState(false)
  // While this is "no", a coachmark may point at the button, but only beside the first part with a
  // text. Opening the popover sets it to "yes".
  const [hasOpened, setHasOpened] = usePreference('openedAliasSuggestionsPref')
  /** The keyword to ask about. Empty until the picker is opened for the first time. */
  const [subject, setSubject] = useState('')
  // Setting state while rendering makes React render again at once, and the comparison keeps that
  // from looping. Closing leaves the subject alone, so reopening with the same keyword asks
  // nothing new.
  if (isOpen && subject !== keyword) setSubject(keyword)
  /** The keyword for which the progress bar has come to its end. */
  const [shown, setShown] = useState('')
  // The subject is the key of the question. While it is empty, the answer is an empty list and the
  // service isn't called.
  const { answer, askAgain, error, isAsking } = useAsked(
    async () => (subject ? corvane.service('suggestions').askAIFeedKeywordSuggestions(subject) : []),
    {},
    subject,
  )

  function change(willOpen: boolean) {
    setIsOpen(willOpen)
    if (willOpen) setHasOpened('yes')
  }

  return (
    <span className="AliasSuggestionSelector">
      <Popover
        caret
        className="AliasSuggestionSelector__panel"
        isOpen={isOpen}
        placement="bottom-start"
        role="dialog"
        onOpenChange={change}
        button={
          <Button
            aria-label={`Suggestions for ${keyword}`}
            iconStart={<Icon glyph={AI} color="tertiary" tiny />}
            importance="tertiary"
            size="small"
          />
        }
      >
        {drawPanel()}
      </Popover>
      {hasOpened === 'no' && parts.find(({ text }) => text)?.text === keyword && (
        <ManagedCoachmark id="smart-suggestions" />
      )}
    </span>
  )

  function drawPanel() {
    // During a reload the old error may still be there, so isAsking lets the progress bar take its
    // place.
    if (error && !isAsking) {
      return (
        <div className="AliasSuggestionSelector__message">
          <Text bold size="02">
            {getErrorMessage(error)}
          </Text>
          <Button importance="secondary" size="small" onClick={askAgain}>
            Reload
          </Button>
        </div>
      )
    }
    // An answer isn't enough: the bar must also have ended for this very keyword. After "ferry"
    // changes to "tram", shown still says "ferry", and the progress bar comes back.
    if (answer && shown === keyword) {
      return (
        <AliasSuggestionPicker
          parts={parts}
          suggestions={answer}
          onAddPart={(chosen) => {
            // Closing removes the picker, so the next opening works out afresh which suggestions
            // are left.
            setIsOpen(false)
            onAddParts(chosen)
          }}
        />
      )
    }
    return (
      <div className="AliasSuggestionSelector__message">
        <Text bold size="02">
          Searching for suggestions related to {keyword}...
        </Text>
        <SuggestionsProgress isDone={answer !== undefined} onEnd={() => setShown(keyword)} />
      </div>
    )
  }
}
