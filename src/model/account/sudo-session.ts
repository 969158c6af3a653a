import { SessionCache } from '../../core/base/session'
import { settings } from '../../core/base/settings'
import { isAndroid, isIOS } from '../platform'

/**
 * Whether our staff have opened the app on behalf of a user. This is only possible in a browser, and shows tools for
 * debugging.
 */
export function isSudoSession(): boolean {
  return !isAndroid() && !isIOS() && SessionCache.load()?.sudoSession === true
}

/** Whether the user is in our own team. Only the builds for our staff know its id. */
export function isOwnTeam(): boolean {
  return settings.aiStaffTeamId !== '' && corvane.getEnterpriseId() === settings.aiStaffTeamId
}
