import { askWithin } from '../../../../core/base/ask-within'
import { useAnswer, useAsked } from '../../../../core/base/service-hooks'

const PATIENCE = 3000

/**
 * What the user can explore without a search. It is loaded before the topic browser opens, and kept when that closes.
 */
export function useTopicBrowser(language: string) {
  return {
    topics: useAsked(() => askTopics(language), {}, language),
    teamBoards: useAnswer(
      async () => byFollowers(await corvane.service('enterprisetags').askListTags()),
      { enterprisetags: ['onTagsChanged'] },
      '',
    ),
    teamCollections: useAnswer(
      async () => byFollowers(await corvane.service('enterprisecollections').askListCollections()),
      { enterprisecollections: ['onCollectionsChanged'] },
      '',
    ),
  }
}

async function askTopics(language: string) {
  const [sections] = await Promise.all([
    corvane.service('discover').askDefaultTopics(`mobile-${language}`),
    // The boards and folders of the team are above most topics. If they came later, they would push these down.
    askWithin(PATIENCE, askTeam()),
  ])
  if (!sections) throw new Error('The topics are not available right now.')
  return sections
}

async function askTeam(): Promise<void> {
  await Promise.all([
    corvane.service('enterprisetags').askListTags(),
    corvane.service('enterprisecollections').askListCollections(),
  ])
}

function byFollowers<Shelf extends { users?: unknown[] }>(shelves: Shelf[]): Shelf[] {
  return shelves.toSorted((one, other) => (other.users?.length ?? 0) - (one.users?.length ?? 0))
}
