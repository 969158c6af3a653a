import { Observable } from '../../core/base/observable'

/** The right picture in the right size. */
export class Images extends Observable {}
