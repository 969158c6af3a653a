/*
 * Maps the name of a reason to the chip that stands for it. Reasons that need explaining go to
 * components with a popover; the rest are drawn here from data read off the entry again, since a
 * reason is only a name. Clicks that lead to a page, sheet or card are wrapped in `apart`, and a
 * chip with nothing to open gets no handler. `TranslationChip` stands outside the switch and is
 * placed by the wrapper.
 */
import { useAccountFeatures } from '../../../core/base/service-hooks'
import { getIocSummaryLabel } from '../../../model/ai/indicators'
import { isInsightCardAvailable } from '../../../model/ai/insight-card'
import type { LayerPart } from '../../../model/ai/layer'
import { threatActorIdPrefix } from '../../../model/ai/nlp-id'
import { getPartIcon } from '../../../model/ai/part-icon'
import type { JSONEntry } from '../../../model/entry/entry'
import { getEntryMeme, getTechniqueLabel, getVulnerabilityLabel } from '../../../model/entry/entry-labels'
import { truncate } from '../../../model/text/shorten'
import { formatAge, isWithinLastMonth } from '../../../model/time/dates'
import { openInsightCard } from '../../../services/queries/open-insight-card'
import { Attack, Indicator, Language } from '../../../ui/icons'
import { partGlyphs } from '../../../ui/icons/part-glyphs'
import { Tooltip } from '../../../ui/kit/overlay/Tooltip'
import { looks } from '../../article/metadata/chip-looks'
import { getChipLabel, getFirstBoard, listMatchedParts } from '../../article/metadata/chips'
import { InterestingMetadata } from '../../article/metadata/InterestingMetadata'
import { apart, openBoard, openReadLater, openSource } from '../open-route'
import { openSheet } from '../open-sheet'
import { EntryMetadataIxo } from './EntryMetadataIxo'
import { EntryMetadataLessLikeThis } from './EntryMetadataLessLikeThis'
import { EntryMetadataWebAlert } from './EntryMetadataWebAlert'
import { findThreatActor, type Reason } from './reasons'

interface ReasonChipProps {
  entry: JSONEntry
  reason: Reason
}

/** A short reason for showing an article. A click opens an explanation, or the page that the reason names. */
export function ReasonChip({ entry, reason }: ReasonChipProps) {
  // The cases only choose a component. Hooks belong inside those components, because calling them
  // in a case would change their order when the reason changes.
  switch (reason) {
    case 'feedback':
      return <EntryMetadataLessLikeThis entry={entry} />
    case 'board':
      return <BoardChip entry={entry} />
    case 'priority':
      return <EntryMetadataIxo entry={entry} />
    case 'aiFeed':
      return <EntryMetadataWebAlert entry={entry} />
    case 'threatActor':
      return <ThreatActorChip actor={findThreatActor(entry)} />
    case 'keywords':
      // The one reason that can give several chips, or none if the list is empty. Parts without an
      // id use their text as the key.
      return listMatchedParts(entry).map((part) => <MatchedPartChip key={part.id ?? part.text} part={part} />)
    case 'cvss':
      return <VulnerabilityChip entry={entry} />
    case 'indicators':
      return (
        <InterestingMetadata
          iconColor="accent"
          iconComponent={Indicator}
          label={getIocSummaryLabel(entry.getIndicatorsOfCompromise() ?? {})}
        />
      )
    case 'techniques':
      return (
        <InterestingMetadata iconColor="accent" iconComponent={Attack} label={getTechniqueLabel(entry)} />
      )
    case 'meme':
      return <MemeChip entry={entry} />
    case 'readLater':
      return <InterestingMetadata {...looks.readLater} label="Read later" onClick={apart(openReadLater)} />
    // The remaining reasons differ only in look and label, so a new one needs an entry in `looks`
    // under its own name and a label from `getChipLabel`.
    default: {
      const { feedId } = entry
      // Cut to a limit of 40; a missing label becomes an empty one first, so that `truncate` gets
      // a string.
      const label = truncate(getChipLabel(reason, entry) ?? '', 40)
      // Among these reasons only a subreddit can be clicked, and only when its feed is known.
      const open = reason === 'subreddit' && feedId ? apart(() => openSource(feedId)) : undefined
      return <InterestingMetadata {...looks[reason]} label={label} onClick={open} />
    }
  }
}

