import { useState } from 'react'
import { tellWhenSlow } from '../../../core/base/tell-when-slow'
import type { ToastOptions } from '../../../core/device/mobile-toast'
import { sleep } from '../../../model/time/sleep'
import { REPEAT_TIME } from '../../../ui/kit/overlay/ignore-stray-taps'

/** The rows that wait for the cloud, by their ids. Who changes one hears what has gone wrong, and can try again. */
export function useBusyRows(toastOptions?: ToastOptions) {
  const [busyIds, setBusyIds] = useState<string[]>([])
  async function change(rowId: string, askChange: () => Promise<unknown>) {
    setBusyIds((ids) => [...ids, rowId])
    try {
      // A fast cloud answers between the two taps of a double tap, and the second one would undo the change.
      await Promise.all([tellWhenSlow(askChange()), sleep(REPEAT_TIME)])
    } catch (error) {
      corvane.service('toast').showError(error, toastOptions)
    }
    setBusyIds((ids) => ids.filter((id) => id !== rowId))
  }
  return { busyIds, change }
}
