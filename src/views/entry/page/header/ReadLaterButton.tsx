import { useRef, useState } from 'react'
import { askSignup } from '../../../../auth/ask-signup'
import type { JSONEntry } from '../../../../model/entry/entry'
import { Bookmark } from '../../../../ui/icons'
import { HeaderButton } from './HeaderButton'

/** The article is missing while it loads. */
export function ReadLaterButton({ entry }: { entry?: JSONEntry }) {
  /** What was asked for last, until the cloud has answered. */
  const [wanted, setWanted] = useState<boolean>()
  const toggles = useRef(0)
  const isQuicklisted = wanted ?? entry?.isQuicklisted() ?? false

  const toggle = async () => {
    if (!corvane.getUserId()) return askSignup()
    if (!entry) return
    toggles.current += 1
    const own = toggles.current
    setWanted(!isQuicklisted)
    try {
      await corvane.service('reader').askToggleEntryQuicklisted(entry.id)
    } catch (error) {
      console.error('[ReadLaterButton] failed to _onToggleQuicklisted', error)
      corvane.service('toast').showError(`Error: ${error instanceof Error ? error.name : error}`)
    }
    if (own === toggles.current) setWanted(undefined)
  }

  return (
    <HeaderButton
      title="Read later"
      aria-pressed={isQuicklisted}
      glyph={Bookmark}
      isOn={isQuicklisted}
      isFilled
      onClick={() => void toggle()}
    />
  )
}
