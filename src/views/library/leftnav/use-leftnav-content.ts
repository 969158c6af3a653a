import { useAsked } from '../../../core/base/service-hooks'
import { classifyStreamId } from '../../../model/stream/stream-id'

type LeftnavContent = 'loggedOut' | 'loading' | 'noContent' | 'library'

/** What the drawer shows: the library, or why there is none. */
export function useLeftnavContent(): LeftnavContent {
  const { answer: hasContent, error } = useAsked(askHasContent, {
    profile: ['onProfileChanged'],
    personalcollections: ['onCollectionsChanged'],
    personaltags: ['onTagsChanged'],
  })
  if (!corvane.getUserId()) return 'loggedOut'
  // The sections ask as well, and say what is missing. The rest of the list works.
  if (error) return 'library'
  if (hasContent === undefined) return 'loading'
  return hasContent || corvane.hasBusinessAccess() ? 'library' : 'noContent'
}

async function askHasContent(): Promise<boolean> {
  const [folders, boards] = await Promise.all([
    corvane.service('personalcollections').askListRankedCollections(),
    corvane.service('personaltags').askListRankedTags(),
  ])
  return folders.length > 0 || boards.some(({ id }) => !classifyStreamId(id).isReadLater)
}
