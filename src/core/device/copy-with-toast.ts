import { copyToClipboard } from '../shell/shell'

/** Tells the user, and the caller, whether the text reached the clipboard. */
export async function copyToClipboardWithToast(text: string): Promise<boolean> {
  const toast = corvane.service('toast')
  try {
    await copyToClipboard(text)
  } catch {
    toast.showError('Could not copy to clipboard')
    return false
  }
  toast.showMessage('Copied to clipboard')
  return true
}
