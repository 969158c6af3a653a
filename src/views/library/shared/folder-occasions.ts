import type { Occasions } from '../../../core/base/hear'

/** Whenever a source may lie in other folders, or a folder is another one. */
export const folderOccasions: Occasions = {
  enterprisecollections: ['onCollectionsChanged', 'onFeedChanged'],
  personalcollections: ['onCollectionsChanged', 'onFeedChanged'],
}
