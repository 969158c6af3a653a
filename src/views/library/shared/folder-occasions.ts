import type { Occasions } from '../../../core/base/hear'

/** The events after which a source may lie in other folders, or a folder may have changed. */
export const folderOccasions: Occasions = {
  enterprisecollections: ['onCollectionsChanged', 'onFeedChanged'],
  personalcollections: ['onCollectionsChanged', 'onFeedChanged'],
}
