import { Observable } from '../base/observable'

/** The app's actions in the phone's text-selection menu. */
export class SharedMenuService extends Observable {}
