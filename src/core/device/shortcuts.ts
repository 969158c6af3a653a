import { Observable } from '../base/observable'

/** Keys of an attached keyboard. */
export class Shortcuts extends Observable {}
