import { Observable } from '../../core/base/observable'

/** Feeds made from ordinary web pages. */
export class WebsiteFeeds extends Observable {}
