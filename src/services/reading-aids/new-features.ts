import { Observable } from '../../core/base/observable'

/** What is new in Tandro, shown once. */
export class NewFeatures extends Observable {}
