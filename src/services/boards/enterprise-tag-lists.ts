/*
 * Reads the boards of the team and answers questions about them from kept answers. Each list
 * passes through askList, which checks for access to a team, asks the cloud if no answer is kept,
 * and sorts the result. The followed and archived boards have answers of their own, but the
 * followed ones are picked from the list of all boards. The subclass that makes changes shares the
 * same answers, so its changes and these reads stay in step.
 */
import { getList } from '../../core/base/http'
import { KeptAnswers } from '../../core/base/kept-answers'
import { Observable } from '../../core/base/observable'
import { readTeamMember, type TeamMember } from '../../model/account/team'
import { readLabelled, readListOf, readRecordOf } from '../../model/field-readers'
import { readTag } from '../../model/library/library-fields'
import { normalizeTags } from '../../model/library/normalize-tags'
import type { Tag } from '../../model/library/tag'
import type { TagEvents } from './tag-events'
import { buildGlobalTag, rankTags } from './tag-lists'

export const TEAM_TAGS = '!{cloud}/v3/enterprise/tags'
export const FOLLOWED_TAGS = '!{cloud}/v3/subscriptions/tags'

/**
 * The order matters: if an id matches several flags, buildGlobalTag takes the label of the first.
 */
const GLOBAL_LABELS = {
  isAllTag: 'All Team Boards',
  isGlobalEnterprise: 'All my Team Boards',
  isAnnotated: 'Annotated',
  isFiles: 'Files',
}

/**
 * The keys under which answers are kept. Followers have one key per board, so the lists of two
 * boards don't replace each other.
 */
interface Answers {
  tags: Tag[]
  archivedTags: Tag[]
  subscribedTags: Tag[]
  [followers: `followers of ${string}`]: TeamMember[]
}

const readSubscriptions = readRecordOf({ tagSubscriptions: readListOf(readLabelled) })

/** The boards of the team and their followers. A user without a team gets empty lists. */
export class EnterpriseTagLists extends Observable<TagEvents> {
  /**
   * Protected, because the subclass runs its changes through the same store and clears it on a
   * refresh.
   */
  protected readonly answers = new KeptAnswers<Answers>(() => this.fire('onTagsChanged'))

  /** All boards except archived ones. */
  async askListTags(): Promise<Tag[]> {
    return this.askList('tags', () => fetchTags('withStats=true'))
  }

  async askListArchivedTags(): Promise<Tag[]> {
    return this.askList('archivedTags', async () => {
      const tags = await fetchTags('includeArchived=true')
      // The query includes archived boards but doesn't exclude the others, so they are dropped
      // here.
      return tags.filter(({ tagArchived }) => tagArchived)
    })
  }

  /** The boards that the user follows. */
  async askListSubscribedTags(): Promise<Tag[]> {
    return this.askList('subscribedTags', async () => {
      // Goes through askListTags so that the list of all boards is kept as well, and is fetched
      // once for both uses.
      const [tags, [subscriptions]] = await Promise.all([
        this.askListTags(),
        getList(FOLLOWED_TAGS, readSubscriptions),
      ])
      // Without a record or its list, the set is empty and the user follows nothing.
      const ids = new Set(subscriptions?.tagSubscriptions?.map(({ id }) => id))
      // A followed board that is archived is missing from tags, so it drops out here.
      return tags.filter(({ id }) => ids.has(id))
    })
  }

  async askListNonSubscribedTags(): Promise<Tag[]> {
    const [tags, subscribed] = await Promise.all([this.askListTags(), this.askListSubscribedTags()])
    const ids = new Set(subscribed.map(({ id }) => id))
    // With boards a, b, c and b followed, a and c remain.
    return tags.filter(({ id }) => !ids.has(id))
  }

  /** The boards that the user follows, in the user's order. */
  async askListRankedSubscribedTags(): Promise<Tag[]> {
    return rankTags(await this.askListSubscribedTags(), 'teamTagsOrderingId')
  }

  async askIsSubscribed(tagId: string): Promise<boolean> {
    if (!tagId) throw new Error('tagId is required')
    return (await this.askListSubscribedTags()).some(({ id }) => id === tagId)
  }

  async askListTagSubscribedUsers(tagId: string): Promise<TeamMember[]> {
    if (!tagId) throw new Error('tagId is required')
    if (!corvane.hasBusinessAccess()) return []
    return this.answers.ask(`followers of ${tagId}`, () =>
      getList(`${teamTagUrl(tagId)}/users`, readTeamMember),
    )
  }

  /** Also finds archived boards, and those that only exist in the app, such as the one for all boards. */
  async askLookupTag(tagId: string): Promise<Tag | undefined> {
    if (!tagId) throw new Error('tagId is required')
    const globalTag = buildGlobalTag(tagId, GLOBAL_LABELS)
    // A personal id ends here without a request, since it can't be in the team's lists.
    if (globalTag || !tagId.startsWith('enterprise/')) return globalTag
    const isWanted = ({ id }: Tag) => id === tagId
    // The archived boards are requested only if the current ones don't contain the id.
    return (await this.askListTags()).find(isWanted) ?? (await this.askListArchivedTags()).find(isWanted)
  }

  askMetadata(tagId: string): Promise<Tag | undefined> {
    return this.askLookupTag(tagId)
  }

  /** Sorts the list again each time, because the order depends on the current time. */
  private async askList(
    question: 'tags' | 'archivedTags' | 'subscribedTags',
    request: () => Promise<Tag[]>,
  ): Promise<Tag[]> {
    // Access is checked on each call, before the kept answers, so a user without it gets an empty
    // list even if something is kept.
    return corvane.hasBusinessAccess() ? normalizeTags(await this.answers.ask(question, request)) : []
  }
}

export function teamTagUrl(id: string): string {
  // The id contains slashes, which must not split the path: enterprise/halyard/tag/ideas becomes
  // enterprise%2Fhalyard%2Ftag%2Fideas.
  return `${TEAM_TAGS}/${encodeURIComponent(id)}`
}

async function fetchTags(query: string): Promise<Tag[]> {
  return normalizeTags(await getList(`${TEAM_TAGS}?${query}`, readTag))
}
