import { truncate } from '../../model/text/shorten'
import { Observable } from '../base/observable'

const DefaultErrorNotificationDuration = 3500
const DefaultMessageNotificationDuration = 2000
/** Some texts come from other services, and the browser takes minutes to lay out a million letters. */
const MOST_LETTERS = 300

export interface ToastOptions {
  /** In ms; an infinite toast stays until it is hidden. */
  duration?: number
}

interface ToastEvents {
  onShowToast: [text: string, look: { duration: number; type: 'danger' | 'success' }]
  onHideToast: [options: { skipAnimation: boolean }]
}

/** Sends toasts to the view that shows them. */
export class MobileToastService extends Observable<ToastEvents> {
  unload(): void {
    this.hide({ skipAnimation: true })
  }

  showError(text: string, { duration = DefaultErrorNotificationDuration }: ToastOptions = {}): void {
    this.fire('onShowToast', truncate(text, MOST_LETTERS), { duration, type: 'danger' })
  }

  showMessage(text: string, { duration = DefaultMessageNotificationDuration }: ToastOptions = {}): void {
    this.fire('onShowToast', truncate(text, MOST_LETTERS), { duration, type: 'success' })
  }

  hide({ skipAnimation = false } = {}): void {
    this.fire('onHideToast', { skipAnimation })
  }
}
