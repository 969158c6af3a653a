/** What went wrong, for a toast. A refusal of the cloud carries the cloud's own words. */
export function getErrorMessage(error: unknown): string {
  return error instanceof Error ? error.message : String(error)
}
