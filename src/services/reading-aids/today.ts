import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'

/** A folder, a board or a source is one. */
export interface StreamSection {
  streamId: string
  /** The heading. */
  label: string
  /** Shows only what matches a priority. */
  importantOnly?: boolean
  /** Of a source. */
  topics?: string[]
}

/** The sections of the Today page: what has unread articles. */
export class Today extends Observable {
  async askListPersonalSections(): Promise<StreamSection[]> {
    return unbuilt<StreamSection[] | undefined>() ?? []
  }

  async askListEnterpriseSections(): Promise<StreamSection[]> {
    return unbuilt<StreamSection[] | undefined>() ?? []
  }
}
