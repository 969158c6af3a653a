/*
 * Sends thrown values of several kinds through a real Toast and a real MobileToastService, and
 * compares the text and options that reach an observer's onShowToast.
 */
import { expect, test, vi } from 'vitest'
import { fakeServices } from '../base/fake-services.testing'
import { HttpError } from '../base/http'
import { MobileToastService } from './mobile-toast'
import { Toast } from './toast'

// The 301 letters come out as 300 and three dots. Toast shortens nothing itself, so this row
// covers the service behind it.
test.each([
  ['Invalid url', 'Invalid url'],
  ['', ''],
  ['A'.repeat(301), `${'A'.repeat(300)}...`],
  [new HttpError({ errorCode: 409, errorMessage: 'Name is taken' }), 'Error: Name is taken'],
  [new HttpError({ errorCode: 0 }), 'Error: network error'],
  [new TypeError(''), 'Error: TypeError'],
  [new TypeError('Failed to fetch'), 'Error: No connection'],
  [new SyntaxError('Unexpected end of JSON input'), 'Error: The answer could not be read'],
  [404, 'Error: 404'],
  [undefined, 'An unknown error has occurred'],
])('%o is shown as "%s"', (error, text) => {
  const mobileToast = new MobileToastService()
  fakeServices({ mobileToast })
  const onShowToast = vi.fn()
  mobileToast.registerObserver({ onShowToast })
  new Toast().showError(error)
  // No options were passed to showError, so the duration and the type are added further down.
  expect(onShowToast).toHaveBeenCalledExactlyOnceWith(text, { duration: 3500, type: 'danger' })
})
