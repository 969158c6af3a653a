import { Observable } from '../../core/base/observable'

/** Subreddits to follow. */
export class Reddit extends Observable {}
