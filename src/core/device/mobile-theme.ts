import { Observable } from '../base/observable'

/** Day or night, and the reading font. */
export class MobileTheme extends Observable {}
