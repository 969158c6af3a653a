import { useAsked } from '../../core/base/service-hooks'
import { ShortcutKeys } from '../../core/device/shortcut-keys'
import type { PageManager } from '../../navigation/page-manager'
import type { StreamRecord } from '../../services/reading-aids/transitions'
import { usePageShortcut } from './use-page-shortcut'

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
  const transitions = corvane.service('transitions')
  const occasions = { transitions: ['onStreamTransitionsChanged' as const] }
  const next = useAsked(() => transitions.askSuggestNextStream(streamId), occasions, streamId)
  const previous = useAsked(() => transitions.askSuggestPreviousStream(streamId), occasions, streamId)

  usePageShortcut(pageManager, ShortcutKeys.nextStream, () => {
    if (next.answer) onNavigateToStream(next.answer)
    else onRefreshPage?.()
  })
  usePageShortcut(pageManager, ShortcutKeys.previousStream, () => {
    if (previous.answer) onNavigateToStream(previous.answer)
    else corvane.service('toast').showMessage('At start')
  })
}
