import { SessionCache } from '../../core/base/session'
import { isAndroid, isIOS } from '../platform'

/** Our staff can open the app on behalf of a user, in a browser only, and see its inspection tools. */
export function isSudoSession(): boolean {
  return !isAndroid() && !isIOS() && SessionCache.load()?.sudoSession === true
}
