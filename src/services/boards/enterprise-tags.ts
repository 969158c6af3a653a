import { Observable } from '../../core/base/observable'

/** Boards of the team. */
export class EnterpriseTags extends Observable {}
