import { getSelectedText } from '../../model/dom/selection'
import { Observable } from '../base/observable'

/** The app's two actions in the phone's text-selection menu, as events for the article page. */
export class SharedMenuService extends Observable {
  onHighlight(): void {
    this.fire('onSharedMenuHighlight')
    getSelection()?.removeAllRanges()
  }

  onMute(): void {
    this.fire('onSharedMenuMute', getSelectedText().trim())
    getSelection()?.removeAllRanges()
  }
}
