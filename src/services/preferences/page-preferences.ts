import { Observable } from '../../core/base/observable'

/** The preferences that a stream page draws with, current while the page is open. */
export class PagePreferences extends Observable {}
