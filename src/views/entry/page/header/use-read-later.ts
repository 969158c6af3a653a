import { useRef, useState } from 'react'
import { askSignup } from '../../../../auth/ask-signup'
import { tellWhenSlow } from '../../../../core/base/tell-when-slow'
import type { JSONEntry } from '../../../../model/entry/entry'

/** Whether an article is in Read later, and how to change that. The article is missing while it loads. */
export function useReadLater(entry?: JSONEntry) {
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
      await tellWhenSlow(corvane.service('reader').askToggleEntryQuicklisted(entry.id))
    } catch (error) {
      console.error('Read later was not changed', error)
      corvane.service('toast').showError(error)
    }
    if (own === toggles.current) setWanted(undefined)
  }

  return { isQuicklisted, toggle }
}
