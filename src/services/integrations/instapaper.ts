import { Observable } from '../../core/base/observable'

/** Articles saved to Instapaper. */
export class Instapaper extends Observable {}
