import { Observable } from '../../core/base/observable'

/** The sponsored slot. */
export class Bsa extends Observable {}
