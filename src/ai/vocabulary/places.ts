/*
 * Builds the lists of countries, U.S. states and continents once, when the module is loaded.
 * Countries take their names from `Intl.DisplayNames`, while states and continents are written out
 * with their numbers, from which `toPlace` makes ids.
 */
import { entityIdPrefix } from '../../model/ai/nlp-id'
import { compareLabels } from '../../model/library/sorting'

interface Place {
  id: string
  name: string
}

/**
 * These keep the order in which they are written. A code belongs in one of the two strings only,
 * or its country would be listed twice.
 */
const frequentCodes = 'US AU BE CA CN FI FR DE IE IL JP NL NO CH SE GB'
const otherCodes =
  'AD AE AF AG AI AL AM AO AQ AR AS AT AW AX AZ BA BB BD BF BG BH BI BJ BL BM BN BO BQ BR BS BT BV BW BY BZ ' +
  'CC CD CF CG CI CK CL CM CO CR CU CV CW CX CY CZ DJ DK DM DO DZ EC EE EG EH ER ES ET FJ FK FM FO GA GD GE ' +
  'GF GG GH GI GL GM GN GP GQ GR GS GT GU GW GY HK HM HN HR HT HU ID IM IN IO IQ IR IS IT JE JM JO KE KG KH ' +
  'KI KM KN KP KR KW KY KZ LA LB LC LI LK LR LS LT LU LV LY MA MC MD ME MF MG MH MK ML MM MN MO MP MQ MR MS ' +
  'MT MU MV MW MX MY MZ NA NC NE NF NG NI NP NR NU NZ OM PA PE PF PG PH PK PL PM PN PR PS PT PW PY QA RE RO ' +
  'RS RU RW SA SB SC SD SG SH SI SJ SK SL SM SN SO SR SS ST SV SX SY SZ TC TD TF TG TH TJ TK TL TM TN TO TR ' +
  'TT TV TW TZ UA UG UM UY UZ VA VC VE VG VI VN VU WF WS XK YE YT ZA ZM ZW'

const names = new Intl.DisplayNames('en', { type: 'region' })
/**
 * Codes are parted by exactly one space, which is why the pieces of `otherCodes` end in one.
 * Without it `BZ` and `CC` would merge into `BZCC`, and `of` throws a RangeError on a malformed
 * code, here while the module loads.
 */
const readCountries = (codes: string): Place[] =>
  codes.split(' ').map((id) => ({ id, name: names.of(id) ?? id }))

/** Countries by their two-letter ISO codes: the most frequently chosen ones first, then the others by name. */
export const Countries: readonly Place[] = [
  ...readCountries(frequentCodes),
  ...readCountries(otherCodes).sort((one, other) => compareLabels(one.name, other.name)),
]

/** The AI identifies the states by their Wikidata numbers. */
export const UsStates: readonly Place[] = Object.entries({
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
}).map(toPlace)

/**
 * Stays in the order written here, as nothing sorts it.
 */
export const Continents: readonly Place[] = Object.entries({
  Africa: 15,
  Antarctica: 51,
  Asia: 48,
  Europe: 46,
  'Insular Oceania': 538,
  'North America': 49,
  'South America': 18,
}).map(toPlace)

/**
 * Texas with 1439 gets an id that ends in `wd:1439`, after the entity prefix. As a function
 * declaration it is hoisted, so the lists above can use it already.
 */
function toPlace([name, number]: [string, number]): Place {
  return { id: `${entityIdPrefix}wd:${number}`, name }
}
