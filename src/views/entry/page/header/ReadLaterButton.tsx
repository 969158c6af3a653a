import { startTransition, useOptimistic } from 'react'
import { askSignup } from '../../../../auth/ask-signup'
import type { JSONEntry } from '../../../../model/entry/entry'
import { Bookmark } from '../../../../ui/icons'
import { HeaderButton } from './HeaderButton'

/** The article is missing while it loads. */
export function ReadLaterButton({ entry }: { entry?: JSONEntry }) {
  /** As just asked for, until the cloud has answered. */
  const [isQuicklisted, show] = useOptimistic(entry?.isQuicklisted() ?? false)

  const toggle = () => {
    if (!corvane.getUserId()) return askSignup()
    if (!entry) return
    startTransition(async () => {
      show(!isQuicklisted)
      try {
        await corvane.service('reader').askToggleEntryQuicklisted(entry.id)
      } catch (error) {
        console.error('[ReadLaterButton] failed to _onToggleQuicklisted', error)
        corvane.service('toast').showError(`Error: ${error instanceof Error ? error.name : error}`)
      }
    })
  }

  return (
    <HeaderButton
      title="Read later"
      aria-pressed={isQuicklisted}
      glyph={Bookmark}
      isOn={isQuicklisted}
      isFilled
      onClick={toggle}
    />
  )
}
