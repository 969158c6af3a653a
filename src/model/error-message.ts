/** How the messages of browsers begin when a request failed for want of a connection. */
const LOST_CONNECTION = /^(Failed to fetch|Load failed|NetworkError when attempting)/

/** What went wrong, for a toast. A refusal of the cloud carries the cloud's own words. */
export function getErrorMessage(error: unknown): string {
  if (!(error instanceof Error)) return String(error)
  if (isConnectionLost(error)) return 'No connection'
  // The answer was cut off. The parser's message only says at which character.
  if (error instanceof SyntaxError) return 'The answer could not be read'
  return error.message
}

/** Whether a request failed for want of a connection, so that the next one would fail as well. */
export function isConnectionLost(error: unknown): boolean {
  return error instanceof TypeError && LOST_CONNECTION.test(error.message)
}
