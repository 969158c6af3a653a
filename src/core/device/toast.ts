import { Observable } from '../base/observable'

/** Short messages, from texts and from errors. */
export class Toast extends Observable {}
