import type { Collection } from '../library/collection'
import type { Tag } from '../library/tag'
import {
  getAllCategoryId,
  getAllTagId,
  getAnnotatedTagId,
  getEnterpriseAnnotatedTagId,
  getUserEnterpriseCategoryId,
  getUserEnterpriseTagId,
} from './stream-id'

/** The streams that stand for everything of one kind. */
export interface GlobalStreams {
  userCategoryGlobalAll?: Collection
  /** All folders of the team that the user follows. */
  userCategoryGlobalEnterprise?: Collection
  userTagGlobalAll?: Tag
  /** All boards of the team that the user follows. */
  userTagGlobalEnterprise?: Tag
  /** Annotated articles: the team's for a member of one, else the user's own. */
  globalAnnotated?: Tag
}

/** Empty while nobody is signed in. Fails when one of them can't be looked up. */
export async function askLookupGlobalStreams(): Promise<GlobalStreams> {
  if (!corvane.getUserId()) return {}
  const askFolder = (service: 'personalcollections' | 'enterprisecollections', id: string | undefined) =>
    id ? corvane.service(service).askLookupCollection(id) : undefined
  const askBoard = (service: 'personaltags' | 'enterprisetags', id: string | undefined) =>
    id ? corvane.service(service).askLookupTag(id) : undefined

  const [
    userCategoryGlobalAll,
    userCategoryGlobalEnterprise,
    userTagGlobalAll,
    userTagGlobalEnterprise,
    globalAnnotated,
  ] = await Promise.all([
    askFolder('personalcollections', getAllCategoryId()),
    askFolder('enterprisecollections', getUserEnterpriseCategoryId()),
    askBoard('personaltags', getAllTagId()),
    askBoard('enterprisetags', getUserEnterpriseTagId()),
    corvane.hasBusinessAccess()
      ? askBoard('enterprisetags', getEnterpriseAnnotatedTagId())
      : askBoard('personaltags', getAnnotatedTagId()),
  ])
  return {
    userCategoryGlobalAll,
    userCategoryGlobalEnterprise,
    userTagGlobalAll,
    userTagGlobalEnterprise,
    globalAnnotated,
  }
}
