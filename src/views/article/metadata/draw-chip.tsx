/*
 * Turns a chosen kind into elements. drawChip joins look and label, then settles what a tap does:
 * open a drawer that explains the chip, go to a page or an outside address, or nothing. Keywords
 * take a path of their own, with one chip for each part and no tap. Whether a kind applies is not
 * asked again here, so callers should pass kinds from chooseChips.
 */
import { type ComponentType, type ReactNode, useState } from 'react'
import { ReadLaterIntegrations } from '../../../model/account/integrations'
import { pageRoute } from '../../../model/address/page-route'
import type { LayerPart } from '../../../model/ai/layer'
import { getPartIcon } from '../../../model/ai/part-icon'
import type { JSONEntry } from '../../../model/entry/entry'
import { getEntryMeme, isSevere } from '../../../model/entry/entry-labels'
import { partGlyphs } from '../../../ui/icons/part-glyphs'
import { type ChipLook, looks } from './chip-looks'
import { type ChipKind, getChipLabel, listMatchedParts } from './chips'
import { FeedbackDrawer } from './FeedbackDrawer'
import { InterestingMetadata } from './InterestingMetadata'
import { PriorityDrawers } from './PriorityDrawers'
import { TopVulnerabilityDrawer } from './TopVulnerabilityDrawer'

interface ChipPlace {
  entry: JSONEntry
  /** In the reading view a tap tells more. In a list it belongs to the row. */
  isClickable: boolean
  /** The stream of the list around it. */
  streamId?: string
}

/** Returns nothing for a chip without a label, so that no separator is drawn beside it. */
export function drawChip(kind: ChipKind, { entry, isClickable, streamId }: ChipPlace): ReactNode {
  // Has to come first: getChipLabel doesn't accept this kind.
  if (kind === 'keywords') return listMatchedParts(entry).map(drawKeyword)

  const label = getChipLabel(kind, entry)
  if (!label) return null
  // Later spreads win, so a severe vulnerability turns the secondary look of cvss into a primary
  // one with an accent. Spreading false adds nothing.
  const chip = { ...looks[kind], ...(kind === 'cvss' && rateVulnerability(entry)), label }
  // Without a score the cvss chip gets no drawer, and as findWayOn knows no page for it either, it
  // can't be tapped.
  const isExplained = isClickable && (kind !== 'cvss' || hasScore(entry))
  const Explanation = isExplained ? explanations[kind] : undefined
  if (Explanation) return <ExplainedChip {...{ chip, entry, Explanation }} />

  // A subreddit can be opened from a list too. For the other kinds `open` stays undefined there,
  // and the chip is a plain span.
  const open = isClickable || kind === 'subreddit' ? findWayOn(kind, entry, streamId) : undefined
  return (
    <InterestingMetadata
      {...chip}
      onClick={
        open &&
        ((event) => {
          // Otherwise the tap would go on to the row around the chip.
          event.stopPropagation()
          open()
        })
      }
    />
  )
}

/**
 * A score of 0 counts as none.
 */
function hasScore(entry: JSONEntry): boolean {
  return Boolean(entry.getTopVulnerability()?.vulnerabilityInfo?.cvssScore)
}

function rateVulnerability(entry: JSONEntry): ChipLook | false {
  const { vulnerabilityInfo } = entry.getTopVulnerability() ?? {}
  return isSevere(vulnerabilityInfo) && { iconColor: 'accent', importance: 'primary' }
}

function drawKeyword(part: LayerPart) {
  // The first cause, if there is one, gives both glyph and label. The part's own label is the last
  // resort, while the key comes from the part in either case.
  const shown = part.causes?.[0] ?? part
  const label = shown.label || shown.text || part.label
  return (
    <InterestingMetadata
      key={part.id ?? part.text}
      iconColor="accent"
      iconComponent={partGlyphs[getPartIcon(shown)]}
      label={label}
    />
  )
}

/**
 * Kinds listed here open a drawer in place and don't reach findWayOn while they are explained.
 */
const explanations: Partial<Record<ChipKind, ComponentType<{ entry: JSONEntry; onClose: () => void }>>> = {
  feedback: FeedbackDrawer,
  priority: PriorityDrawers,
  cvss: TopVulnerabilityDrawer,
}

interface ExplainedChipProps {
  chip: ChipLook & { label: string }
  entry: JSONEntry
  Explanation: NonNullable<(typeof explanations)[ChipKind]>
}

/**
 * A component of its own because drawChip is a plain function with early returns and can't hold
 * state. The drawer is mounted only while open, so it starts afresh each time.
 */
function ExplainedChip({ chip, entry, Explanation }: ExplainedChipProps) {
  const [isExplained, setIsExplained] = useState(false)
  return (
    <>
      <InterestingMetadata {...chip} onClick={() => setIsExplained(true)} />
      {isExplained && <Explanation entry={entry} onClose={() => setIsExplained(false)} />}
    </>
  )
}

/** What a tap opens. */
function findWayOn(kind: ChipKind, entry: JSONEntry, streamId?: string): (() => void) | undefined {
  const tabsManager = corvane.service('tabsManager')
  // Without a key it returns undefined instead of a function, and the chip doesn't become a link
  // that leads nowhere.
  const openPage = (type: string, key?: string) =>
    key ? () => void tabsManager.askOpenNewPage(pageRoute(type, key)) : undefined
  switch (kind) {
    case 'instapaper':
    case 'evernote':
      // The kind doubles as the key into the integrations, so the two names have to stay equal.
      return () => void tabsManager.askOpenExternalUrl(entry.getDecoration(ReadLaterIntegrations[kind]))
    case 'aiFeed':
      return openPage('subscription', entry.getMostRelevantAlert()?.streamId)
    case 'meme':
      return openPage('meme', getEntryMeme(entry)?.id)
    case 'subreddit':
      return openPage('subscription', entry.feedId)
    case 'keywordAlert':
      // No link to the stream that the user is already looking at.
      return entry.feedId === streamId ? undefined : openPage('subscription', entry.feedId)
    default:
      return undefined
  }
}
