import { SessionCache } from '../../core/base/session'
import { settings } from '../../core/base/settings'
import { isAndroid, isIOS } from '../platform'

/** Our staff can open the app on behalf of a user, in a browser only, and see its inspection tools. */
export function isSudoSession(): boolean {
  return !isAndroid() && !isIOS() && SessionCache.load()?.sudoSession === true
}

/** Whether the user is in our own team. Only the builds for our staff know its id. */
export function isOwnTeam(): boolean {
  return settings.aiStaffTeamId !== '' && corvane.getEnterpriseId() === settings.aiStaffTeamId
}
