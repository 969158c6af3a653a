import { useEffect, useRef } from 'react'
import { classifyStreamId } from '../../model/stream/stream-id'
import type { StreamInfo } from '../../model/stream/stream-source'
import type { PageManager } from '../../navigation/page-manager'

/** Who deletes the folder or board that is open gets the start page in its place, not the message that there is none. */
export function useGoneStream(
  streamId: string,
  streamInfo: StreamInfo | undefined,
  pageManager: PageManager,
) {
  const wasThere = useRef(false)
  useEffect(() => {
    if (streamInfo) wasThere.current = true
    const { isCategory, isTag } = classifyStreamId(streamId)
    const isGone = !streamInfo && wasThere.current && (isCategory || isTag)
    if (isGone && corvane.getUserId() && pageManager.isCurrent()) {
      void corvane.service('tabsManager').askOpenDefaultStartPage()
    }
  }, [streamId, streamInfo, pageManager])
}
