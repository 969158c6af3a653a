import { Observable } from '../../core/base/observable'

/** Articles saved to Evernote. */
export class Evernote extends Observable {}
