import { Observable } from '../base/observable'

/** When to ask for a review in the store. */
export class InAppReviewService extends Observable {}
