import { Observable } from '../base/observable'

/** The size of the screen and what it leaves for reading. */
export class Resize extends Observable {}
