const last = new Map<string, Promise<unknown>>()

/**
 * Runs changes of the same subject one after another, so that the last one wins. A toggle has to read the state inside
 * `change`. Subjects look like `board:<id>` or `rule:<id>`; with a list, the change waits for all of them. It fails
 * without having run when another user has signed in before its turn.
 */
export async function inOrder<Answer>(
  subject: string | string[],
  change: () => Promise<Answer>,
): Promise<Answer> {
  const checkAccount = holdAccount()
  const keys = [subject].flat().map((name) => `${corvane.getUserId()}:${name}`)
  const answer = Promise.all(keys.map((key) => last.get(key))).then(() => {
    checkAccount()
    return change()
  })
  const end = answer.then(
    () => {},
    () => {},
  )
  for (const key of keys) last.set(key, end)
  void end.then(() => {
    for (const key of keys) if (last.get(key) === end) last.delete(key)
  })
  return answer
}

/**
 * For work in several steps: call the returned function before each step. It throws when another user has signed in.
 */
export function holdAccount(): () => void {
  const userId = corvane.getUserId()
  return () => {
    if (corvane.getUserId() !== userId) throw new Error('The account has changed. Please try again.')
  }
}
