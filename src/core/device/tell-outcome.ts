import { tellWhenSlow } from '../base/tell-when-slow'

/** Waits for the work, shows what came of it, and answers whether it went well. Never fails. */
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
    console.error(failure, error)
    toast.showError(failure)
    return false
  }
}
