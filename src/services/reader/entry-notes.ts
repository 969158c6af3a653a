/*
 * Writes notes and feedback to the cloud and mirrors them on the loaded article, then fires an
 * event for the views. Notes appear only after the cloud has taken them, while feedback shows
 * first and is rolled back on failure. Each change runs inside `changes.during`, so that older
 * answers cannot overwrite it. Creating a note is the delicate case: a lost answer leads to a
 * search for the note in the cloud, and a later attempt starts with that search.
 */
import { askWithin } from '../../core/base/ask-within'
import { deleteIfThere, isRefusal, postForRecord } from '../../core/base/http'
import { holdAccount, inOrder } from '../../core/base/in-order'
import type { JSONEntry } from '../../model/entry/entry'
import { readNote } from '../../model/entry/entry-fields'
import type { Annotation, EntryFeedback } from '../../model/entry/entry-json'
import type { AnnotationChanges } from '../../model/entry/entry-tags'
import { trimTitleSuffix } from '../../model/stream/stream-source'
import { SavedEntries } from './saved-entries'

export interface AnnotationOptions extends AnnotationChanges {
  /** The stream in which the article was read. */
  contextStream?: string
}

/** "Less like this" and other feedback. */
export interface FeedbackRequest extends Pick<EntryFeedback, 'description' | 'reason'> {
  /**
   * Optional here, but askSaveEntryFeedback rejects a request without it.
   */
  type?: string
  priorityId?: string
  streamId?: string
}

type NewNote = Partial<Annotation> & { entryId: string }

const ANNOTATIONS = '!{cloud}/v3/annotations'
/** In ms. If the answer to a new note is lost, the app searches for the note in the cloud for this long. */
const LOOK_LIMIT = 5000

/** Notes, highlights and feedback. */
export class EntryNotes extends SavedEntries {
  /**
   * Requests whose answer was lost, each with the notes that existed before. The cloud may have saved them all the
   * same.
   */
  private readonly lostNotes = new Map<string, Set<string>>()

  async askAddAnnotation(entry: JSONEntry, options: AnnotationOptions): Promise<void> {
    const body = { ...describeAnnotation(options), entryId: entry.id }
    // Kept to compare by identity after the wait: a different object means that the articles were
    // replaced meanwhile.
    const { entries } = this
    const saved = await this.askSaveOnce(body)
    // Another user may have signed in.
    if (entries !== this.entries) return
    if (!saved) throw new Error('failed to save annotation')
    // The article may have been loaded again during the request, so the note goes on the current
    // object. The one passed in serves only if the reader no longer knows the article.
    const known = this.lookupEntry(entry.id) ?? entry
    // The note can already be there if a newer answer brought it; adding it again would show it
    // twice.
    if (!known.lookupAnnotation(saved.id)) {
      known.addAnnotation({ ...body, ...saved, authorUser: corvane.service('profile').getUserInfo() })
    }
    this.fire('onEntryAnnotationsChanged', entry.id)
  }

  /** If the user saves a note again because the answer was lost, it must not exist twice. */
  private async askSaveOnce(note: NewNote): Promise<Annotation | undefined> {
    // Only an identical note on the same article counts as a repetition. With another comment or
    // passage it is a new note and is sent directly.
    const key = JSON.stringify(note)
    const idsBefore = this.lostNotes.get(key)
    if (idsBefore) {
      // If this search throws, the record stays and the note is not sent, so the next attempt
      // searches again.
      const stored = await this.askFindLost(note, idsBefore)
      this.lostNotes.delete(key)
      if (stored) return stored
    }
    const known = this.lookupEntry(note.entryId)?.listAnnotations() ?? []
    // Taken before the request, so that an older note with the same text is not mistaken for the
    // lost one.
    const ids = new Set(known.map(({ id }) => id))
    try {
      return await this.changes.during([note.entryId], () =>
        postForRecord(ANNOTATIONS, readNote, note, { once: true }),
      )
    } catch (error) {
      // After a refusal the note was not saved, so there is nothing to search for.
      if (isRefusal(error)) throw error
      // Recorded before the search, so that the record remains if the search fails or finds
      // nothing.
      this.lostNotes.set(key, ids)
      const stored = await askWithin(LOOK_LIMIT, this.askFindLost(note, ids))
      // The caller gets the error of the original request, not a message about the search.
      if (!stored) throw error
      this.lostNotes.delete(key)
      return stored
    }
  }

