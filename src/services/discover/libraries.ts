import { Observable } from '../../core/base/observable'

/** Public collections of sources. */
export class Libraries extends Observable {}
