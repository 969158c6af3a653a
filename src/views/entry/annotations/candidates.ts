import type { Candidates, MentionSign } from './mentions'

/** Whom the team's notes can mention, by name or address. */
export const askNames: Record<MentionSign, () => Promise<string[]>> = {
  async '@'() {
    return (await corvane.service('enterprise').askListSlackUsers()).map(({ name }) => name)
  },
  async '+'() {
    return (await corvane.service('enterprise').askListUsers()).flatMap(({ email }) => email || [])
  },
  async '#'() {
    return (await corvane.service('enterprise').askListSlackChannels()).map(({ channelName }) => channelName)
  },
}

/** Leaves out the signs without any names. */
export async function askCandidates(): Promise<Candidates> {
  const lists = await Promise.all(
    Object.entries(askNames).map(async ([sign, askList]) => [sign, (await askList()).sort()] as const),
  )
  return Object.fromEntries(lists.filter(([, names]) => names.length > 0))
}
