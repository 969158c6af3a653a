import { Observable } from '../../core/base/observable'

/** Personal and team boards seen as one. */
export class Tags extends Observable {}
