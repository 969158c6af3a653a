/*
 * Draws the chips of layer parts in four groups, so that their looks can be compared side by side.
 * Constant lists at module level hold the props of each chip, some with parts taken from the app's
 * own vocabularies. Each group copies its list into state of its own, and the chips' callbacks
 * change that copy alone. Deleted or edited chips therefore come back as they were once the page
 * is mounted anew.
 */
import { type ComponentProps, useState } from 'react'
import { CyberAttackValueParts } from '../../../../src/ai/vocabulary/cyber-attack-values'
import { VulnerabilityFlagParts } from '../../../../src/ai/vocabulary/vulnerability-filters'
import { VulnerabilityValueParts } from '../../../../src/ai/vocabulary/vulnerability-values'
import { LayerPartChip } from '../../../../src/ai/widgets/chips/LayerPartChip'
import type { LayerPart } from '../../../../src/model/ai/layer'
import { entityIdPrefix, topicIdPrefix } from '../../../../src/model/ai/nlp-id'
import { Samples } from '../../Samples'
import { longArabicName, longName } from '../../texts'

/**
 * The callbacks are left out because `Chips` supplies them, which keeps the lists below plain
 * data.
 */
type Chip = Omit<ComponentProps<typeof LayerPartChip>, 'onDeleteLayer' | 'onDeletePart' | 'onEditPart'>

const company: LayerPart = {
  id: `${entityIdPrefix}lantern`,
  label: 'Tin Lantern',
  type: 'org',
  aliases: ['Wet Ink', 'Lantern Inc', 'The Lanterns', 'Tin', 'Lanterns'],
}
const technique: LayerPart = {
  id: `${entityIdPrefix}gz:mi:T1189`,
  label: 'Drive-by Compromise',
  type: 'mitreAttack',
  knowledgeBaseUrl: 'https://techniques.example/T1189',
}
const product: LayerPart = {
  id: 'lantern-os',
  label: 'Lantern OS',
  type: 'productVersion',
  vulnerabilityFilter: { value: { versionRange: { gte: '1.0', lt: '3.0' } } },
}
const africa: LayerPart = { label: 'Africa', type: 'victimContinent' }

/**
 * Takes the first part of each vocabulary list. The default steps in only when a list is empty; a
 * list that is itself undefined would throw here, while the module loads.
 */
const [smallCompanies = {}] = CyberAttackValueParts.victimSize
const [scanner = {}] = VulnerabilityValueParts.scanner
const [estimate = {}] = VulnerabilityValueParts.cvssEstimate

const things: Chip[] = [
  { type: 'matches', part: company },
  { type: 'matches', part: technique },
  { type: 'matches', part: { text: 'last tram' } },
  { type: 'matches', part: { text: 'site:harbour.example' } },
  { type: 'matches', part: { text: longName } },
  { type: 'matches', part: { text: longArabicName } },
  { type: 'likeBoard', part: { id: 'user/mira/tag/good', label: 'Good ideas' } },
]
const conditions: Chip[] = [
  { type: 'llm', part: 'trams that run at night' },
  { type: 'llm', part: longName, isExcludeLayer: true },
  { type: 'topStories', part: {} },
]
/**
 * `as const` keeps the mapped `type` a literal. As a mere string it would not fit `Chip`.
 */
const threats: Chip[] = [
  { type: 'security', part: 'HIGH' },
  { type: 'security', part: 'LOW' },
  {
    type: 'ttpThreat',
    part: { id: `${topicIdPrefix}18`, label: 'Shipping Industry', type: 'industryTopic' },
  },
  ...[smallCompanies, africa].map((part) => ({ type: 'cyberAttack' as const, part })),
]
const vulnerabilities: Chip[] = [
  { type: 'vulnerabilityDashboard', part: product },
  ...[VulnerabilityFlagParts.poc, { type: 'vendor', label: 'Tin Lantern' }, scanner, estimate].map(
    (part) => ({ type: 'vulnerabilityDashboard' as const, part }),
  ),
  { type: 'vulnerabilityDashboard', part: VulnerabilityFlagParts.created, isDashboardAlertLayer: true },
]

export default function LayerChips() {
  return (
    <>
      <Samples name="LayerPartChip" note="things, keywords and websites, a board">
        <Chips initial={things} />
      </Samples>
      <Samples name="LayerPartChip" note="conditions in plain words, top stories">
        <Chips initial={conditions} />
      </Samples>
      <Samples name="LayerPartChip" note="severities, what is attacked">
        <Chips initial={threats} />
      </Samples>
      <Samples name="LayerPartChip" note="vulnerabilities; the last as a dashboard calls it">
        <Chips initial={vulnerabilities} />
      </Samples>
    </>
  )
}

/**
 * `initial` counts only at the first render; a later change of the prop has no effect.
 */
function Chips({ initial }: { initial: Chip[] }) {
  const [chips, setChips] = useState(initial)
  return chips.map((chip) => {
    // Compares by identity, so a chip that merely has equal props stays.
    const remove = () => setChips(chips.filter((other) => other !== chip))
    // An edit puts a new object in the same position. If it changes the part's name, the key
    // changes too, and React mounts a fresh chip.
    return (
      <LayerPartChip
        key={getName(chip.part)}
        {...chip}
        onDeleteLayer={remove}
        onDeletePart={remove}
        onEditPart={(part) => setChips(chips.map((other) => (other === chip ? { ...chip, part } : other)))}
      />
    )
  })
}

/**
 * The label wins over the text: `{ text: 'last tram' }` gives "last tram", `company` gives "Tin
 * Lantern". Names serve as keys, so they should differ within a list.
 */
function getName(part: LayerPart | string) {
  return typeof part === 'string' ? part : (part.label ?? part.text)
}
