import type { ReactNode } from 'react'
import type { StreamInfo } from '../../model/stream/stream-source'
import type { PageProps } from '../../navigation/page-manager'
import type { PageContext } from '../../services/preferences/preferences'

export interface SimpleStreamPageProps extends PageProps {
  /** Missing when there is no such stream. */
  streamInfo?: StreamInfo
  isSubscribed?: boolean
  unreadOnly?: boolean
  /** Nothing has ever come from this feed. */
  isFeedEmpty?: boolean
  pagePrefContext?: PageContext
  /** Stand in the header in place of its own buttons. */
  actions?: ReactNode
}

/** The articles of a feed, board, folder or priority. */
export function SimpleStreamPage(_props: SimpleStreamPageProps) {
  return null
}
