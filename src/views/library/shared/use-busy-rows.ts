import { useState } from 'react'
import { tellWhenSlow } from '../../../core/base/tell-when-slow'
import type { ToastOptions } from '../../../core/device/mobile-toast'

/** The rows that wait for the cloud, by their ids. Who changes one hears what has gone wrong, and can try again. */
export function useBusyRows(toastOptions?: ToastOptions) {
  const [busyIds, setBusyIds] = useState<string[]>([])
  async function change(rowId: string, askChange: () => Promise<unknown>) {
    setBusyIds((ids) => [...ids, rowId])
    try {
      await tellWhenSlow(askChange())
    } catch (error) {
      corvane.service('toast').showError(error, toastOptions)
    }
    setBusyIds((ids) => ids.filter((id) => id !== rowId))
  }
  return { busyIds, change }
}
