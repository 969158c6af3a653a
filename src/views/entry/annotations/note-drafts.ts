import { useSyncExternalStore } from 'react'
import { inFlightPromise } from '../../../core/base/in-flight'
import type { JSONEntry } from '../../../model/entry/entry'

/** What somebody has written, and whom it mentions. */
export interface NoteDraft {
  comment: string
  emailMentions: string[]
  slackMentions: string[]
}

/** What people have written and not stored yet, by user, article and note. */
const drafts = new Map<string, NoteDraft>()
const listeners = new Set<() => void>()
const account = {
  onContextChanged() {
    drafts.clear()
    tell()
  },
}

/**
 * The begun note on an article, or the begun change of one that is there. It stays when the article is left, until it
 * is stored or its writer signs out.
 */
export function useNoteDraft(entryId: string, noteId = 'new') {
  // It stays the writer's own when the cloud answers after somebody else has signed in.
  const key = `${corvane.getUserId()}:${entryId}:${noteId}`
  const draft = useSyncExternalStore(subscribe, () => drafts.get(key))
  const change = (edit: (draft?: NoteDraft) => NoteDraft | undefined) => {
    corvane.registerObserver(account)
    const changed = edit(drafts.get(key))
    if (changed) drafts.set(key, changed)
    else drafts.delete(key)
    tell()
  }
  return [draft, change] as const
}

/** Stores a note only once, also when somebody has left the article meanwhile, comes back and presses "Add" again. */
export function askAddNote(entry: JSONEntry, note: NoteDraft, contextStream?: string): Promise<void> {
  return inFlightPromise('notes', `${corvane.getUserId()}:${entry.id}:${note.comment}`, () =>
    corvane.service('reader').askAddAnnotation(entry, { ...note, contextStream }),
  )
}

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

function tell() {
  for (const listener of [...listeners]) listener()
}
