import { Observable } from '../../core/base/observable'

/** The catalogue of topics on the server. */
export class Topics extends Observable {}
