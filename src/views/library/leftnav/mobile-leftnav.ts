import { Observable } from '../../../core/base/observable'
import { unbuilt } from '../../../core/base/unbuilt'

/** The left drawer: open, edited, pulled. */
export class MobileLeftnavService extends Observable {
  open(): void {
    unbuilt()
  }

  isOpen(): boolean {
    return Boolean(unbuilt())
  }
}
