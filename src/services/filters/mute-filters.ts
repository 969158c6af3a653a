import { holdAccount } from '../../core/base/in-order'
import { Observable } from '../../core/base/observable'
import type { MuteFilter } from '../../model/library/mute-filter'
import { type MuteFilterListOptions, ownerOf } from './own-mute-filters'
import { splitByFolder } from './rule-space'

export interface StreamMuteFilters {
  muteFilters: MuteFilter[]
  /** The mute filters that apply to all folders. */
  globalMuteFilters: MuteFilter[]
}

/** Personal and team mute filters together. */
export class MuteFilters extends Observable {
  async askListStreamMuteFilters(
    streamId: string,
    options: MuteFilterListOptions = {},
  ): Promise<StreamMuteFilters> {
    const filters = await ownerOf(streamId).askListFilters(options)
    const { own, global } = splitByFolder(filters, streamId, (filter) => [filter.streamId])
    return { muteFilters: own, globalMuteFilters: global }
  }

  /** Moves the mute filters of one folder to another one, also between personal and team space. */
  async askMoveMuteFilters(fromCollectionId: string, toCollectionId: string): Promise<void> {
    if (!fromCollectionId || !toCollectionId) {
      throw new Error('The `fromCollectionId` and `toCollectionId` are required.')
    }
    const owner = ownerOf(toCollectionId)
    const checkAccount = holdAccount()
    const { muteFilters } = await this.askListStreamMuteFilters(fromCollectionId, {
      forceRefresh: true,
    })
    checkAccount()
    await Promise.all(muteFilters.map((filter) => owner.askUpdate({ ...filter, streamId: toCollectionId })))
  }
}