function BoardChip({ entry }: { entry: JSONEntry }) {
  const board = getFirstBoard(entry)
  if (!board) return null
  const { actionTimestamp, addedByUser, id, label } = board
  const chip = <InterestingMetadata {...looks.board} label={label} onClick={apart(() => openBoard(id))} />
  // The tooltip exists to name the person, so without a name the bare chip is enough. If only the
  // age is missing, the tooltip ends after the name.
  if (!addedByUser?.name) return chip
  const age = formatAge(actionTimestamp, { longLabels: true, includeAgo: true })
  return <Tooltip content={['Saved by', addedByUser.name, age].filter(Boolean).join(' ')}>{chip}</Tooltip>
}

function ThreatActorChip({ actor }: { actor?: LayerPart }) {
  // The default for the id allows the prefix test below when the actor or its id is missing.
  const { id = '', label } = actor ?? {}
  // Only an id with this prefix makes the chip clickable; other actors are shown as plain labels.
  const hasCard = id.startsWith(threatActorIdPrefix)
  return (
    <InterestingMetadata
      iconColor="accent"
      iconComponent={partGlyphs.threatActor}
      iconTitle="Threat actor"
      label={label}
      onClick={hasCard ? apart(() => openCard(id)) : undefined}
    />
  )
}

/** Shows what has caused the match, where that is known. */
function MatchedPartChip({ part }: { part: LayerPart }) {
  const features = useAccountFeatures()
  // The first cause replaces the part altogether, in icon, label and card. A part “Malware” with
  // the causes “A” and “B” is shown as “A”; its own label returns only if “A” has neither label
  // nor text.
  const shown = part.causes?.[0] ?? part
  const { id } = shown
  return (
    <InterestingMetadata
      iconColor="accent"
      iconComponent={partGlyphs[getPartIcon(shown)]}
      label={shown.label || shown.text || part.label}
      onClick={id && isInsightCardAvailable(shown, features) ? apart(() => openCard(id)) : undefined}
    />
  )
}

function VulnerabilityChip({ entry }: { entry: JSONEntry }) {
  const { isSevere, isSingleVulnerability, label } = getVulnerabilityLabel(entry, {
    showPrioritySeverity: true,
  })
  // Several vulnerabilities share one chip, which then has no single card to open.
  const vulnerability = isSingleVulnerability ? entry.getTopVulnerability() : undefined
  // More than one vulnerability counts as urgent whatever the severity. Only a single one that is
  // not severe keeps the plain look.
  const isUrgent = isSevere || !isSingleVulnerability
  // The conditional spread has to follow `looks.cvss` to override its colours; when the condition
  // is false, it adds nothing.
  return (
    <InterestingMetadata
      {...looks.cvss}
      {...(isUrgent && { iconColor: 'accent', importance: 'primary' })}
      label={label}
      onClick={vulnerability?.label ? apart(() => openCard(vulnerability.id)) : undefined}
    />
  )
}

function MemeChip({ entry }: { entry: JSONEntry }) {
  const { id, label } = getEntryMeme(entry) ?? {}
  // The highlight fades with the age of the article: one crawled six weeks ago gets the secondary
  // look, one from last week keeps that of `looks.meme`.
  return (
    <InterestingMetadata
      {...looks.meme}
      {...(!isWithinLastMonth(entry.getCrawledDate()) && { iconColor: 'secondary', importance: 'secondary' })}
      label={label}
      onClick={apart(() => openSheet('meme', { id }))}
    />
  )
}

/**
 * Does not check that a translation exists. The caller must have done so, as
 * `EntryMetadataWrapper` does with `isTranslated`.
 */
export function TranslationChip({ entry }: { entry: JSONEntry }) {
  const language = entry.getLanguage()
  return (
    <Tooltip content={`Article auto-translated from ${language}`}>
      <InterestingMetadata
        className="EntryMetadataWrapper__more"
        iconComponent={Language}
        iconTitle="Auto-translated from"
        importance="secondary"
        label={language}
      />
    </Tooltip>
  )
}

/**
 * Shared by the chips for actors, matched parts and vulnerabilities, so that they all report the
 * same entry point, which differs from that of the entity menu. The result is not awaited.
 */
function openCard(id: string) {
  void openInsightCard({ id, entryPoint: 'Article Metadata' })
}
