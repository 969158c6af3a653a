import { Observable } from '../../core/base/observable'

/** What the assistant puts first in the team's folders. */
export class EnterprisePriorities extends Observable {}
