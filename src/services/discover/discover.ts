import { Observable } from '../../core/base/observable'

/** Topics and sources to explore. */
export class Discover extends Observable {}
