/*
 * Provides the fixed choices for some of the cyberattack filters, and the columns of their table.
 * Places and sizes are turned into layer parts whose `type` is the name of the filter to which
 * they belong, and the `satisfies` clause checks the keys against the catalog.
 */
import type { LayerPart } from '../../model/ai/layer'
import { compareLabels } from '../../model/library/sorting'
import type { CyberAttackFilterField } from './cyber-attack-filters'
import { Continents, Countries, UsStates } from './places'

/**
 * `Small` with `1 - 50` gives the id `small`, the label `Small companies` and the value `Small`.
 * The value keeps its capital; only the id and the description are in lower case.
 */
const sizePart = (name: string, range: string): LayerPart => ({
  id: name.toLowerCase(),
  type: 'victimSize',
  label: `${name} companies`,
  description: `Filter on ${name.toLowerCase()} sized companies (${range} employees)`,
  value: name,
})

/**
 * Sorts a copy, since `sort` works in place and would reorder the shared list. `Countries` has
 * frequent choices first, but here all are ordered by name.
 */
const listPlaces = (type: CyberAttackFilterField, places: typeof Countries): LayerPart[] =>
  [...places]
    .sort((one, other) => compareLabels(one.name, other.name))
    .map(({ id, name }) => ({
      id,
      type,
      label: name,
      description: `Filter on cyberattacks targeting ${name}`,
      value: id,
    }))

/** The values of the filters with a fixed choice. */
export const CyberAttackValueParts = {
  trending: [{ id: 'trending', type: 'trending', label: 'Trending', value: true }],
  victimContinent: listPlaces('victimContinent', Continents),
  victimCountry: listPlaces('victimCountry', Countries),
  victimSize: [
    sizePart('Small', '1 - 50'),
    sizePart('Medium', '51 - 500'),
    sizePart('Large', '501 - 5,000'),
    sizePart('Enterprise', '5,000+'),
  ],
  victimState: listPlaces('victimState', UsStates),
} satisfies Partial<Record<CyberAttackFilterField, LayerPart[]>>

const column = (id: string, label: string, isShown: boolean) => ({ id, label, isShown })

/** The columns of the table of cyberattacks, and whether each is shown by default. */
export const CyberAttackColumns = [
  column('status', 'Status', true),
  column('attack', 'Attack', true),
  column('reportedOn', 'Reported on', true),
  column('summary', 'What? So what?', true),
  column('latestActivity', 'Latest activity', true),
  column('industry', 'Industry', true),
  column('trend', 'Trend', true),
  column('victim', 'Victim', true),
  column('companySize', 'Company size', false),
  column('attackDate', 'Attack date', false),
  column('attackType', 'Attack type', false),
  column('lastReported', 'Last reported', false),
  column('country', 'Country', false),
  column('threatActor', 'Threat actor', false),
  column('malware', 'Malware', false),
  column('cve', 'CVE', false),
  column('ioc', 'IoC', false),
  column('ttps', 'TTPs', false),
]
