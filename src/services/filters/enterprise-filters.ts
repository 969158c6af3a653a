import { OwnFilters } from './own-filters'

/** Saved searches of the team. */
export class EnterpriseFilters extends OwnFilters {}
