/** Once the cloud has answered, says what came of it. */
export async function tellOutcome(work: Promise<unknown>, success: string, failure: string): Promise<void> {
  const toast = corvane.service('toast')
  try {
    await work
    toast.showMessage(success)
  } catch (error) {
    console.error(`[leftnav] ${failure}`, error)
    toast.showError(failure)
  }
}
