/** The answer of every service method that is not written yet: nothing, whatever it was given and whatever it promises. */
export function unbuilt<Answer>(..._given: unknown[]): Answer {
  return undefined as Answer
}
