import { startTransition, useOptimistic } from 'react'
import { askSignup } from '../../../../auth/ask-signup'
import { Bookmark } from '../../../../ui/icons'
import { useEntry } from '../../../streams/row/use-entry'
import { HeaderButton } from './HeaderButton'

export function ReadLaterButton({ entryId }: { entryId: string }) {
  const entry = useEntry(entryId)
  /** As just asked for, until the cloud has answered. */
  const [isQuicklisted, show] = useOptimistic(entry?.isQuicklisted() ?? false)

  const toggle = () => {
    if (!corvane.getUserId()) return askSignup()
    startTransition(async () => {
      show(!isQuicklisted)
      try {
        await corvane.service('reader').askToggleEntryQuicklisted(entryId)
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
