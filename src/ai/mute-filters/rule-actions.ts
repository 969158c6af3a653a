import { tellOutcome } from '../../core/device/tell-outcome'
import { pageRoute } from '../../model/address/page-route'
import type { Filter } from '../../model/library/filter'
import type { MuteFilter, MuteTerm } from '../../model/library/mute-filter'
import { deletedFolderLabel } from '../../model/library/normalize-rules'
import { classifyStreamId } from '../../model/stream/stream-id'
import { ownerOf } from '../../services/filters/own-mute-filters'
import type { PickedCollection } from '../../views/library/saving/SelectCollectionPage'

/** What hides articles: a mute filter, or a saved search from before there were any. Only the first has a term. */
export type MuteRule = MuteFilter | Filter

/** Asks in which folder to mute. Whoever asks closes the page then, because another may follow at once. */
export function pickFolder(onPick: (folder: PickedCollection) => void) {
  const props = {
    hasAllOption: true,
    showPersonalCollections: true,
    showTeamCollections: corvane.hasAdminBusinessAccess(),
    onCollectionSelect: onPick,
  }
  void corvane
    .service('tabsManager')
    .askOpenNewPage(pageRoute('selectCollection'), { helperPage: true, props })
}

/** Begins a filter in a folder that the user picks first. */
export function muteInPickedFolder(term?: MuteTerm) {
  pickFolder(async ({ label, streamId }) => {
    await corvane.service('tabsManager').askBack({ skipAnimation: true })
    openForm({ streamId, streamLabel: label, term })
  })
}

/** Begins a filter in a folder. The user picks one first where none is given, or one that stands for all of them. */
export function muteInFolder(streamId?: string, streamLabel?: string) {
  if (isSingleFolder(streamId)) openForm({ streamId, streamLabel })
  else muteInPickedFolder()
}

/** Not one that stands for all of them. */
export function isSingleFolder(streamId: string | undefined): streamId is string {
  const { isAll, isGlobalEnterprise } = classifyStreamId(streamId)
  return Boolean(streamId) && !isAll && !isGlobalEnterprise
}

/** Opens the form for a new filter; it asks for what is missing. */
export function openForm(initialFilter: Partial<MuteFilter>) {
  void corvane
    .service('tabsManager')
    .askOpenNewPage(pageRoute('muteFilterForm'), { props: { initialFilter } })
}

/** Opens the form for a filter that there is. One whose folder is gone needs another. */
export function refine(filter: MuteFilter) {
  const streamLabel = filter.streamLabel === deletedFolderLabel ? undefined : filter.streamLabel
  const props = { initialFilter: { ...filter, streamLabel }, isUpdating: true }
  void corvane.service('tabsManager').askOpenNewPage(pageRoute('muteFilterForm'), { props })
}

/** Opens the articles that it has hidden. */
export function openPreview(filter: MuteRule) {
  const options = { helperPage: true, props: { filter } }
  void corvane.service('tabsManager').askOpenNewPage(pageRoute('previewFilter'), options)
}

// The two below never fail: the user is told, and the answer is whether it went well.

/** Pauses or resumes it. */
export function setActive(filter: MuteFilter, active: boolean): Promise<boolean> {
  const { id, label, streamId } = filter
  return tellOutcome(
    ownerOf(streamId).askSetActive(id, active),
    `${label} has been ${active ? 'resumed' : 'paused'}.`,
    `Failed to update ${label}.`,
  )
}

export function remove(filter: MuteRule): Promise<boolean> {
  const isSearch = !('term' in filter)
  const name = getRuleName(filter)
  const owner = isSearch ? ownerOfSearch(filter.id) : ownerOf(filter.streamId)
  return tellOutcome(owner.askDelete(filter.id), `${name} has been deleted.`, `Failed to delete ${name}.`)
}

export function getRuleName(filter: MuteRule): string {
  return ('searchQuery' in filter && filter.searchQuery) || filter.label
}

function ownerOfSearch(id: string) {
  return corvane.service(classifyStreamId(id).isEnterprise ? 'enterprisefilters' : 'personalfilters')
}
