import { Observable } from '../../core/base/observable'
import { askLookupGlobalStreams } from '../../model/stream/global-streams'
import { getAllCategoryId, getUserEnterpriseCategoryId } from '../../model/stream/stream-id'

/** A folder, a board or a source is one. */
export interface StreamSection {
  streamId: string
  /** The heading. */
  label: string
  /** Shows only what matches a priority. */
  importantOnly?: boolean
  /** Of a source. */
  topics?: string[]
}

const MOST_SECTIONS = 50

/** The sections of the Today page: what matches a priority, then what has unread articles, in the user's order. */
export class Today extends Observable {
  /** Most people start with this page: the cloud looks its folders up while the app is being drawn. */
  onUserIdentified(): void {
    const sections = corvane.hasBusinessAccess()
      ? this.askListEnterpriseSections()
      : this.askListPersonalSections()
    // The page asks again, and tells what fails.
    sections.catch(() => undefined)
  }

  /** Someone with a single folder gets its sources. */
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

/** Returns an empty list when there are no folders: a priority has nothing to choose from. */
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
