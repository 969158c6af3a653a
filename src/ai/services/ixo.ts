import { Observable } from '../../core/base/observable'

/** The assistant: finds entities and takes feedback. */
export class Ixo extends Observable {}
