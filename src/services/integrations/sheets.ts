import { Observable } from '../../core/base/observable'

/** Rows added to an outside spreadsheet. */
export class Sheets extends Observable {}
