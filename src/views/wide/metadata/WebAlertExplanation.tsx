/*
 * Turns the search of an AI feed into one sentence about what it tracks and, if known, a second
 * one about what the article mentions of it. Parts that come with the source match are used at
 * once; otherwise they are asked from the alerts service and looked up in the entry. The menu item
 * for refining depends on the alert id alone, so it can appear without a sentence.
 */
import { PartNames } from '../../../ai/widgets/PartNames'
import { useAsked } from '../../../core/base/service-hooks'
import type { LayerPart } from '../../../model/ai/layer'
import { isPublicationBucketPart } from '../../../model/ai/nlp-id'
import { getAiFeedAlertId } from '../../../model/ai/web-alert'
import type { JSONEntry } from '../../../model/entry/entry'
import type { SourceMatch } from '../../../model/entry/entry-json'
import { Icon, Refine } from '../../../ui/icons'
import { Text } from '../../../ui/kit/base/Text'
import { Loading } from '../../../ui/kit/display/Loading'
import { Listbox } from '../../../ui/kit/menu/Listbox'
import { MobileMenuItem } from '../../../ui/mobile/menu/MobileMenuItem'

interface WebAlertExplanationProps {
  entry: JSONEntry
  webAlert: SourceMatch
  onRefineClick: (alertId: string) => void
}

/** Explains in a sentence what an AI feed looks for, and what of that the article contains. */
export function WebAlertExplanation({ entry, webAlert, onRefineClick }: WebAlertExplanationProps) {
  const { streamId = '' } = webAlert
  const { answer, isAsking } = useAsked(() => askParts(entry, webAlert), {}, streamId)
  const known = webAlert.searchTerms?.parts ?? answer
  // Once the asking has ended without parts, rendering goes on, so that the menu item still
  // appears.
  if (!known && isAsking) return <Loading />

  const parts = known?.filter((part) => !isPublicationBucketPart(part)) ?? []
  // The first part that has causes supplies them all, cut to three. If one of these three lacks a
  // label, the second sentence is left out, as it would have a gap.
  const causes = parts.find((part) => part.causes?.length)?.causes?.slice(0, 3)
  const alertId = getAiFeedAlertId(streamId)
  return (
    <>
      {parts.length > 0 && (
        <Text tagName="div" size="02" marginTop={300} marginBottom={400}>
          This AI Feed tracks articles about <PartNames parts={parts} />.
          {causes?.every(({ label }) => label) && (
            <>
              {' '}
              This article mentions <PartNames hideIcons parts={causes} />.
            </>
          )}
        </Text>
      )}
      {alertId && (
        <Listbox deselectable aria-label="AI Feed" className="ExplainedChip__menu">
          <MobileMenuItem onClick={() => onRefineClick(alertId)}>
            <Icon glyph={Refine} color="secondary" />
            Refine AI Feed
          </MobileMenuItem>
        </Listbox>
      )}
    </>
  )
}

/** Loads what the AI feed looks for, which some articles don't contain. */
async function askParts(entry: JSONEntry, { searchTerms, streamId }: SourceMatch): Promise<LayerPart[]> {
  if (searchTerms?.parts) return searchTerms.parts
  const info = await corvane.service('alerts').askInfo(getAiFeedAlertId(streamId))
  const parts = info?.layers.flatMap((layer) => layer.parts ?? []) ?? []
  // Parts that are plain strings are dropped. The others are looked up in the entry, and `flatMap`
  // joins what is found into one list.
  return parts.flatMap((part) => (typeof part === 'string' ? [] : entry.findSearchTermFullInfo(part)))
}
