/*
 * Saves an article as an Instapaper bookmark through the cloud, given just its id. The request
 * runs inside the inherited saveWithConsent, so a refusal with code 403 leads to a new consent,
 * and the whole callback runs again once that is given.
 */
import { postForRecord } from '../../core/base/http'
import { ReadLaterIntegrations } from '../../model/account/integrations'
import { readRecordOf, readText } from '../../model/field-readers'
import { SavingService } from './saving-service'

interface InstapaperEvents {
  onInstapaperAdded: [entryId: string]
}

/** Articles saved to Instapaper. */
export class Instapaper extends SavingService<InstapaperEvents> {
  protected readonly integrationId = 'instapaper'

  async askAdd(entryId: string): Promise<void> {
    if (!entryId) throw new Error('An entryId is required.')
    await this.saveWithConsent(async (checkAccount) => {
      const answer = await postForRecord(
        '!{cloud}/v3/instapaper/bookmark',
        readRecordOf({ bookmarkUrl: readText }),
        { entryId },
        { once: true },
      )
      // Stands before the decoration and the events, so that nothing is marked or announced when
      // it throws.
      checkAccount()
      const entry = corvane.service('reader').lookupEntry(entryId)
      // Without an address in the answer the article keeps the decoration it had, yet observers
      // still hear of the save.
      if (answer?.bookmarkUrl) entry?.setDecoration(ReadLaterIntegrations.instapaper, answer.bookmarkUrl)
      corvane.service('integrations').onDecorationChanged(entryId, ReadLaterIntegrations.instapaper)
      this.fire('onInstapaperAdded', entryId)
    })
  }

  askBookmarkUrl(entryId: string): Promise<string | undefined> {
    return this.askCopyAddress(entryId)
  }
}
