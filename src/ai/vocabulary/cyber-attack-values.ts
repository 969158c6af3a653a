import type { LayerPart } from '../../model/ai/layer'
import { entityIdPrefix } from '../../model/ai/nlp-id'
import type { CyberAttackFilterField } from './cyber-attack-filters'

const sizePart = (name: string, range: string): LayerPart => ({
  id: name.toLowerCase(),
  type: 'victimSize',
  label: `${name} companies`,
  description: `Filter on ${name.toLowerCase()} sized companies (${range} employees)`,
  value: name,
})

/** The AI knows them by their numbers in Wikidata. */
const states = {
  Alabama: 173,
  Alaska: 797,
  Arizona: 816,
  Arkansas: 1612,
  California: 99,
  Colorado: 1261,
  Connecticut: 779,
  Delaware: 1393,
  Florida: 812,
  Georgia: 1428,
  Hawaii: 782,
  Idaho: 1221,
  Illinois: 1204,
  Indiana: 1415,
  Iowa: 1546,
  Kansas: 1558,
  Kentucky: 1603,
  Louisiana: 1588,
  Maine: 724,
  Maryland: 1391,
  Massachusetts: 771,
  Michigan: 1166,
  Minnesota: 1527,
  Mississippi: 1494,
  Missouri: 1581,
  Montana: 1212,
  Nebraska: 1553,
  Nevada: 1227,
  'New Hampshire': 759,
  'New Jersey': 1408,
  'New Mexico': 1522,
  'New York': 1384,
  'North Carolina': 1454,
  'North Dakota': 1207,
  Ohio: 1397,
  Oklahoma: 1649,
  Oregon: 824,
  Pennsylvania: 1400,
  'Rhode Island': 1387,
  'South Carolina': 1456,
  'South Dakota': 1211,
  Tennessee: 1509,
  Texas: 1439,
  Utah: 829,
  Vermont: 16551,
  Virginia: 1370,
  Washington: 1223,
  'West Virginia': 1371,
  Wisconsin: 1537,
  Wyoming: 1214,
}

const statePart = ([name, number]: [string, number]): LayerPart => {
  const id = `${entityIdPrefix}wd:${number}`
  return {
    id,
    type: 'victimState',
    label: name,
    description: `Filter on cyberattacks targeting ${name}`,
    value: id,
  }
}

/** What the filters with a fixed choice offer. */
export const CyberAttackValueParts = {
  trending: [{ id: 'trending', type: 'trending', label: 'Trending', value: true }],
  victimSize: [
    sizePart('Small', '1 - 50'),
    sizePart('Medium', '51 - 500'),
    sizePart('Large', '501 - 5,000'),
    sizePart('Enterprise', '5,000+'),
  ],
  victimState: Object.entries(states).map(statePart),
} satisfies Partial<Record<CyberAttackFilterField, LayerPart[]>>

const column = (id: string, label: string, isShown: boolean) => ({ id, label, isShown })

/** Of the table of cyberattacks, with whether they show before anybody chooses. */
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
