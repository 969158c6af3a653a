import { useAnswer, useAsked } from '../../../../core/base/service-hooks'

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
  const sections = await corvane.service('discover').askDefaultTopics(`mobile-${language}`)
  if (!sections) throw new Error('The topics are not available right now.')
  return sections
}

function byFollowers<Shelf extends { users?: unknown[] }>(shelves: Shelf[]): Shelf[] {
  return shelves.toSorted((one, other) => (other.users?.length ?? 0) - (one.users?.length ?? 0))
}
