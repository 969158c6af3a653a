import { tellOutcome } from '../../core/device/tell-outcome'
import { pageRoute } from '../../model/address/page-route'
import type { Filter } from '../../model/library/filter'
import type { MuteFilter, MuteTerm } from '../../model/library/mute-filter'
import { deletedFolderLabel } from '../../model/library/normalize-rules'
import { classifyStreamId } from '../../model/stream/stream-id'
import { ownerOf } from '../../services/filters/own-mute-filters'
import type { PickedCollection } from '../../views/library/saving/SelectCollectionPage'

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
export function openPreview(filter: MuteFilter | Filter) {
  const options = { helperPage: true, props: { filter } }
  void corvane.service('tabsManager').askOpenNewPage(pageRoute('previewFilter'), options)
}

// The two below never fail: the user is told.

/** Pauses or resumes it. */
export function setActive(filter: MuteFilter, active: boolean): Promise<void> {
  const { label, streamId } = filter
  return tellOutcome(
    ownerOf(streamId).askSave({ ...filter, active }),
    `${label} has been ${active ? 'resumed' : 'paused'}.`,
    `Failed to update ${label}.`,
  )
}

/** Old saved searches, too: those have no term. */
export function remove(filter: MuteFilter | Filter): Promise<void> {
  const isSearch = !('term' in filter)
  const name = isSearch ? (filter.searchQuery ?? filter.label) : filter.label
  const owner = isSearch ? ownerOfSearch(filter.id) : ownerOf(filter.streamId)
  return tellOutcome(owner.askDelete(filter.id), `${name} has been deleted.`, `Failed to delete ${name}.`)
}

function ownerOfSearch(id: string) {
  return corvane.service(classifyStreamId(id).isEnterprise ? 'enterprisefilters' : 'personalfilters')
}
