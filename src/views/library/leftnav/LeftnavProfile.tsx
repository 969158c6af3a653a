/*
 * Draws the picture and the account lines of the signed-in user, worded by the helpers in
 * profile-line. A missing or empty picture gives way to the cover, and without a stored session
 * the provider is undefined.
 */
import { SessionCache } from '../../../core/base/session'
import { Avatar } from '../../../ui/kit/display/Avatar'
import { describeIdentity, describeSignIn } from './profile-line'

/** Who is signed in, and how. */
export function LeftnavProfile() {
  const profile = corvane.service('profile').getUserInfo()
  const provider = SessionCache.load()?.provider
  return (
    <div className="MobileLeftnavList__profile">
      <Avatar url={profile.picture || profile.cover} iconSize={28} />
      <div className="MobileLeftnavList__account">
        <div className="MobileLeftnavList__identity">{describeIdentity(profile, provider)}</div>
        {describeSignIn(profile, provider)}
      </div>
    </div>
  )
}
