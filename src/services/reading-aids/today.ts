import { Observable } from '../../core/base/observable'

/** The sections of the Today page. */
export class Today extends Observable {}
