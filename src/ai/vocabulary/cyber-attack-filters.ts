/*
 * Describes the filters that a user can set for cyberattacks. `createCatalog` gives each row a
 * `field`, which is the row's own name unless it states another: `victimSize` sets `victimSize`,
 * while `org` and `customTopic` both set `victim`, and `malwareFamily` and `threatActor` both set
 * `attacker`. Rows that build on a shared kind or a kind of layer spread it first and state their
 * own properties after it, so that their own win; with the spread last, titles and hints of the
 * general kind would come back.
 */
import type { LayerType } from '../../model/ai/layer'
import * as icons from '../../ui/icons'
import { partGlyphs } from '../../ui/icons/part-glyphs'
import { createCatalog, flag, sharedKinds, takeLayerKind } from './filter-kind'

/**
 * Put into the rows after any spread, so it replaces the layer type that the base may bring along.
 * The flags and `cve` are used without it.
 */
const layerType: LayerType = 'cyberAttack'

/**
 * A flag has a single value, so one string serves as both its id and its type: `trending` gives a
 * part with the id `trending` and the type `trending`. `flag` also takes the label as the title of
 * the filter.
 */
const flagPart = (id: string, label: string) => ({ id, type: id, label })

/** The filters for cyberattacks, in the order in which they are offered. */
export const CyberAttackFilterCatalog = createCatalog({
  threatIntelligenceReport: flag(
    flagPart('threatIntelligenceReport', 'Threat intelligence reports'),
    partGlyphs.contentType,
    'Filter on cyberattacks that have been reported',
  ),
  trending: flag(
    flagPart('trending', 'Trending'),
    icons.Trending,
    'Filter on new and resurfacing cyberattacks that are trending',
  ),
  recentlyReported: flag(
    flagPart('recentlyReported', 'Recently reported'),
    icons.Calendar,
    'Filter on new cyberattacks',
  ),
  hasSecFiling: flag(
    flagPart('hasSecFiling', 'SEC filing'),
    partGlyphs.contentType,
    'Filter on cyberattacks with an SEC filing',
  ),
  attackType: {
    title: 'Attack types',
    placeholder: 'Search attack type',
    tooltipDetails: { header: 'Filter on cyberattacks with a specific attack type' },
    glyph: icons.Attack,
    layerType,
  },
  victimContinent: {
    title: 'Continents',
    placeholder: 'Search continents',
    tooltipDetails: { header: 'Filter on cyberattacks targeting a specific continent' },
    glyph: icons.Earth,
    layerType,
  },
  victimCountry: {
    title: 'Countries',
    placeholder: 'Search countries',
    tooltipDetails: { header: 'Filter on cyberattacks targeting a specific country' },
    glyph: icons.Location,
    layerType,
  },
  victimState: {
    title: 'U.S. States',
    placeholder: 'Search U.S. states',
    tooltipDetails: { header: 'Filter on cyberattacks targeting a specific U.S. state' },
    glyph: icons.Location,
    layerType,
  },
  victimIndustry: {
    ...takeLayerKind('industryTopic'),
    placeholder: 'Search industries',
    tooltipDetails: { header: 'Filter on cyberattacks targeting a specific industry' },
    layerType,
  },
  victimSize: {
    title: 'Targeted company size',
    placeholder: 'Search company size',
    tooltipDetails: {
      header: 'Filter by organization size: small to enterprise based on employee count',
    },
    glyph: icons.Team,
    layerType,
  },
  customTopic: {
    field: 'victim',
    title: 'Org Profile lists',
    placeholder: 'Search custom lists',
    tooltipDetails: { header: 'Filter on an Org Profile list' },
    glyph: partGlyphs.customTopic,
    layerType,
    searchHint: 'customTopic',
    warning: 'Keyword monitoring may have lower coverage than AI model monitoring.',
  },
  cve: sharedKinds.cve,
  malwareFamily: { ...sharedKinds.malwareFamily, field: 'attacker', layerType },
  malwareType: {
    ...takeLayerKind('malwareType'),
    title: 'Malware types',
    placeholder: 'Search malware types',
    tooltipDetails: { header: 'Filter on specific malware types' },
    layerType,
    filterTypes: ['malwareType'],
  },
  mitreAttack: {
    ...takeLayerKind('mitreAttack'),
    field: 'mitreTechniques',
    placeholder: 'Search MITRE attacks',
    layerType,
  },
  org: {
    ...takeLayerKind('org'),
    field: 'victim',
    title: 'Targeted companies',
    placeholder: 'Search companies',
    tooltipDetails: { header: 'Filter on specific companies or a custom list of companies' },
    layerType,
    filterTypes: ['org'],
  },
  threatActor: { ...sharedKinds.threatActor, field: 'attacker', layerType },
})

/**
 * The names of the rows, not the values of their `field`: `customTopic` belongs to it although
 * that row sets `victim`, and `attacker` doesn't. Code typed with it stops compiling when a row
 * that it mentions is renamed or removed.
 */
export type CyberAttackFilterField = keyof typeof CyberAttackFilterCatalog

/** Types of parts whose chips explain what they filter. The chips of all others look as in any rule. */
export const CyberAttackChipPartTypes: readonly CyberAttackFilterField[] = [
  'attackType',
  'threatIntelligenceReport',
  'trending',
  'victimContinent',
  'victimCountry',
  'victimSize',
  'victimState',
]
