/*
 * Names the given events in a single prompt, separated by commas.
 */
import { getBusinessEventLabel } from '../../../../model/entry/entry-annotations'
import type { EntryAnnotation } from '../../../../model/entry/entry-json'
import { StrongText } from '../../../../ui/kit/base/Text'
import { CommaDelimited } from '../../../../ui/kit/display/CommaDelimited'
import { StackablePrompt } from '../../../../ui/kit/display/StackablePrompt'

/** What has happened to a company. */
export function BusinessEventsPrompt({ businessEvents }: { businessEvents: EntryAnnotation[] }) {
  // An empty list would still draw the box, so listInsights uses this only when there is at least
  // one event.
  return (
    <StackablePrompt>
      <CommaDelimited>
        {businessEvents.map((event) => (
          <StrongText key={event.id}>{getBusinessEventLabel(event)}</StrongText>
        ))}
      </CommaDelimited>
    </StackablePrompt>
  )
}
