import { isRefusal } from '../../core/base/http'
import { holdAccount } from '../../core/base/in-order'
import { Observable } from '../../core/base/observable'
import { ReadLaterIntegrations } from '../../model/account/integrations'

/**
 * Saves articles in an outside service. If the user's consent has expired there, it asks for a new one and saves the
 * article afterwards.
 */
export abstract class SavingService<
  Events extends { [Name in keyof Events]: unknown[] },
> extends Observable<Events> {
  protected abstract readonly integrationId: keyof typeof ReadLaterIntegrations
  private waiting?: () => Promise<void>

  unload(): void {
    this.waiting = undefined
  }

  onConnected(): void {
    const { waiting } = this
    this.waiting = undefined
    waiting?.().catch((error) => corvane.service('toast').showError(error))
  }

  onConnectionFailure(): void {
    this.waiting = undefined
  }

  /** Returns nothing when the article no longer exists. */
  protected async askCopyAddress(entryId: string): Promise<string | undefined> {
    try {
      const entry = await corvane.service('reader').askLookupEntry(entryId)
      return entry.getDecoration(ReadLaterIntegrations[this.integrationId])
    } catch (error) {
      console.warn('[integrations] no article', { entryId }, error)
      return undefined
    }
  }

  /**
   * Fails when a new consent is needed, although the article is saved later. `save` has to call `checkAccount` between
   * its steps.
   */
  protected async saveWithConsent(save: (checkAccount: () => void) => Promise<void>): Promise<void> {
    const checkAccount = holdAccount()
    try {
      await save(checkAccount)
    } catch (error) {
      if (isRefusal(error) && error.errorCode === 403) {
        checkAccount()
        this.waiting = () => this.saveWithConsent(save)
        await corvane.service('integrations').askReconnect(this.integrationId)
      }
      throw error
    }
  }
}
