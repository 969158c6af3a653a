/** The answer of every service method that is not written yet: nothing, whatever it was given. */
export function unbuilt(..._given: unknown[]): undefined {
  return undefined
}
