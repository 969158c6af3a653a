import { getErrorMessage } from '../../model/error-message'
import { Observable } from '../base/observable'
import type { ToastOptions } from './mobile-toast'

/** Tells the user what was done and what went wrong. */
export class Toast extends Observable {
  showMessage(text: string, options?: ToastOptions): void {
    corvane.service('mobileToast').showMessage(text, options)
  }

  /** A text is shown as it is; of anything else that was thrown, what it says. */
  showError(error: unknown, options?: ToastOptions): void {
    const text = typeof error === 'string' ? error : describe(error)
    corvane.service('mobileToast').showError(text, options)
  }

  hide(): void {
    corvane.service('mobileToast').hide()
  }
}

function describe(error: unknown) {
  if (!error) return 'An unknown error has occurred'
  return `Error: ${getErrorMessage(error) || error}`
}
