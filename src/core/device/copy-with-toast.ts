import { copyToClipboard } from '../shell/shell'

/** Shows in a toast whether the text was copied, and resolves to the same. */
export function copyToClipboardWithToast(text: string): Promise<boolean> {
  return tellWhetherCopied(copyToClipboard(text))
}

export async function tellWhetherCopied(copying: Promise<void>): Promise<boolean> {
  const toast = corvane.service('toast')
  try {
    await copying
  } catch {
    toast.showError('Could not copy to clipboard')
    return false
  }
  toast.showMessage('Copied to clipboard')
  return true
}
