/*
 * Says for each tab of the Today page what it is called and where its sections come from. Team and
 * Me turn lists of streams into sections, while Explore makes them from topics. Listing sections
 * loads no articles: each section carries a function for that, which is called when its turn
 * comes.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import { getDeviceUiLanguage } from '../../../model/language/ui-languages'
import {
  classifyStreamId,
  getAllCategoryId,
  getUserEnterpriseCategoryId,
} from '../../../model/stream/stream-id'
import { Durations } from '../../../model/time/durations'
import type { StreamSection } from '../../../services/reading-aids/today'
import { PageSectionSize, type Section } from './section-pass'

interface Tab {
  label: string
  /** For this the articles are read here. */
  contextStream: string
  askSections: () => Promise<Section[]>
  /** Everything that the sections are taken from. */
  getWholeStreamId?: () => string | undefined
}

export type TodayTab = 'explore' | 'personal' | 'team'

export const TodayTabs: Readonly<Record<TodayTab, Tab>> = {
  team: {
    label: 'Team',
    contextStream: 'today/team',
    askSections: async () => listSections(await corvane.service('today').askListEnterpriseSections()),
    getWholeStreamId: getUserEnterpriseCategoryId,
  },
  personal: {
    label: 'Me',
    contextStream: 'today/me',
    askSections: async () => listSections(await corvane.service('today').askListPersonalSections()),
    getWholeStreamId: getAllCategoryId,
  },
  explore: {
    label: 'Explore',
    contextStream: 'today/explore',
    askSections: async () => listTopics(),
  },
}

/** What has been put on a board was chosen by hand, and is worth another day. */
const MOST_AGE = { onBoards: 2.25 * Durations.day, elsewhere: 1.25 * Durations.day }

function listSections(streams: StreamSection[]): Section[] {
  // Up to two streams bring at most 20 articles each, three or more only 6 each.
  const count = streams.length > 2 ? PageSectionSize.featured : PageSectionSize.medium
  return streams.map((stream) => ({
    label: stream.label,
    streamId: stream.streamId,
    askEntries: () => askEntries(stream, count),
    // Asked of the reader at each call, so a stream that has been read in the meantime drops out
    // before its turn.
    countUnread: () => corvane.service('reader').getStreamUnreadCount(stream.streamId),
  }))
}

async function askEntries({ importantOnly, streamId }: StreamSection, count: number): Promise<JSONEntry[]> {
  const reader = corvane.service('reader')
  const { isGlobal, isTag } = classifyStreamId(streamId)
  // Reckoned when the section is asked for, not when it is listed: 54 hours back for a tag, 30 for
  // others.
  const newerThan = Date.now() - (isTag ? MOST_AGE.onBoards : MOST_AGE.elsewhere)
  // Both limits on age apply here. Below, only tags keep theirs; an ordinary folder is asked for
  // unread articles of whatever age.
  if (importantOnly || isGlobal) {
    const options = { importantOnly, newerThan, r: 'n', unreadOnly: true }
    return (await reader.askMoreEntries(streamId, options, count)).entries
  }
  return reader.askMagicEntries(streamId, count, {
    newerThan: isTag ? newerThan : undefined,
    unreadOnly: true,
  })
}

/** What everybody reads, and then what is read in the reader's language. */
function listTopics(): Section[] {
  const locale = getDeviceUiLanguage()
  const topics = corvane.service('suggesto').listTopics(locale)
  // Tech comes first and in English, and is filtered out of the topics so that it can't appear
  // twice. These sections have no stream and no count, so none is passed over as read, and they
  // add nothing to the expected number of articles before they load.
  return [
    {
      label: 'Trending in tech',
      askEntries: () => corvane.service('meme').askTrendingEntries('tech', 'en', PageSectionSize.featured),
    },
    ...topics
      .filter((topic) => topic !== 'tech')
      .map((topic) => ({
        label: `Trending in ${topic}`,
        askEntries: () => corvane.service('reader').askTopicEntries(topic, PageSectionSize.featured, locale),
      })),
  ]
}
