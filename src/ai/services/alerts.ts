import { Observable } from '../../core/base/observable'

/** AI feeds: sources that the assistant gathers by rules. */
export class Alerts extends Observable {}
