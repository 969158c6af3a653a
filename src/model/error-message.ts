/** By these words browsers mean that a request found no way out. */
const LOST_CONNECTION = /^(Failed to fetch|Load failed|NetworkError when attempting)/

/** What went wrong, for a toast. A refusal of the cloud carries the cloud's own words. */
export function getErrorMessage(error: unknown): string {
  if (!(error instanceof Error)) return String(error)
  if (isConnectionLost(error)) return 'No connection'
  // Half an answer. The parser tells where it broke off, which helps nobody.
  if (error instanceof SyntaxError) return 'The answer could not be read'
  return error.message
}

/** Whatever is asked next would fail as well. */
export function isConnectionLost(error: unknown): boolean {
  return error instanceof TypeError && LOST_CONNECTION.test(error.message)
}
