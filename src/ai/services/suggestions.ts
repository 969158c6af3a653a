import { Observable } from '../../core/base/observable'

/** What the assistant could do next for the user. */
export class Suggestions extends Observable {}
