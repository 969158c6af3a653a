import { OwnFilters } from './own-filters'

/** The user's saved searches. */
export class PersonalFilters extends OwnFilters {}
