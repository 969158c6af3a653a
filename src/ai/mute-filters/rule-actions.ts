import { askSignup } from '../../auth/ask-signup'
import { tellOutcome } from '../../core/device/tell-outcome'
import { pageRoute } from '../../model/address/page-route'
import type { Filter } from '../../model/library/filter'
import type { MuteFilter, MuteTerm } from '../../model/library/mute-filter'
import { deletedFolderLabel } from '../../model/library/normalize-rules'
import { classifyStreamId } from '../../model/stream/stream-id'
import { ownerOf } from '../../services/filters/own-mute-filters'
import type { PickedCollection } from '../../views/library/saving/SelectCollectionPage'

/** A mute filter, or a saved search from an older version of the app, which has no `term`. */
export type MuteRule = MuteFilter | Filter

/** Opens a page to pick a folder. `onPick` has to close that page. */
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

/** Lets the user pick a folder, then opens the form for a new filter in it. */
export function muteInPickedFolder(term?: MuteTerm) {
  if (!corvane.getUserId()) return askSignup()
  pickFolder(async ({ label, streamId }) => {
    await corvane.service('tabsManager').askBack({ skipAnimation: true })
    openForm({ streamId, streamLabel: label, term })
  })
}

/** Opens the form for a new filter. The user picks a folder first, unless `streamId` is that of a single one. */
export function muteInFolder(streamId?: string, streamLabel?: string) {
  if (isSingleFolder(streamId)) openForm({ streamId, streamLabel })
  else muteInPickedFolder()
}

/** Returns false for the streams that stand for all folders. */
export function isSingleFolder(streamId: string | undefined): streamId is string {
  const { isAll, isGlobalEnterprise } = classifyStreamId(streamId)
  return Boolean(streamId) && !isAll && !isGlobalEnterprise
}

/** Opens the form for a new filter, in which the user fills in what is missing. */
export function openForm(initialFilter: Partial<MuteFilter>) {
  if (!corvane.getUserId()) return askSignup()
  void corvane
    .service('tabsManager')
    .askOpenNewPage(pageRoute('muteFilterForm'), { props: { initialFilter } })
}

/** Opens the form for an existing filter. If its folder was deleted, the user has to choose another one. */
export function refine(filter: MuteFilter) {
  const streamLabel = filter.streamLabel === deletedFolderLabel ? undefined : filter.streamLabel
  const props = { initialFilter: { ...filter, streamLabel }, isUpdating: true }
  void corvane.service('tabsManager').askOpenNewPage(pageRoute('muteFilterForm'), { props })
}

/** Opens a page with the articles that the filter has hidden. */
export function openPreview(filter: MuteRule) {
  const options = { helperPage: true, props: { filter } }
  void corvane.service('tabsManager').askOpenNewPage(pageRoute('previewFilter'), options)
}

// The two functions below never fail: they tell the user about an error, and return whether the change has succeeded.

/** Pauses or resumes the filter. */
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
