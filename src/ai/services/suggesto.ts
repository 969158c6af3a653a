import { Observable } from '../../core/base/observable'

/** Suggestions while typing. */
export class Suggesto extends Observable {}
