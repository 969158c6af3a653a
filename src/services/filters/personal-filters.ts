import { Observable } from '../../core/base/observable'

/** The user's saved searches. */
export class PersonalFilters extends Observable {}
