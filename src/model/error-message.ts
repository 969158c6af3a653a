/** The beginnings of the browsers' messages for requests without a connection. */
const LOST_CONNECTION = /^(Failed to fetch|Load failed|NetworkError when attempting)/

/** The text for a toast. When the cloud has refused a request, it is the cloud's own message. */
export function getErrorMessage(error: unknown): string {
  if (!(error instanceof Error)) return String(error)
  if (isConnectionLost(error)) return 'No connection'
  // The JSON of the answer is incomplete. The parser's message would only name a position in it.
  if (error instanceof SyntaxError) return 'The answer could not be read'
  return error.message
}

/** Whether a request has failed because there is no connection, so that the next one would fail, too. */
export function isConnectionLost(error: unknown): boolean {
  return error instanceof TypeError && LOST_CONNECTION.test(error.message)
}
