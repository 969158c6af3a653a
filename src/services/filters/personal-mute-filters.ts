import { Observable } from '../../core/base/observable'

/** What the user hides from their folders. */
export class PersonalMuteFilters extends Observable {}
