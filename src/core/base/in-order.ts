const last = new Map<string, Promise<unknown>>()

/**
 * Runs the changes of one thing one after another, so that it ends as the last one said. A toggle looks at the
 * state when its turn has come. The subject names the thing: `board:<id>`, `rule:<id>`; a list of them, all that
 * change together. A change whose turn comes when somebody else is signed in is dropped.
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

/** For what takes several steps: call the answer before each of them. It throws once somebody else is signed in. */
export function holdAccount(): () => void {
  const userId = corvane.getUserId()
  return () => {
    if (corvane.getUserId() !== userId) throw new Error('The account has changed. Please try again.')
  }
}
