import {
  needed,
  type Reader,
  readAnything,
  readFlag,
  readLabel,
  readLabelled,
  readListOf,
  readRecordOf,
  readText,
  readTexts,
  readWord,
} from '../field-readers'
import type { TooltipDetails } from './layer-tooltips'

export type LayerType =
  | 'cyberAttack'
  | 'language'
  | 'likeBoard'
  | 'llm'
  | 'matches'
  | 'platform'
  | 'security'
  | 'topStories'
  | 'ttpOnly'
  | 'ttpThreat'
  | 'vulnerabilityDashboard'

/** Whether an article is about a thing, or only mentions it. */
export type Salience = 'about' | 'mention'

/** How bad a vulnerability is. */
export type Severity = 'LOW' | 'MEDIUM' | 'HIGH'

/** Which versions of a product a layer looks for: all, one, or those from `gte` to before `lt`. */
export interface ProductVersions {
  /** The id of the product's part. */
  product?: string
  allVersions?: boolean
  exactVersion?: string
  versionRange?: { gte?: string; lt?: string }
}

/**
 * One thing that a layer looks for: an entity, a topic or a board by its `id`, or a keyword by its `text`.
 * Some keywords have a prefix: "site:" before a domain, "lang:" before a language code, "author:" and "title:".
 */
export interface LayerPart {
  id?: string
  text?: string
  label?: string
  /** A `PartType`, or another that the cloud knows. */
  type?: string
  description?: string
  aliases?: string[]
  /** Pages about it: `url` is on the website, `knowledgeBaseUrl` in an encyclopedia. */
  url?: string
  knowledgeBaseUrl?: string
  badges?: string[]
  /** The features of a team's plan to which the part belongs. */
  enterpriseFeatures?: string[]
  /** What the AI looks for, in a sentence, and examples of it. */
  ixoBehaviorExplanation?: string
  ixoBehaviorExamples?: string[]
  tooltipDetails?: TooltipDetails
  /** The value that a filter for threats compares with, or `true` for a filter that is either on or off. */
  value?: string | boolean
  /** The field of cyberattacks by which the part filters. */
  cyberAttacksFilter?: { field: string; value: boolean }
  vulnerabilityFilter?: { value?: ProductVersions }
  /** The entities that have made the part match, when it stands for several. */
  causes?: LayerPart[]
  /** The members of a list that the team keeps. */
  entities?: { id: string; label?: string }[]
}

const readVersions = readRecordOf<ProductVersions>({
  product: readText,
  allVersions: readFlag,
  exactVersion: readText,
  versionRange: readRecordOf({ gte: readText, lt: readText }),
})

/** For conditions that this app doesn't show: rules made in other apps have to keep them when they are saved here. */
const keepAnything = readAnything as Reader<never>

export const partFields = {
  id: readText,
  text: readText,
  label: readLabel,
  type: readText,
  description: readText,
  aliases: readTexts,
  url: readText,
  knowledgeBaseUrl: readText,
  badges: readTexts,
  enterpriseFeatures: readTexts,
  ixoBehaviorExplanation: readText,
  ixoBehaviorExamples: readTexts,
  tooltipDetails: readRecordOf<TooltipDetails>({
    header: needed(readText),
    listPrefix: readWord,
    listItems: readTexts,
    badges: readTexts,
  }),
  value: keepAnything,
  cyberAttacksFilter: keepAnything,
  vulnerabilityFilter: readRecordOf({
    value: (value: unknown) => readVersions(value) ?? keepAnything(value),
  }),
  causes: (value: unknown): LayerPart[] | undefined => readParts(value),
  entities: readListOf(readLabelled),
}

export const readPart = readRecordOf<LayerPart>(partFields)
export const readParts = readListOf(readPart)

/** One condition of an AI rule. An article must match each layer of the rule, by any of the layer's parts. */
export interface Layer {
  type: LayerType
  /** May contain severities while a `security` layer is edited. */
  parts?: (LayerPart | Severity)[]
  salience?: Salience
  /** Excludes the articles that match. */
  negate?: boolean
  severities?: Severity[]
  /** The condition of an `llm` layer, in plain words. */
  prompt?: string
  /** Codes of languages. */
  languages?: string[]
  boards?: { id: string; label?: string }[]
}

export const readLayer = readRecordOf<Layer>({
  // The cloud leaves it out where a rule is limited to languages.
  type: (value) => readWord<LayerType>(value) ?? 'language',
  parts: readListOf((value) => readPart(value) ?? readWord<Severity>(value)),
  salience: readWord,
  negate: readFlag,
  severities: readListOf(readWord<Severity>),
  prompt: readText,
  languages: readTexts,
  boards: readListOf(readLabelled),
})

/** The field that holds what a layer looks for, for all types except prompts. */
export const layerPartsField = { likeBoard: 'boards', matches: 'parts', security: 'severities' } as const

interface SplitLayers {
  layers: Layer[]
  notLayers: Layer[]
  /** The languages of the last language layer. Missing when the rule has none. */
  languages?: string[]
}

/** A rule, split into what it asks for, what it excludes, and its languages. */
export function splitLayers(rule: readonly Layer[]): SplitLayers {
  const conditions = rule.filter(({ type }) => type !== 'language')
  const limit = rule.findLast(({ type }) => type === 'language')
  return {
    layers: conditions.filter(({ negate }) => !negate),
    notLayers: conditions.filter(({ negate }) => negate),
    ...(limit && { languages: limit.languages ?? [] }),
  }
}

export function hasLikeBoardLayer({ layers }: { layers: readonly Layer[] }): boolean {
  return layers.some(({ type }) => type === 'likeBoard')
}

/** Whether the label is only the name of the one thing that the priority is about. */
export function isPriorityNamedAfterSource(priority: { label: string; layers: readonly Layer[] }): boolean {
  const [layer, ...others] = priority.layers
  if (!layer || others.length > 0 || layer.type === 'security' || layer.type === 'matches') return false
  if (layer.type !== 'likeBoard') return true
  return layer.boards?.length === 1 && layer.boards[0]?.label === priority.label
}
