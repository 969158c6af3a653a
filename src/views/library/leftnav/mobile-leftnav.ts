import { Observable } from '../../../core/base/observable'

/** The left drawer: open, edited, pulled. */
export class MobileLeftnavService extends Observable {}
