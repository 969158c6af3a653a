import type { Service, ServiceName } from '../../corvane'
import type { TeamRole } from '../../model/account/team'
import { nameUserInCrashReports } from './crash-reports'
import type { IdentityContext } from './identity'
import { Observable } from './observable'
import { speakFor } from './session'

/** Features that depend on the focus of the account, such as market or threat intelligence. */
export interface AccountFeatures {
  isMarketIntelAccount: boolean
  isThreatIntelAccount: boolean
}

interface AccountEvents {
  onContextChanged: []
  /** The services have dropped their cached answers, because other devices may have changed the data. */
  onRefreshed: []
}

/** Who is signed in, with their team and their roles in it. */
export abstract class Account extends Observable<AccountEvents> {
  protected context?: IdentityContext
  private accountFeatures: AccountFeatures = { isMarketIntelAccount: false, isThreatIntelAccount: false }

  abstract service<Name extends ServiceName>(name: Name): Service<Name>

  /** The app counts a user as signed in when there is an id. */
  getUserId(): string | undefined {
    return this.context?.userId
  }

  getUserEmail(): string | undefined {
    return this.service('profile').getUserInfo().email
  }

  getPlan(): string | undefined {
    return this.context?.plan
  }

  getEnterpriseId(): string | undefined {
    return this.service('profile').getUserInfo().enterpriseName
  }

  getEnterpriseName(): string | undefined {
    return this.service('profile').getUserInfo().enterpriseDescription || this.getEnterpriseId()
  }

  getEnterpriseStatus(): string | undefined {
    return this.service('profile').getUserInfo().enterpriseStatus
  }

  hasBusinessAccess(): boolean {
    return Boolean(this.getUserId() && this.getEnterpriseName())
  }

  hasAdminBusinessAccess(): boolean {
    return this.isUserAdmin() && this.hasBusinessAccess()
  }

  hasEditorBusinessAccess(): boolean {
    return (this.isUserEditor() || this.isUserAdmin()) && this.hasBusinessAccess()
  }

  isUserAdmin(): boolean {
    return this.hasRole('admin')
  }

  isUserEditor(): boolean {
    return this.hasRole('editor')
  }

  isUserViewer(): boolean {
    return this.hasRole('viewer')
  }

  /** Returns the same record until another identity is attached, so that React can compare it. */
  getAccountFeatures(): AccountFeatures {
    return this.accountFeatures
  }

  isMarketIntelAccount(): boolean {
    return this.accountFeatures.isMarketIntelAccount
  }

  isThreatIntelAccount(): boolean {
    return this.accountFeatures.isThreatIntelAccount
  }

  protected attachContext(context?: IdentityContext) {
    this.context = context
    speakFor(context?.userId)
    nameUserInCrashReports(context).catch((error) =>
      console.warn('crash reports do not name the user', error),
    )
    if (context) {
      const { entitlements } = context.profile
      this.accountFeatures = {
        isMarketIntelAccount: Boolean(entitlements?.withMarketIntelligence),
        isThreatIntelAccount: Boolean(entitlements?.withThreatIntelligence),
      }
    }
    this.fire('onContextChanged')
  }

  private hasRole(role: TeamRole): boolean {
    return Boolean(this.service('profile').getUserInfo().enterpriseRoles?.includes(role))
  }
}
