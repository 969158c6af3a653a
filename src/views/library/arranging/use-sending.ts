import { useState } from 'react'
import { tellWhenSlow } from '../../../core/base/tell-when-slow'
import { getErrorMessage } from '../../../model/error-message'
import type { PageManager } from '../../../navigation/page-manager'

/**
 * Sends the form of a page, and closes the page when the cloud has accepted it. If it fails, a toast shows the error.
 */
export function useSending(pageManager: Pick<PageManager, 'askLeave'>) {
  const [isSending, setIsSending] = useState(false)
  async function send(ask: () => Promise<unknown>) {
    const toast = corvane.service('toast')
    // Hides the error of the last attempt.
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
