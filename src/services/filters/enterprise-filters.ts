import { Observable } from '../../core/base/observable'

/** Saved searches of the team. */
export class EnterpriseFilters extends Observable {}
