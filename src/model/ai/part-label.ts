import { dashesToSpaces } from '../text/company-name'
import { normalizeText } from '../text/diacritics'
import { capitalize } from '../text/letter-case'
import type { LayerPart } from './layer'
import { businessEventIdPrefix } from './nlp-id'
import { severityLabels } from './severity'

/** Business events by name, as parts without a label carry them. */
export const businessEventTypeLabels: Readonly<Record<string, string>> = {
  ProductLaunch: 'Product Launch',
  FundingEvent: 'Funding Event',
  Partnership: 'Partnership',
  LeadershipChange: 'Leadership Change',
}

const textLabels = new Map([...Object.entries(businessEventTypeLabels), ...Object.entries(severityLabels)])

export interface LabelOptions {
  /** Marks keywords, so that they can be told from the names of entities. */
  showTextPrefix?: boolean
}

/** A site is called by its domain. A text alone is a severity or the name of a business event. */
export function getPartLabel(
  part: string | Pick<LayerPart, 'label' | 'text'>,
  { showTextPrefix = false }: LabelOptions = {},
): string {
  const label = typeof part === 'string' ? getTextLabel(part) : part.label || getKeyword(part, showTextPrefix)
  return label.replace(/site:/gi, '')
}

function getTextLabel(text: string) {
  return textLabels.get(text) ?? capitalize(text.toLowerCase())
}

function getKeyword({ text }: Pick<LayerPart, 'text'>, showTextPrefix: boolean) {
  if (!text) return ''
  return showTextPrefix && !text.startsWith('site:') ? `text:${text}` : text
}

export function getBusinessEventPartLabel({ id }: Pick<LayerPart, 'id'>): string {
  if (!id) throw new Error('part must have an id')
  const name = capitalize(id.replace(businessEventIdPrefix, ''))
  return getPartLabel(name === 'Funding' ? 'FundingEvent' : name)
}

/** The label, with the alias by which it was found when the label alone doesn't say why. */
export function getPartLabelWithAlias(part: LayerPart, typed: string): string {
  const label = part.label || part.text || ''
  const alias = typed && findAlias(part.aliases ?? [], typed)
  if (!alias || normalizeText(label).includes(normalizeText(typed))) return label
  return `${label} (Alias: ${alias})`
}

function findAlias(aliases: readonly string[], typed: string) {
  const key = toAliasKey(typed)
  return [...aliases]
    .sort((one, other) => one.length - other.length)
    .find((alias) => toAliasKey(alias).includes(key))
}

function toAliasKey(text: string) {
  return dashesToSpaces(normalizeText(text))
}
