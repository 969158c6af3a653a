import type { LayerPart } from '../../../model/ai/layer'
import type { JSONEntry } from '../../../model/entry/entry'
import { getTechniqueLabel } from '../../../model/entry/entry-labels'
import { isProductAnnouncementUrl } from '../../../model/product-site'
import { type ChipKind, type ChipOptions, conditions, getChipLabel } from '../../article/metadata/chips'

/** The kinds of reasons for showing an article. The wide layout has room for more of them than the phone. */
export type Reason = ChipKind | 'indicators' | 'techniques' | 'threatActor'

export interface ReasonOptions extends ChipOptions {
  hideAiFeedMetadata?: boolean
}

const placesOfCopies: readonly Reason[] = ['board', 'instapaper', 'evernote', 'readLater']

/** The most important reasons first. Only the first ones that apply are shown. */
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

/** The reasons to show in a list of articles. */
export function chooseReasons(entry: JSONEntry, options: ReasonOptions): Reason[] {
  const reasons = isProductAnnouncementUrl(entry.feedId) ? placesOfCopies : listReasons
  return reasons.filter((reason) => holds(reason, entry, options)).slice(0, 4)
}

const articleReasons: readonly Reason[] = ['aiFeed', 'feedback', 'meme', 'keywordAlert', 'subreddit']

/** The reasons to show above the article itself. All others are told by its prompts. */
export function listArticleReasons(entry: JSONEntry): Reason[] {
  const options = { showKeywordMarker: true, showSecondarySourceMarker: true }
  return articleReasons.filter((reason) => holds(reason, entry, options))
}

/** Whether the reason applies and its chip has a text. An empty chip would leave a separator with nothing before it. */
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

/** The threat actor by which an AI feed with several conditions has found the article. */
export function findThreatActor(entry: JSONEntry): LayerPart | undefined {
  const { parts = [], isComplexFilter } = entry.getMostRelevantAlert()?.searchTerms ?? {}
  const isTold = isComplexFilter && corvane.isThreatIntelAccount() && !entry.showEntityCauseLabel(parts)
  return isTold ? parts.find(({ label, type }) => label && type === 'threatActor') : undefined
}

/** Returns false when the label of a priority or an AI feed already counts the indicators. */
function hasUntoldIndicators(entry: JSONEntry): boolean {
  if (entry.hasIoCMentions()) return true
  const counts = Object.values(entry.getIndicatorsOfCompromise()?.mentionCounts ?? {})
  const labels = [entry.getPriorityLabel(), entry.getWebAlertLabel()]
  return counts.some((count) => count > 0) && !labels.some((label) => label?.startsWith('IoC > '))
}
