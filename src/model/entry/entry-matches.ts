import { industryCompanyListLabels } from '../ai/company-lists'
import { getIocSummaryLabel } from '../ai/indicators'
import type { LayerPart, Severity } from '../ai/layer'
import { iocTopicId, isPublicationBucketPart } from '../ai/nlp-id'
import { getBusinessEventPartLabel } from '../ai/part-label'
import { severityOrder } from '../ai/severity'
import { uniqueBy } from '../unique-by'
import type { PriorityMatch, SourceMatch } from './entry-json'
import { EntryTitles } from './entry-titles'

type LikeBoard = { id: string; label?: string }

/** The priorities and AI feeds by which an article has reached the user, and the one short reason that is shown. */
export class EntryMatches extends EntryTitles {
  isPrioritized(): boolean {
    return this.listPriorities().length > 0
  }

  listPriorities(): PriorityMatch[] {
    return this.jsonInfo.priorities ?? []
  }

  /** That of the stream being read, else the first. */
  getMostRelevantPriority(): PriorityMatch | undefined {
    const { viaStreamId } = this.metadata
    const priorities = this.listPriorities()
    const ofStream = ({ id, streamId }: PriorityMatch) => id === viaStreamId || streamId === viaStreamId
    return (viaStreamId && priorities.find(ofStream)) || priorities[0]
  }

  getPriorityLabel(): string | undefined {
    const priority = this.getMostRelevantPriority()
    return priority && (this.getOnlyReason(priority) || priority.label || priority.text)
  }

  /** What the priority has matched, when that is a single thing. */
  private getOnlyReason({ searchTerms = {} }: PriorityMatch): string | undefined {
    const { parts, likeBoards, severity } = searchTerms
    if ([parts, likeBoards, severity].filter(Boolean).length > 1) return undefined
    const [part, ...otherParts] = parts ?? []
    if (part && otherParts.length === 0) {
      const label = this.getIocLabel(part) || getCauseLabel(part) || part.label || part.text
      return label || (part.id && getBusinessEventPartLabel(part))
    }
    return likeBoards?.length === 1 ? likeBoards[0]?.label : undefined
  }

  /** Tells whether the article has matched that priority. */
  setPriorityLabel({ id, label }: { id?: string; label?: string }): boolean {
    const priorities = this.listPriorities()
    if (!id || !label || !priorities.some((priority) => priority.id === id)) return false
    this.jsonInfo.priorities = priorities.map((priority) =>
      priority.id === id ? { ...priority, label } : priority,
    )
    return true
  }

  /** Boards from which its priorities learn. */
  getSuggestedLikeBoards(): LikeBoard[] {
    const boards = this.listPriorities().flatMap(({ searchTerms }) => searchTerms?.likeBoards ?? [])
    return uniqueBy(boards, ({ id }) => id)
  }

  getFirstSuggestedLikeBoard(): LikeBoard | undefined {
    return this.getSuggestedLikeBoards()[0]
  }

  hasSecurityPriority(): boolean {
    return this.listPriorities().some(({ searchTerms }) => searchTerms?.severity)
  }

  /** The highest of all priorities that have one. */
  getPrioritySeverity(): Severity | undefined {
    if (!this.hasSecurityPriority()) return undefined
    const severities = this.listPriorities().map(({ searchTerms }) => searchTerms?.severity)
    return severityOrder.findLast((severity) => severities.includes(severity)) ?? 'LOW'
  }

  /** The AI feed of the stream being read, else the first. */
  getMostRelevantAlert(): SourceMatch | undefined {
    const { viaStreamAiFeeds = [], viaStreamId } = this.metadata
    const alerts = this.getWebAlertSourcesInfo()
    const ofStream = viaStreamId && alerts.find(({ streamId }) => streamId === viaStreamId)
    const ofFolder =
      viaStreamId && alerts.find((alert) => viaStreamAiFeeds.some((feed) => feed.streamId === alert.streamId))
    return ofStream || ofFolder || alerts[0]
  }

  getWebAlertLabel(): string | undefined {
    const alert = this.getMostRelevantAlert()
    if (!alert) return undefined
    const [part, ...others] = listTellingParts(alert.searchTerms?.parts)
    const reason = part && others.length === 0 && (this.getIocLabel(part) || getCauseLabel(part))
    return reason || alert.title || ''
  }

  /** Whether a source looks for vulnerabilities as bad as that of the article. */
  hasSecurityWebAlert(): boolean {
    const category = this.getEstimatedCVSSCategory()
    const parts = this.listSources().flatMap(({ searchTerms }) => searchTerms?.parts ?? [])
    return Boolean(category) && parts.some(({ text }) => text === category)
  }

  /** Whether one part, and what has caused it, say all. */
  showEntityCauseLabel(parts: readonly LayerPart[] | undefined): boolean {
    const [part, ...others] = listTellingParts(parts)
    return Boolean(part?.causes) && others.length === 0
  }

  /** Counts the indicators of compromise, for the part that asks for them. */
  getIocLabel({ id }: LayerPart): string | undefined {
    const indicators = this.getIndicatorsOfCompromise()
    return id === iocTopicId && indicators ? getIocSummaryLabel(indicators) : undefined
  }
}

/** Without the publications in which the AI has looked: they are no reason why an article was found. */
function listTellingParts(parts: readonly LayerPart[] = []): LayerPart[] {
  return parts.filter((part) => !isPublicationBucketPart(part))
}

/** "Automotive > Acme", "Phishing > 3 TTPs" */
function getCauseLabel({ causes, id, label, type }: LayerPart): string | undefined {
  if (!causes || !id) return undefined
  const name = industryCompanyListLabels[id] ?? label
  const isManyTechniques = causes.length > 1 && type === 'mitreAttack'
  const cause = isManyTechniques ? `${causes.length} TTPs` : causes[0]?.label || causes[0]?.text
  return [name, cause].filter(Boolean).join(' > ')
}
