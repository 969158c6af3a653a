import { OwnMuteFilters } from './own-mute-filters'

/** What the user hides from their folders. */
export class PersonalMuteFilters extends OwnMuteFilters {}
