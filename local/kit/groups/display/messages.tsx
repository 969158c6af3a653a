/*
 * Shows inline messages in five colours, one group for each variant: plain, small, and on a
 * background, followed by a single message with a long text. The first three groups map over the
 * same list, so a colour added there turns up in each of them.
 */
import { InlineMessage } from '../../../../src/ui/kit/display/InlineMessage'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

/**
 * `as const` keeps the literal names, so that the `color` prop is checked against them instead of
 * a plain string. Each name is also the key and the text of its message, so it may stand here
 * once.
 */
const colors = ['black', 'accent', 'notification', 'warning', 'danger'] as const

export default function Messages() {
  return (
    <>
      <Samples name="InlineMessage" note="by colour">
        {colors.map((color) => (
          <InlineMessage key={color} color={color}>
            {color}
          </InlineMessage>
        ))}
      </Samples>
      <Samples name="InlineMessage" note="small">
        {colors.map((color) => (
          <InlineMessage key={color} color={color} small>
            {color}
          </InlineMessage>
        ))}
      </Samples>
      <Samples name="InlineMessage" note="on a background; small">
        {colors.map((color) => (
          <InlineMessage key={color} color={color} background>
            {color}
          </InlineMessage>
        ))}
        <InlineMessage color="danger" background small>
          This name is taken
        </InlineMessage>
      </Samples>
      <Samples name="InlineMessage" note="with a long text">
        <InlineMessage color="warning" background align="start">
          {longName}
        </InlineMessage>
      </Samples>
    </>
  )
}
