/*
 * Binds two keys of a page to the neighbouring streams. Both ask the transitions service for a
 * suggestion and share one way of dealing with it: go there, do something else if there is none,
 * or show the error.
 */
import { ShortcutKeys } from '../../core/device/shortcut-keys'
import type { PageManager } from '../../navigation/page-manager'
import type { StreamRecord } from '../../services/reading-aids/transitions'
import { usePageShortcut } from '../article/use-page-shortcut'

interface TransitionsOptions {
  onNavigateToStream: (stream: StreamRecord) => void
  /** There is no next stream. */
  onRefreshPage?: () => void
  pageManager: PageManager
  streamId: string | undefined
}

/** The keys that lead to the next and to the previous stream. */
export function useStreamTransitions({
  onNavigateToStream,
  onRefreshPage,
  pageManager,
  streamId,
}: TransitionsOptions) {
  const go = async (suggestion: Promise<StreamRecord | undefined>, onNone?: () => void) => {
    // The key handlers drop the promise, so the errors must be caught here, those of the
    // navigation callback included.
    try {
      const stream = await suggestion
      if (stream) onNavigateToStream(stream)
      else onNone?.()
    } catch (error) {
      corvane.service('toast').showError(error)
    }
  }
  const transitions = corvane.service('transitions')
  usePageShortcut(pageManager, ShortcutKeys.nextStream, () => {
    // With no next stream the page is refreshed instead, or nothing happens if the caller gave no
    // callback.
    void go(transitions.askSuggestNextStream(streamId), onRefreshPage)
  })
  usePageShortcut(pageManager, ShortcutKeys.previousStream, () => {
    void go(transitions.askSuggestPreviousStream(streamId), () =>
      corvane.service('toast').showMessage('At start'),
    )
  })
}
