import { Observable } from '../../core/base/observable'

/** Clusters of articles about one trending story. */
export class Meme extends Observable {}
