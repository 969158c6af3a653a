import { Observable } from '../../core/base/observable'

/** Questions the assistant can answer about an article. */
export class Prompts extends Observable {}
