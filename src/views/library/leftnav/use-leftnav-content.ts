import { askWithin } from '../../../core/base/ask-within'
import { useAsked, useObserver } from '../../../core/base/service-hooks'
import { classifyStreamId } from '../../../model/stream/stream-id'

const PATIENCE = 3000

type LeftnavContent = 'loggedOut' | 'loading' | 'noContent' | 'library'

/** What the drawer shows: the library, or why there is none. */
export function useLeftnavContent(): LeftnavContent {
  const { answer: hasContent, askAgain } = useAsked(
    askHasContent,
    {
      profile: ['onProfileChanged'],
      personalcollections: ['onCollectionsChanged'],
      personaltags: ['onTagsChanged'],
    },
    '',
  )
  useObserver(corvane, { onRefreshed: askAgain })
  if (!corvane.getUserId()) return 'loggedOut'
  if (hasContent === undefined) return 'loading'
  return hasContent || corvane.hasBusinessAccess() ? 'library' : 'noContent'
}

async function askHasContent(): Promise<boolean> {
  // The rest of the list works without an answer, and says what is missing.
  return (await askWithin(PATIENCE, askLibrary())) ?? true
}

async function askLibrary(): Promise<boolean> {
  const [folders, boards] = await Promise.all([
    corvane.service('personalcollections').askListRankedCollections(),
    corvane.service('personaltags').askListRankedTags(),
    // What stands above the user's own rows comes with them: later it would push them from under the finger.
    corvane.service('enterprisecollections').askListSubscribedCollections(),
    corvane.service('enterprisetags').askListSubscribedTags(),
    corvane.service('priorities').askListPriorities(),
  ])
  return folders.length > 0 || boards.some(({ id }) => !classifyStreamId(id).isReadLater)
}
