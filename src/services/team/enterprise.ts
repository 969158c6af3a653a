import { Observable } from '../../core/base/observable'

/** The user's team: its record, members and outside channels. */
export class Enterprise extends Observable {}
