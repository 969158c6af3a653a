import { useSyncExternalStore } from 'react'

/** What people have written and not stored yet, by user and article. */
const drafts = new Map<string, string>()
const listeners = new Set<() => void>()
const account = {
  onContextChanged() {
    drafts.clear()
    tell()
  },
}

/** The begun note on an article. It stays when the article is left, until it is stored or its writer signs out. */
export function useNoteDraft(entryId: string) {
  // It stays the writer's own when the cloud answers after somebody else has signed in.
  const key = `${corvane.getUserId()}:${entryId}`
  const text = useSyncExternalStore(subscribe, () => drafts.get(key) ?? '')
  const change = (edit: (text: string) => string) => {
    corvane.registerObserver(account)
    drafts.set(key, edit(drafts.get(key) ?? ''))
    tell()
  }
  return [text, change] as const
}

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

function tell() {
  for (const listener of [...listeners]) listener()
}
