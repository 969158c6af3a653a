/*
 * Shows InlineMessage in five colours, plain, small and on a background, followed by a short and a
 * long text on a background.
 */
import { InlineMessage } from '../../../src/ui/kit/display/InlineMessage'
import { Samples } from '../Samples'
import { longName } from '../texts'

/**
 * The literal types from as const let each entry pass as a color without a cast. A name added here
 * appears in all three runs of samples.
 */
const colors = ['black', 'accent', 'notification', 'warning', 'danger'] as const

/**
 * The first two runs repeat the same keys without a clash, since React compares keys within one
 * array.
 */
export default function Messages() {
  return (
    <>
      <Samples label="plain and small">
        {colors.map((color) => (
          <InlineMessage key={color} color={color}>
            {color}
          </InlineMessage>
        ))}
        {colors.map((color) => (
          <InlineMessage key={color} color={color} small>
            {color}
          </InlineMessage>
        ))}
      </Samples>
      <Samples label="on a background">
        {colors.map((color) => (
          <InlineMessage key={color} color={color} background>
            {color}
          </InlineMessage>
        ))}
        <InlineMessage color="danger" background small>
          This name is taken
        </InlineMessage>
        <InlineMessage color="warning" background align="start">
          {longName}
        </InlineMessage>
      </Samples>
    </>
  )
}
