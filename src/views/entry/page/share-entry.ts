/*
 * Shares an article's title and link; a failure ends in a toast, so callers needn't catch it.
 */
import { shareUrl } from '../../../core/shell/shell'
import type { JSONEntry } from '../../../model/entry/entry'

export async function shareEntry(entry: JSONEntry): Promise<void> {
  try {
    await shareUrl(entry.getTitle(), entry.getBestLink({ fallback: true }))
  } catch (error) {
    corvane.service('toast').showError(error)
  }
}
