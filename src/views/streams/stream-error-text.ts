import { HttpError } from '../../core/base/http'
import { getErrorMessage } from '../../model/error-message'

/** Why a stream did not load. What the cloud refuses it explains; by all else its own logs find the failure. */
export function streamErrorText(error: unknown): string {
  if (!(error instanceof HttpError)) return getErrorMessage(error)
  const { errorCode, errorId, message } = error
  if (errorCode === 400) return message
  return [errorCode, message, errorId].filter(Boolean).join(' / ')
}
