import { Observable } from '../base/observable'

/** The articles that a page lists: which one is selected, which one is at the header, what follows. */
export class Navigo extends Observable {}
