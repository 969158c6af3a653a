import { Observable } from '../../core/base/observable'

/** Personal and team priorities seen as one. */
export class Priorities extends Observable {}
