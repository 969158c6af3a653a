import { Observable } from '../../core/base/observable'

/** Everything the user can set, kept on the server. */
export class Preferences extends Observable {}
