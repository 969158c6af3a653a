import { tellWhenSlow } from '../base/tell-when-slow'

/**
 * Waits for the work and shows a toast with the result. Resolves to whether the work has succeeded, and never fails.
 */
export async function tellOutcome(
  work: Promise<unknown>,
  success: string,
  failure: string,
): Promise<boolean> {
  const toast = corvane.service('toast')
  try {
    await tellWhenSlow(work)
    toast.showMessage(success)
    return true
  } catch (error) {
    // A fixed text, for crash reports contain it, and `failure` may name what somebody mutes.
    console.error('a change has failed', error)
    toast.showError(failure)
    return false
  }
}
