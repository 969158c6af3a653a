/** Waits for the work and shows what came of it. Never fails. */
export async function tellOutcome(work: Promise<unknown>, success: string, failure: string): Promise<void> {
  const toast = corvane.service('toast')
  try {
    await work
    toast.showMessage(success)
  } catch (error) {
    console.error(failure, error)
    toast.showError(failure)
  }
}
