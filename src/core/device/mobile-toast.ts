import { Observable } from '../base/observable'

/** Announces toasts to the view that shows them. */
export class MobileToastService extends Observable {}
