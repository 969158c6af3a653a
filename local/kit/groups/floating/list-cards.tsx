/*
 * Shows cards and tooltips that open from a button: a list card with its slots filled, one with
 * just a title and a long description, and a tooltip built from a headline and a body. There is no
 * state here; opening and closing is left to the components, which receive the button as their
 * child.
 */
import { Button } from '../../../../src/ui/kit/base/Button'
import { Text } from '../../../../src/ui/kit/base/Text'
import { Badge } from '../../../../src/ui/kit/display/Badge'
import { ListCard } from '../../../../src/ui/kit/display/ListCard'
import { TooltipBody, TooltipHeadline } from '../../../../src/ui/kit/display/TooltipText'
import { Tooltip } from '../../../../src/ui/kit/overlay/Tooltip'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

/**
 * Called as a function, not used as a component, so the child that a card or tooltip receives is
 * the Button element itself, with no wrapper in between.
 */
const anchor = (label: string) => <Button importance="secondary">{label}</Button>

export default function ListCards() {
  // The tooltip body is a string in braces because its `\n` has to survive: a line break in plain
  // JSX text would be folded into a space.
  return (
    <>
      <Samples name="ListCard" note="with all that it may hold; only with a text">
        <ListCard
          badges={
            <>
              <Badge>Company</Badge>
              <Badge color="accent">New</Badge>
            </>
          }
          title="Tin Lantern"
          metadata={<Text size="04">Also called Wet Ink</Text>}
          description="Takes over the timetables of harbours."
          listTitle="Uses"
          listItems={['Spearphishing', longName]}
          ellipsisListItems
          buttons={
            <Button importance="secondary" size="small">
              Follow
            </Button>
          }
        >
          {anchor('Tin Lantern')}
        </ListCard>
        <ListCard title="Cities" description={longName}>
          {anchor('Without buttons')}
        </ListCard>
      </Samples>
      <Samples name="TooltipHeadline, TooltipBody">
        <Tooltip
          content={
            <>
              <TooltipHeadline>The last tram</TooltipHeadline>
              <TooltipBody>{'waits for\nthe bakers'}</TooltipBody>
            </>
          }
        >
          {anchor('The last tram')}
        </Tooltip>
      </Samples>
    </>
  )
}
