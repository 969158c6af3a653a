import { OwnMuteFilters } from './own-mute-filters'

/** What the team hides from its folders. */
export class EnterpriseMuteFilters extends OwnMuteFilters {}
