/*
 * Shows stackable prompts: one with the default type, several with a named type, and one with
 * nothing but a long text. The answer buttons are built once and passed to four of the prompts.
 */
import { Button } from '../../../../src/ui/kit/base/Button'
import { StrongText } from '../../../../src/ui/kit/base/Text'
import { StackablePrompt } from '../../../../src/ui/kit/display/StackablePrompt'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

/**
 * Elements are mere descriptions, so the same two can be drawn in several prompts at once. They
 * are passed as an array, which is why each needs a key.
 */
const answers = ['Yes', 'No'].map((label) => (
  <Button key={label} label={label} importance="secondary" size="small" />
))

export default function Prompts() {
  return (
    <Samples name="StackablePrompt" note="by type; with a long text" layout="rows">
      <StackablePrompt buttons={answers}>
        Is this article about <StrongText>Public transport</StrongText>?
      </StackablePrompt>
      <StackablePrompt type="board">
        Ada Fenwright saved this article to the <StrongText>Good ideas board</StrongText>
      </StackablePrompt>
      {(['bluesky', 'reddit', 'twitter'] as const).map((type) => (
        <StackablePrompt key={type} type={type} buttons={answers}>
          From {type}
        </StackablePrompt>
      ))}
      <StackablePrompt>{longName}</StackablePrompt>
    </Samples>
  )
}
