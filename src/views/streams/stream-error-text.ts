import { HttpError } from '../../core/base/http'
import { getErrorMessage } from '../../model/error-message'

/** Why a stream did not load. The cloud explains a 400 itself; other errors have an id by which its logs name them. */
export function streamErrorText(error: unknown): string {
  if (!(error instanceof HttpError)) return getErrorMessage(error)
  const { errorCode, errorId, message } = error
  if (errorCode === 400) return message
  return [errorCode, message, errorId].filter(Boolean).join(' / ')
}
