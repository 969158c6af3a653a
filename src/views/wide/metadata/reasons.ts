import type { LayerPart } from '../../../model/ai/layer'
import type { JSONEntry } from '../../../model/entry/entry'
import { getTechniqueLabel } from '../../../model/entry/entry-labels'
import { isProductAnnouncementUrl } from '../../../model/product-site'
import { type ChipKind, type ChipOptions, conditions, getChipLabel } from '../../article/metadata/chips'

/** Why an article is of interest, for a line with more room than the phone's. */
export type Reason = ChipKind | 'indicators' | 'techniques' | 'threatActor'

export interface ReasonOptions extends ChipOptions {
  hideAiFeedMetadata?: boolean
}

const placesOfCopies: readonly Reason[] = ['board', 'instapaper', 'evernote', 'readLater']

/** The first that hold are told. */
const listReasons: readonly Reason[] = [
  'feedback',
  ...placesOfCopies,
  'priority',
  'aiFeed',
  'threatActor',
  'keywords',
  'cvss',
  'indicators',
  'techniques',
  'meme',
  'subreddit',
  'keywordAlert',
]

/** For a list. */
export function chooseReasons(entry: JSONEntry, options: ReasonOptions): Reason[] {
  const reasons = isProductAnnouncementUrl(entry.feedId) ? placesOfCopies : listReasons
  return reasons.filter((reason) => holds(reason, entry, options)).slice(0, 4)
}

const articleReasons: readonly Reason[] = ['aiFeed', 'feedback', 'meme', 'keywordAlert', 'subreddit']

/** For the article itself, whose prompts tell all others. */
export function listArticleReasons(entry: JSONEntry): Reason[] {
  const options = { showKeywordMarker: true, showSecondarySourceMarker: true }
  return articleReasons.filter((reason) => holds(reason, entry, options))
}

/** Also that there is something to say: nobody sets the rest of the line apart from nothing. */
function holds(reason: Reason, entry: JSONEntry, options: ReasonOptions): unknown {
  const { hideAiFeedMetadata } = options
  const { parts = [] } = entry.getMostRelevantAlert()?.searchTerms ?? {}
  switch (reason) {
    case 'aiFeed':
      if (hideAiFeedMetadata || parts.length === 0) return false
      break
    case 'threatActor':
      return !hideAiFeedMetadata && findThreatActor(entry)
    case 'keywords':
      return !hideAiFeedMetadata && !entry.showEntityCauseLabel(parts) && conditions.keywords(entry, options)
    case 'indicators':
      return hasUntoldIndicators(entry)
    case 'techniques':
      return getTechniqueLabel(entry)
  }
  return conditions[reason](entry, options) && getChipLabel(reason, entry)
}

/** Whom an AI feed that asks for several things at once has found. */
export function findThreatActor(entry: JSONEntry): LayerPart | undefined {
  const { parts = [], isComplexFilter } = entry.getMostRelevantAlert()?.searchTerms ?? {}
  const isTold = isComplexFilter && corvane.isThreatIntelAccount() && !entry.showEntityCauseLabel(parts)
  return isTold ? parts.find(({ label, type }) => label && type === 'threatActor') : undefined
}

/** A priority or an AI feed that looks for indicators may have counted them already. */
function hasUntoldIndicators(entry: JSONEntry): boolean {
  if (entry.hasIoCMentions()) return true
  const counts = Object.values(entry.getIndicatorsOfCompromise()?.mentionCounts ?? {})
  const labels = [entry.getPriorityLabel(), entry.getWebAlertLabel()]
  return counts.some((count) => count > 0) && !labels.some((label) => label?.startsWith('IoC > '))
}
