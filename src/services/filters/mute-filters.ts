import { Observable } from '../../core/base/observable'

/** Personal and team mute filters seen as one. */
export class MuteFilters extends Observable {}
