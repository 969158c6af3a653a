import { Observable } from '../../core/base/observable'

/** Which sources the user follows, and what is known of them. */
export class Feeds extends Observable {}
