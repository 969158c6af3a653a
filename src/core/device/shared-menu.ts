import { getSelectedText } from '../../model/dom/selection'
import { Observable } from '../base/observable'

interface SharedMenuEvents {
  onSharedMenuHighlight: []
  onSharedMenuMute: [text: string]
}

/** The app's two actions in the phone's text-selection menu, as events for the article page. */
export class SharedMenuService extends Observable<SharedMenuEvents> {
  onHighlight(): void {
    this.fire('onSharedMenuHighlight')
    getSelection()?.removeAllRanges()
  }

  onMute(): void {
    this.fire('onSharedMenuMute', getSelectedText().trim())
    getSelection()?.removeAllRanges()
  }
}
