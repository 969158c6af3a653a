import { Observable } from '../../core/base/observable'

/** What the team hides from its folders. */
export class EnterpriseMuteFilters extends Observable {}
