import { Observable } from '../../core/base/observable'

/** Which hints were shown, and which may show now. */
export class Coachmarks extends Observable {}
