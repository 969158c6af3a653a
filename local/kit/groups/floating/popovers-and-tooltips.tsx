/*
 * Shows tooltips that are kept open, help bubbles in three sizes, and popovers on each side and in
 * several styles. The popovers go through one local component that adds the open state, the button
 * and the content, so the samples above it pass only what sets them apart. Each has its own state,
 * and opening one does not set another.
 */
import { type ComponentProps, useState } from 'react'
import { Icon, Options } from '../../../../src/ui/icons'
import { Button } from '../../../../src/ui/kit/base/Button'
import { Link } from '../../../../src/ui/kit/base/Link'
import { Text } from '../../../../src/ui/kit/base/Text'
import { HoverHelp } from '../../../../src/ui/kit/overlay/HoverHelp'
import { Popover } from '../../../../src/ui/kit/overlay/Popover'
import { Tooltip } from '../../../../src/ui/kit/overlay/Tooltip'
import { Samples } from '../../Samples'

/**
 * Each name is both the placement and the label of its button. `as const` keeps the literal types,
 * without which `placement` would be handed any string.
 */
const sides = ['top', 'right', 'bottom', 'left'] as const

export default function PopoversAndTooltips() {
  return (
    <>
      <Samples name="Tooltip" note="dark and light, kept open">
        <Tooltip content="The last tram" keepOpen className="KeptTooltip">
          <Button importance="secondary" className="KeptTooltipAnchor">
            Dark
          </Button>
        </Tooltip>
        <Tooltip color="light" content="12 articles a week" keepOpen className="KeptTooltip">
          <Button importance="secondary" className="KeptTooltipAnchor">
            Light
          </Button>
        </Tooltip>
      </Samples>
      <Samples name="HoverHelp" note="small, medium, large; a tap opens it, too">
        {(['small', 'medium', 'large'] as const).map((size) => (
          <HoverHelp key={size} size={size}>
            What is muted never reaches your lists. <Link href="/kit">More about muting</Link>
          </HoverHelp>
        ))}
      </Samples>
      <Samples name="Popover" note="on each side, with a caret">
        {sides.map((side) => (
          <Sample key={side} caret placement={side} label={side} />
        ))}
      </Samples>
      <Samples name="Popover" note="as wide as its button; accent; with a tooltip">
        <Sample fullWidth label="As wide as the button" />
        <Sample caret color="accent" label="Accent" />
        <Sample placement="bottom-end" tooltipContent="More options" />
      </Samples>
    </>
  )
}

/**
 * `Partial` lets a sample leave out props that Popover requires, since they are filled in here.
 * `label` is taken out first, as it is meant for the button and not for Popover.
 */
function Sample({ label, ...props }: Partial<ComponentProps<typeof Popover>> & { label?: string }) {
  const [isOpen, setIsOpen] = useState(false)
  // The spread comes first, so the role, the open state, the button and the children set below win
  // over anything passed in. Without a label the button shows just a glyph, and then needs its
  // `aria-label` to have a name. The popover can close in two ways that end in the same state:
  // through `onOpenChange`, or through the button inside it.
  return (
    <Popover
      {...props}
      role="dialog"
      isOpen={isOpen}
      onOpenChange={setIsOpen}
      button={
        label ? (
          <Button importance="secondary">{label}</Button>
        ) : (
          <Button importance="secondary" aria-label="More options" iconStart={<Icon glyph={Options} />} />
        )
      }
    >
      <div style={{ padding: 16 }}>
        <Text size="02" color="inherit" marginBottom={400}>
          The last tram waits for the bakers.
        </Text>
        <Button size="small" importance="secondary" onClick={() => setIsOpen(false)}>
          Follow
        </Button>
      </div>
    </Popover>
  )
}
