import { buildReadLaterTagId, streamIdToUri } from '../../../model/stream/stream-id'
import { Bookmark } from '../../../ui/icons'
import { MobileLeftnavListRow } from './MobileLeftnavListRow'

/** Without a stream id, because what is kept for later is not counted. */
export function LeftnavReadLaterRow() {
  return (
    <MobileLeftnavListRow iconComponent={Bookmark} linkUri={streamIdToUri(buildReadLaterTagId())}>
      Read Later
    </MobileLeftnavListRow>
  )
}
