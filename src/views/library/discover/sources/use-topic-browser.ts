import { useEffect } from 'react'
import { askWithin } from '../../../../core/base/ask-within'
import { useAsked } from '../../../../core/base/service-hooks'

const PATIENCE = 3000

/**
 * What the user can explore without a search. It is loaded before the topic browser opens, and kept when that closes.
 */
export function useTopicBrowser(language: string) {
  const topics = useAsked(() => askTopics(language), {}, language)
  const team = useAsked(
    askTeamShelves,
    { enterprisecollections: ['onCollectionsChanged'], enterprisetags: ['onTagsChanged'] },
    '',
  )
  // Without topics, the page itself shows an error.
  const teamError = topics.answer && team.error
  useEffect(() => {
    if (teamError) corvane.service('toast').showError(teamError)
  }, [teamError])

  function askAgain() {
    topics.askAgain()
    team.askAgain()
  }
  return {
    topics: { ...topics, askAgain },
    teamBoards: team.answer?.boards,
    teamCollections: team.answer?.folders,
  }
}

async function askTopics(language: string) {
  const [sections] = await Promise.all([
    corvane.service('discover').askDefaultTopics(`mobile-${language}`),
    // The boards and folders of the team are above most topics. If they came later, they would push these down.
    askWithin(PATIENCE, askTeamShelves()),
  ])
  if (!sections) throw new Error('The topics are not available right now.')
  return sections
}

async function askTeamShelves() {
  const [boards, folders] = await Promise.all([
    corvane.service('enterprisetags').askListTags(),
    corvane.service('enterprisecollections').askListCollections(),
  ])
  return { boards: byFollowers(boards), folders: byFollowers(folders) }
}

function byFollowers<Shelf extends { users?: unknown[] }>(shelves: Shelf[]): Shelf[] {
  return shelves.toSorted((one, other) => (other.users?.length ?? 0) - (one.users?.length ?? 0))
}
