import { Observable } from '../../core/base/observable'

/** Feeds that follow a word in the news. */
export class KeywordAlerts extends Observable {}
