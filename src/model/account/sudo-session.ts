import { SessionCache } from '../../core/base/session'
import { settings } from '../../core/base/settings'
import { isAndroid, isIOS } from '../platform'

/** Our staff can open the app on behalf of a user, in a browser only, and see its inspection tools. */
export function isSudoSession(): boolean {
  return !isAndroid() && !isIOS() && SessionCache.load()?.sudoSession === true
}

/** The members of our own team. Only builds for them know which it is. */
export function isOwnTeam(): boolean {
  return settings.aiStaffTeamId !== '' && corvane.getEnterpriseId() === settings.aiStaffTeamId
}
