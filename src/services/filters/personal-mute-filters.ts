import { Observable } from '../../core/base/observable'

interface PersonalMuteFiltersEvents {
  onMuteFilterChanged: [muteFilterId: string]
  onMuteFiltersChanged: []
}

/** What the user hides from their folders. */
export class PersonalMuteFilters extends Observable<PersonalMuteFiltersEvents> {}
