import { OwnPriorities } from './own-priorities'

/** What the assistant puts first in the team's folders. */
export class EnterprisePriorities extends OwnPriorities {}
