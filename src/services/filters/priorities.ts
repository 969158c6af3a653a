/*
 * Joins the priorities of the user and the team into one list, and answers questions about a
 * single folder from the service of its space. It keeps no priorities itself: lists come from the
 * two services, and changes go back to them. The left navigation gets the joined list, filtered
 * and ordered by preferences. Changes of that order are reported between `load` and `unload`.
 */
import { hear } from '../../core/base/hear'
import { holdAccount } from '../../core/base/in-order'
import { Observable } from '../../core/base/observable'
import { hasLikeBoardLayer } from '../../model/ai/layer'
import type { Priority } from '../../model/library/priority'
import { sortByLabel, sortByOrdering } from '../../model/library/sorting'
import { classifyStreamId } from '../../model/stream/stream-id'
import { safeParseJson } from '../../model/text/parse-json'
import { ownerOf, type PriorityListOptions } from './own-priorities'
import { splitByFolder } from './rule-space'

export interface StreamPriorities {
  priorities: Priority[]
  /** The priorities that apply to all folders. */
  globalPriorities: Priority[]
}

interface PrioritiesEvents {
  onPrioritiesOrderChanged: []
}

/** Personal and team priorities together. */
export class Priorities extends Observable<PrioritiesEvents> {
  private stopHearing?: () => void

  load(): void {
    // `unload` can end only the latest subscription, so a second `load` needs an `unload` before
    // it.
    this.stopHearing = hear('preferences', {
      onPreferenceChanged: (name) => {
        if (name === 'prioritiesOrderingId') this.fire('onPrioritiesOrderChanged')
      },
    })
  }

  unload(): void {
    this.stopHearing?.()
  }

  /** Sorted by label. */
  async askListPriorities(options: PriorityListOptions = {}): Promise<Priority[]> {
    const priorities = await Promise.all([
      corvane.service('enterprisepriorities').askListPriorities(options),
      corvane.service('personalpriorities').askListPriorities(options),
    ])
    // Both lists arrive sorted, but joined they would have all team priorities before the personal
    // ones.
    return sortByLabel(priorities.flat())
  }

  /**
   * Gives undefined for an unknown id instead of failing. An id that an update has replaced is
   * unknown here too.
   */
  async askPriority(priorityId: string): Promise<Priority | undefined> {
    return (await this.askListPriorities()).find(({ id }) => id === priorityId)
  }

  askMetadata(priorityId: string): Promise<Priority | undefined> {
    return this.askPriority(priorityId)
  }

  /** Only folders have priorities. */
  canBePrioritized(streamId: string | undefined): boolean {
    return classifyStreamId(streamId).isCategory
  }

  async askListStreamPriorities(
    streamId: string,
    options: PriorityListOptions = {},
  ): Promise<StreamPriorities> {
    // Returns before a service is asked, so a feed causes no request.
    if (!this.canBePrioritized(streamId)) return { priorities: [], globalPriorities: [] }
    const priorities = await ownerOf(streamId).askListPriorities(options)
    const { own, global } = splitByFolder(priorities, streamId, ({ streamIds }) => streamIds)
    return { priorities: own, globalPriorities: global }
  }

  /** Returns the number of priorities. */
  async askHasPriorities(streamId: string): Promise<number> {
    const { priorities, globalPriorities } = await this.askListStreamPriorities(streamId, {
      skipStreamLabel: true,
    })
    return priorities.length + globalPriorities.length
  }

  /** Without a stream, it says whether the account has any priorities. */
  async askHasPrioritiesAccess(streamId?: string): Promise<boolean> {
    if (corvane.service('preferences').hasCustomization('IXO_PRIORITIES')) return true
    const count = streamId ? await this.askHasPriorities(streamId) : (await this.askListPriorities()).length
    return count > 0
  }

  /** The priorities in the left navigation, in the user's order. */
  async askListRankedPriorities(): Promise<Priority[]> {
    const preferences = corvane.service('preferences')
    const visibility = preferences.getPreference('showPrioritiesInNavigationPref')
    if (visibility === 'none') return []

    const reader = corvane.service('reader')
    const priorities = (await this.askListPriorities()).filter(({ createdBy, id, isGlobal }) => {
      if (!reader.isSubscribedToPriority(id)) return false
      if (visibility === 'globalOnly') return isGlobal
      const isOwn = !classifyStreamId(id).isEnterprise || createdBy === corvane.getUserId()
      // A team priority is the user's own only if they created it; a personal one always is. This
      // matters just for `createdByUserOnly`: other values that get this far let all through.
      return visibility !== 'createdByUserOnly' || isOwn
    })
    const ordering = safeParseJson(preferences.getPreference('prioritiesOrderingId'))
    // Without a readable list of ids, the order by label remains.
    return Array.isArray(ordering) ? sortByOrdering(priorities, ordering) : priorities
  }

  /**
   * Moves the priorities of one folder to another one, also between personal and team space. Those that learn from
   * boards are not moved, because boards stay in their space.
   */
  async askMovePriorities(fromCollectionId: string, toCollectionId: string): Promise<void> {
    if (!fromCollectionId || !toCollectionId) {
      throw new Error('The `fromCollectionId` and `toCollectionId` are required.')
    }
    const [from, to] = [ownerOf(fromCollectionId), ownerOf(toCollectionId)]
    // Held before the list is loaded and checked before the first change, so that a switch of
    // account in between doesn't go unnoticed.
    const checkAccount = holdAccount()
    // The kept list could lack what another device has added to the folder. Priorities for all
    // folders aren't taken along.
    const { priorities } = await this.askListStreamPriorities(fromCollectionId, { forceRefresh: true })
    checkAccount()
    // The moves run side by side. If one fails, the call fails, but moves that are done or under
    // way aren't undone.
    await Promise.all(
      priorities.map(async (priority) => {
        if (from !== to && hasLikeBoardLayer(priority)) return
        const moved = { ...priority, streamIds: [toCollectionId] }
        // For a move from A to B, a priority in A alone leaves nothing here and is replaced by one
        // in B. One in A and C leaves C: B gets a new priority, and the old one is saved with C
        // only.
        const others = priority.streamIds.filter((id) => id !== fromCollectionId)
        if (others.length === 0) return to.askUpdate(moved)
        // The priority stays in its other folders.
        await to.askSave({ ...moved, id: undefined })
        // Comes after the save for the new folder, so if that fails the priority is still in its
        // old one.
        await from.askSave({ ...priority, streamIds: others })
      }),
    )
  }
}
