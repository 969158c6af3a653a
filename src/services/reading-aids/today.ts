import { Observable } from '../../core/base/observable'
import { askLookupGlobalStreams } from '../../model/stream/global-streams'
import { getAllCategoryId, getUserEnterpriseCategoryId } from '../../model/stream/stream-id'

/** A section of the Today page: a folder, a board or a source. */
export interface StreamSection {
  streamId: string
  label: string
  /** Only shows articles that match a priority. */
  importantOnly?: boolean
  /** Only for sources. */
  topics?: string[]
}

const MOST_SECTIONS = 50

/**
 * The sections of the Today page: first the articles that match a priority, then all streams with unread articles, in
 * the user's order.
 */
export class Today extends Observable {
  /** Most users start with this page, so its folders are loaded while the app is still rendering. */
  onUserIdentified(): void {
    const sections = corvane.hasBusinessAccess()
      ? this.askListEnterpriseSections()
      : this.askListPersonalSections()
    // The page asks again and shows the error.
    sections.catch(() => undefined)
  }

  /** If the user has only one folder, each of its sources is a section. */
  async askListPersonalSections(): Promise<StreamSection[]> {
    const [folders, keepUnread] = await Promise.all([
      corvane.service('personalcollections').askListRankedCollections(),
      askUnreadFilter(),
    ])
    const unread = keepUnread(folders)
    const isOnly = folders.length === 1
    const sections = isOnly && unread[0] ? keepUnread(unread[0].feeds).map(buildSourceSection) : unread
    return [...buildPrioritySection(folders, getAllCategoryId()), ...sections]
  }

  async askListEnterpriseSections(): Promise<StreamSection[]> {
    const [folders, { userTagGlobalEnterprise: saved }, keepUnread] = await Promise.all([
      corvane.service('enterprisecollections').askListRankedSubscribedCollections(),
      askLookupGlobalStreams(),
      askUnreadFilter(),
    ])
    return [
      ...(saved ? [{ ...saved, label: 'Saved by your team' }] : []),
      ...buildPrioritySection(folders, getUserEnterpriseCategoryId()),
      ...keepUnread(folders),
    ]
  }
}

async function askUnreadFilter() {
  const counts = await corvane.service('reader').askUnreadCounts()
  return <Stream extends { id: string }>(streams: Stream[]) =>
    streams.filter(({ id }) => counts.get(id)?.count).slice(0, MOST_SECTIONS)
}

/** Returns an empty list without folders, because priorities only apply to folders. */
function buildPrioritySection(folders: unknown[], streamId: string | undefined): StreamSection[] {
  return streamId && folders.length > 0 ? [{ streamId, label: 'Priority', importantOnly: true }] : []
}

function buildSourceSection({
  streamId,
  title,
  topics,
}: {
  streamId: string
  title: string
  topics?: string[]
}) {
  return { streamId, label: title, topics }
}
