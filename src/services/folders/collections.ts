import { Observable } from '../../core/base/observable'

/** Personal and team folders seen as one. */
export class Collections extends Observable {}
