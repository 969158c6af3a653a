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

/** The priorities and AI feeds that have found an article, and the short reason that is shown for it. */
export class EntryMatches extends EntryTitles {
  isPrioritized(): boolean {
    return this.listPriorities().length > 0
  }

  listPriorities(): PriorityMatch[] {
    return this.jsonInfo.priorities ?? []
  }

  /** The priority of the stream that is being read, or else the first one. */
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

  /** The label of what the priority has matched, if it is only one thing. */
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

  /** Updates the label of a priority. Returns false when the article doesn't match that priority. */
  setPriorityLabel({ id, label }: { id?: string; label?: string }): boolean {
    const priorities = this.listPriorities()
    if (!id || !label || !priorities.some((priority) => priority.id === id)) return false
    this.jsonInfo.priorities = priorities.map((priority) =>
      priority.id === id ? { ...priority, label } : priority,
    )
    return true
  }

  /** The boards from which the article's priorities learn. */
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

  /** The highest severity of all its priorities. */
  getPrioritySeverity(): Severity | undefined {
    if (!this.hasSecurityPriority()) return undefined
    const severities = this.listPriorities().map(({ searchTerms }) => searchTerms?.severity)
    return severityOrder.findLast((severity) => severities.includes(severity)) ?? 'LOW'
  }

  /** The AI feed of the stream that is being read, or else the first one. */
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

  /** Whether one of the sources looks for vulnerabilities of the article's severity. */
  hasSecurityWebAlert(): boolean {
    const category = this.getEstimatedCVSSCategory()
    const parts = this.listSources().flatMap(({ searchTerms }) => searchTerms?.parts ?? [])
    return Boolean(category) && parts.some(({ text }) => text === category)
  }

  /** Whether a single part and its cause are enough to explain the match. */
  showEntityCauseLabel(parts: readonly LayerPart[] | undefined): boolean {
    const [part, ...others] = listTellingParts(parts)
    return Boolean(part?.causes) && others.length === 0
  }

  /** The number of indicators of compromise, if that is what the part stands for. */
  getIocLabel({ id }: LayerPart): string | undefined {
    const indicators = this.getIndicatorsOfCompromise()
    return id === iocTopicId && indicators ? getIocSummaryLabel(indicators) : undefined
  }
}

/** Leaves out the publications that the AI has searched, because they are not the reason for the match. */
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
