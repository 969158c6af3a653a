import { Observable } from '../../core/base/observable'

/** Moves in the left drawer, told to its rows. */
export class Leftnav extends Observable {}
