/*
 * Asks a yes or no question about the article's topic or about the target of an attack, and sends
 * the answer to the ixo service. One flag decides whether the question with its buttons or the
 * thanks is drawn. The flag is set before the answer is sent and taken back if sending fails, so
 * the reader can try again.
 */
import { useState } from 'react'
import { askSignup } from '../../../../auth/ask-signup'
import { isBusinessEventId } from '../../../../model/ai/nlp-id'
import type { AnalysisFeedbackPromptInfo } from '../../../../model/entry/entry-json'
import { Button } from '../../../../ui/kit/base/Button'
import { StrongText } from '../../../../ui/kit/base/Text'
import { StackablePrompt } from '../../../../ui/kit/display/StackablePrompt'

interface AnalysisFeedbackPromptProps {
  analysisFeedbackPrompt: AnalysisFeedbackPromptInfo
  entryId: string
}

/** The assistant asks whether it has understood the article. */
export function AnalysisFeedbackPrompt({ analysisFeedbackPrompt, entryId }: AnalysisFeedbackPromptProps) {
  const [isAnswered, setIsAnswered] = useState(false)
  const { confidence, confidenceLevel, predictedTarget, topic, type } = analysisFeedbackPrompt
  // Any other type of prompt has no question here and draws nothing.
  if (type !== 'cyberAttack' && type !== 'topic') return null
  const isAttack = type === 'cyberAttack'
  // Without this the question would be about "undefined", as the label is put into a string below.
  if (!(isAttack ? predictedTarget?.text : topic?.label)) return null
  const target = <StrongText>{predictedTarget?.text}</StrongText>
  // Both this and the target are built for either type, but only the one that fits is drawn. A
  // business event gets an article before its label, other topics don't.
  const subject = <StrongText>{`${isBusinessEventId(topic?.id) ? 'a ' : ''}${topic?.label}`}</StrongText>

  const answer = async (value: 1 | -1) => {
    // Who isn't signed in is sent to sign up, and the question stays open.
    if (!corvane.getUserId()) return askSignup()
    // Takes the buttons away at once, so that a second click can't send a second answer meanwhile.
    setIsAnswered(true)
    const ixo = corvane.service('ixo')
    try {
      // An attack has no topic id to send, so undefined holds its place.
      if (isAttack) await ixo.askSaveFeedback(entryId, undefined, value, 'cyberAttackPrompt', 'cyberAttack')
      else await ixo.askSaveFeedback(entryId, topic?.id, value, `topicPrompt/${confidenceLevel}`)
    } catch (error) {
      console.warn('Failed to submit feedback', error)
      corvane.service('toast').showError(error)
      setIsAnswered(false)
    }
  }

  const question = isAttack ? (
    <>Is {target} the target of this attack?</>
  ) : (
    <>Is this article about {subject}?</>
  )
  const guess = isAttack ? (
    <>that {target} was the target of this attack.</>
  ) : (
    <>this article was about {subject}.</>
  )
  // A confidence that is missing or 0 leaves out the second sentence. Boolean is needed because
  // React would print a bare 0.
  const thanks = (
    <>
      Thanks! Your feedback helps make Tandro AI smarter.{' '}
      {Boolean(confidence) && (
        <>
          Tandro AI was <StrongText>{toPercent(confidence)}%</StrongText> confident {guess}
        </>
      )}
    </>
  )
  const look = { importance: 'secondary', size: 'small' } as const
  const buttons = [
    <Button key="yes" {...look} color="accent" label="Yes" onClick={() => void answer(1)} />,
    <Button key="no" {...look} label="No" onClick={() => void answer(-1)} />,
  ]
  return (
    <StackablePrompt buttons={isAnswered ? [] : buttons}>
      <span role="status">{isAnswered ? thanks : question}</span>
    </StackablePrompt>
  )
}

/** Rounded down, but 0.58 is 58 %, although in floating point 100 * 0.58 is a little less. */
function toPercent(part = 0) {
  // Rounding to six places first lifts 57.99999999999999 to 58, while 87.6 stays as it is and is
  // cut to 87. A missing confidence counts as 0.
  return Math.floor(Number((100 * part).toFixed(6)))
}
