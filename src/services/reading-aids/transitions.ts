import { Observable } from '../../core/base/observable'

/** Which stream comes after this one. */
export class Transitions extends Observable {}