  /**
   * Browsers repeat the request themselves when the connection breaks, so the note may exist several times. Only one is
   * kept.
   */
  private async askFindLost(note: NewNote, idsBefore: Set<string>): Promise<Annotation | undefined> {
    const checkAccount = holdAccount()
    const json = await this.askLookupRawEntryJson(note.entryId)
    // Has to come before the comparison, because isSameNote reads the id of whoever is signed in
    // now.
    checkAccount()
    const isLost = (other: Annotation) => !idsBefore.has(other.id) && isSameNote(other, note)
    // If note 1 existed before and the cloud now has the equal notes 1, 2 and 3, then 2 is
    // returned and 3 is deleted.
    const [stored, ...copies] = json?.annotations?.filter(isLost) ?? []
    for (const { id } of copies) {
      // Not awaited: a failed clean-up is only logged and must not make the save fail.
      this.askDeleteAnnotation(note.entryId, id).catch((error) => {
        console.warn('[reader] a note is there twice', error)
      })
    }
    return stored
  }

  askUpdateAnnotation(entryId: string, annotationId: string, options: AnnotationOptions): Promise<void> {
    // Updating and deleting use the same key, so changes to one note take their turn.
    return inOrder(`annotation:${annotationId}`, async () => {
      const entry = this.lookupEntry(entryId)
      // Checked only for a loaded article. For others the request is sent anyway and only the
      // event follows.
      if (entry && !entry.lookupAnnotation(annotationId)) throw new Error('Annotation not found')
      await this.changes.during([entryId], () =>
        corvane.service('net').PUT(annotationUrl(annotationId), describeAnnotation(options)),
      )
      // Comes after the request, so a failed update leaves the shown note as it was.
      entry?.updateAnnotation(annotationId, options)
      this.fire('onEntryAnnotationsChanged', entryId, annotationId)
    })
  }

  askDeleteAnnotation(entryId: string, annotationId: string): Promise<void> {
    return inOrder(`annotation:${annotationId}`, async () => {
      // A note that is already gone counts as deleted, which lets a deletion be repeated after a
      // lost answer.
      await this.changes.during([entryId], () => deleteIfThere(annotationUrl(annotationId)))
      this.lookupEntry(entryId)?.deleteAnnotation(annotationId)
      this.fire('onEntryAnnotationsChanged', entryId, annotationId)
    })
  }

  async askSaveEntryFeedback(entryId: string, feedback: FeedbackRequest): Promise<void> {
    const { description, reason, type } = feedback
    if (!entryId || !reason || !type) {
      throw new Error('Missing required property `entryId`, `categoryId`, `reason`, or `type`.')
    }
    // The article keeps only the description and the reason, while the cloud gets the whole
    // request.
    await this.askChangeFeedback(entryId, { description, reason }, () =>
      corvane.service('net').POST(feedbackUrl(entryId), feedback),
    )
  }

  async askDeleteEntryFeedback(entryId: string): Promise<void> {
    if (!entryId) throw new Error('[askDeleteEntryFeedback] Missing required property `entryId`.')
    await this.askChangeFeedback(entryId, undefined, () => corvane.service('net').DEL(feedbackUrl(entryId)))
  }

  /** Shows the feedback at once, and removes it again when the cloud refuses it. */
  private askChangeFeedback(
    entryId: string,
    feedback: EntryFeedback | undefined,
    request: () => Promise<unknown>,
  ): Promise<void> {
    // One change at a time for each article. Otherwise `before` could be the unconfirmed feedback
    // of another change, and a rollback would restore something that the cloud never took.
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
        await this.changes.during([entryId], request)
      } catch (error) {
        // If there was no feedback before, `before` is undefined and this removes what was shown.
        // The event fires again, so views follow the rollback.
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

/**
 * The cloud takes the stream under another name; all other fields go out unchanged.
 */
function describeAnnotation({ contextStream, ...changes }: AnnotationOptions) {
  return { ...changes, streamId: trimTitleSuffix(contextStream) }
}

function isSameNote({ author, comment, highlight }: Annotation, note: Partial<Annotation>): boolean {
  // Only the bounds count: highlights from 4 to 7 match even if their text or version differs. Two
  // notes without a highlight match as well, since undefined equals undefined.
  const isSamePassage = highlight?.start === note.highlight?.start && highlight?.end === note.highlight?.end
  return author === corvane.getUserId() && comment === note.comment && isSamePassage
}
