import { Observable } from '../base/observable'

/** Tabs and their stacks of pages. */
export class TabsManager extends Observable {}
