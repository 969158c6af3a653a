import { postForRecord } from '../../core/base/http'
import type { JSONEntry } from '../../model/entry/entry'
import type { Annotation, EntryFeedback } from '../../model/entry/entry-json'
import type { AnnotationChanges } from '../../model/entry/entry-tags'
import { inOrder } from '../../model/in-order'
import { trimTitleSuffix } from '../../model/stream/stream-source'
import { SavedEntries } from './saved-entries'

export interface AnnotationOptions extends AnnotationChanges {
  /** The stream in which the article was read. */
  contextStream?: string
}

/** "Less like this" and other feedback. */
export interface FeedbackRequest extends Pick<EntryFeedback, 'description' | 'reason'> {
  type?: string
  priorityId?: string
  streamId?: string
}

const ANNOTATIONS = '!{cloud}/v3/annotations'

/** Notes, highlights and feedback. */
export class EntryNotes extends SavedEntries {
  async askAddAnnotation(entry: JSONEntry, options: AnnotationOptions): Promise<void> {
    const body = { ...describeAnnotation(options), entryId: entry.id }
    const saved = await postForRecord<Annotation>(ANNOTATIONS, body, { once: true })
    if (!saved) throw new Error('failed to save annotation')
    const known = this.lookupEntry(entry.id) ?? entry
    known.addAnnotation({ ...saved, authorUser: corvane.service('profile').getUserInfo() })
    this.fire('onEntryAnnotationsChanged', entry.id)
  }

  askUpdateAnnotation(entryId: string, annotationId: string, options: AnnotationOptions): Promise<void> {
    return inOrder(`annotation:${annotationId}`, async () => {
      const entry = this.lookupEntry(entryId)
      if (entry && !entry.lookupAnnotation(annotationId)) throw new Error('Annotation not found')
      await corvane.service('net').PUT(annotationUrl(annotationId), describeAnnotation(options))
      entry?.updateAnnotation(annotationId, options)
      this.fire('onEntryAnnotationsChanged', entryId, annotationId)
    })
  }

  askDeleteAnnotation(entryId: string, annotationId: string): Promise<void> {
    return inOrder(`annotation:${annotationId}`, async () => {
      await corvane.service('net').DEL(annotationUrl(annotationId))
      this.lookupEntry(entryId)?.deleteAnnotation(annotationId)
      this.fire('onEntryAnnotationsChanged', entryId, annotationId)
    })
  }

  async askSaveEntryFeedback(entryId: string, feedback: FeedbackRequest): Promise<void> {
    const { description, reason, type } = feedback
    if (!entryId || !reason || !type) {
      throw new Error('Missing required property `entryId`, `categoryId`, `reason`, or `type`.')
    }
    await this.askChangeFeedback(entryId, { description, reason }, () =>
      corvane.service('net').POST(feedbackUrl(entryId), feedback),
    )
  }

  async askDeleteEntryFeedback(entryId: string): Promise<void> {
    if (!entryId) throw new Error('[askDeleteEntryFeedback] Missing required property `entryId`.')
    await this.askChangeFeedback(entryId, undefined, () => corvane.service('net').DEL(feedbackUrl(entryId)))
  }

  /** Shown at once, and taken back when the cloud does not take it. */
  private askChangeFeedback(
    entryId: string,
    feedback: EntryFeedback | undefined,
    request: () => Promise<unknown>,
  ): Promise<void> {
    return inOrder(`feedback:${entryId}`, async () => {
      const entry = this.lookupEntry(entryId)
      const before = entry?.getFeedback()
      const show = (shown?: EntryFeedback) => {
        if (shown) entry?.setFeedback(shown)
        else entry?.deleteFeedback()
        this.fire('onEntryFeedbackChanged', entryId)
      }
      show(feedback)
      try {
        await request()
      } catch (error) {
        show(before)
        throw error
      }
    })
  }
}

function annotationUrl(annotationId: string) {
  return `${ANNOTATIONS}/${encodeURIComponent(annotationId)}`
}

function feedbackUrl(entryId: string) {
  return `!{cloud}/v3/entries/feedback/${encodeURIComponent(entryId)}`
}

function describeAnnotation({ contextStream, ...changes }: AnnotationOptions) {
  return { ...changes, streamId: trimTitleSuffix(contextStream) }
}
