import { Observable } from '../../core/base/observable'

interface EnterpriseMuteFiltersEvents {
  onMuteFilterChanged: [muteFilterId: string]
  onMuteFiltersChanged: []
}

/** What the team hides from its folders. */
export class EnterpriseMuteFilters extends Observable<EnterpriseMuteFiltersEvents> {}
