import { useEffect, useMemo, useReducer, useState } from 'react'
import { useServiceObserver } from '../../../core/base/service-hooks'
import { classifyStreamId } from '../../../model/stream/stream-id'

type LeftnavContent = 'loggedOut' | 'loading' | 'noContent' | 'library'

/** What the drawer shows: the library, or why there is none. */
export function useLeftnavContent(): LeftnavContent {
  const [version, checkAgain] = useReducer((count: number) => count + 1, 0)
  const observer = useMemo(
    () => ({ onProfileChanged: checkAgain, onCollectionsChanged: checkAgain, onTagsChanged: checkAgain }),
    [],
  )
  useServiceObserver('profile', observer)
  useServiceObserver('personalcollections', observer)
  useServiceObserver('personaltags', observer)

  const [hasContent, setHasContent] = useState<boolean>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the user or the library asks for a check
  useEffect(() => {
    if (!corvane.getUserId()) return
    let isLatest = true
    askHasContent().then(
      (answer) => {
        if (isLatest) setHasContent(answer)
      },
      (error) => {
        if (!isLatest) return
        console.error('[leftnav] failed to check the library', error)
        corvane.service('toast').showError('Your feeds and boards could not be loaded')
        // The rest of the list works.
        setHasContent(true)
      },
    )
    return () => {
      isLatest = false
    }
  }, [version])

  if (!corvane.getUserId()) return 'loggedOut'
  if (hasContent === undefined) return 'loading'
  return hasContent || corvane.hasBusinessAccess() ? 'library' : 'noContent'
}

async function askHasContent(): Promise<boolean> {
  const [folders, boards] = await Promise.all([
    corvane.service('personalcollections').askListRankedCollections(),
    corvane.service('personaltags').askListRankedTags(),
  ])
  // Until both services are written they answer nothing, which says nothing.
  if (!folders || !boards) return true
  return folders.length > 0 || boards.some(({ id }) => !classifyStreamId(id).isReadLater)
}
