import { useState } from 'react'
import { tellWhenSlow } from '../../../core/base/tell-when-slow'
import { getErrorMessage } from '../../../model/error-message'
import type { PageManager } from '../../../navigation/page-manager'

/** For a page with a form: it closes once the cloud has taken what was typed. Until then, what went wrong is told. */
export function useSending(pageManager: Pick<PageManager, 'askLeave'>) {
  const [isSending, setIsSending] = useState(false)
  async function send(ask: () => Promise<unknown>) {
    const toast = corvane.service('toast')
    // What it tells of the last attempt must not outlast this one.
    toast.hide()
    setIsSending(true)
    try {
      await tellWhenSlow(ask())
      await pageManager.askLeave()
    } catch (error) {
      toast.showError(getErrorMessage(error))
      setIsSending(false)
    }
  }
  return { isSending, send }
}
