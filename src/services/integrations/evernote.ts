import { getRecord, postForRecord } from '../../core/base/http'
import { KeptAnswers } from '../../core/base/kept-answers'
import { settings } from '../../core/base/settings'
import { ReadLaterIntegrations } from '../../model/account/integrations'
import { getErrorMessage } from '../../model/error-message'
import { neededListOf, readLabel, readRecordOf, readText, readWord } from '../../model/field-readers'
import { compareLabels } from '../../model/library/sorting'
import { buildImageShareHtml, buildShareHtml } from '../../model/share/share-html'
import { SavingService } from './saving-service'

interface EvernoteEvents {
  onEvernoteAdded: [entryId: string, notebook: Notebook]
}

/** To save there, guid or name is enough; a name that doesn't exist yet makes a new one. */
export interface Notebook {
  guid?: string
  name?: string
  type?: 'personal' | 'business'
}

const readNotebooks = readRecordOf({
  notebooks: neededListOf(readRecordOf<Notebook>({ guid: readText, name: readLabel, type: readWord })),
})

/** What to save in place of the whole article: a picture of it, or a passage, which may hold markup. */
export interface ClipOptions {
  imageURL?: string
  imageTitle?: string
  selection?: string
}

/** Articles saved to Evernote. */
export class Evernote extends SavingService<EvernoteEvents> {
  protected readonly integrationId = 'evernote'
  private readonly answers = new KeptAnswers<{ notebooks: Notebook[] }>()

  /** The user may have connected another account there. */
  override onConnected(): void {
    this.answers.clear()
    super.onConnected()
  }

  /** Whether Evernote is connected. If not, starts connecting it. */
  setUpSharing(): boolean {
    const isConnected = corvane.service('profile').isIntegrationConnected('evernote')
    if (!isConnected) void corvane.service('integrations').connect('evernote')
    return isConnected
  }

  /** By name; none while Evernote isn't connected. */
  async askListNotebooks(): Promise<Notebook[]> {
    const { answers } = this
    if (await corvane.service('integrations').askIsConnected('evernote')) {
      return answers.ask('notebooks', fetchNotebooks)
    }
    answers.clear()
    return []
  }

  /** Tells the user how it went, and fails when it did. */
  async askSaveEntry(entryId: string, notebook: Notebook, options: ClipOptions = {}): Promise<void> {
    if (!entryId || !(notebook.guid || notebook.name)) {
      throw new Error('An entryId and notebook guid or name are required.')
    }
    await this.saveWithConsent(async (checkAccount) => {
      const toast = corvane.service('toast')
      try {
        await saveNote(entryId, notebook, options, checkAccount)
      } catch (error) {
        toast.showError('Saving to Evernote failed.')
        throw error
      }
      toast.showMessage('Saved to Evernote')
      corvane.service('integrations').onDecorationChanged(entryId, ReadLaterIntegrations.evernote)
      this.fire('onEvernoteAdded', entryId, notebook)
    })
  }

  /** Into the app's own notebook. Never fails: the user is told. */
  async askClipEntry(entryId: string | undefined, options: ClipOptions = {}): Promise<void> {
    if (!this.setUpSharing()) return
    const toast = corvane.service('toast')
    if (!entryId) return toast.showMessage('Select an article first')
    toast.showMessage('Saving to Evernote...')
    try {
      await this.askSaveEntry(entryId, { name: 'tandro notebook' }, options)
    } catch (error) {
      toast.showError(`Failed to save to Evernote: ${getErrorMessage(error)}`)
    }
  }

  /** Of the note that was made of the article. */
  askEvernoteUrl(entryId: string): Promise<string | undefined> {
    return this.askCopyAddress(entryId)
  }
}

async function fetchNotebooks(): Promise<Notebook[]> {
  const answer = await getRecord('!{cloud}/v3/evernote/notebooks?includeBusiness=true', readNotebooks)
  return (answer?.notebooks ?? []).toSorted((one, other) => compareLabels(one.name ?? '', other.name ?? ''))
}

async function saveNote(
  entryId: string,
  { guid, name, type = 'personal' }: Notebook,
  options: ClipOptions,
  checkAccount: () => void,
) {
  const isWhole = !options.imageURL && !options.selection
  const content = isWhole ? { entryId } : await buildClipping(entryId, options)
  checkAccount()
  const answer = await postForRecord(
    '!{cloud}/v3/evernote/note',
    readRecordOf({ pageUrl: readText }),
    {
      notebookGuid: guid,
      notebookName: name,
      notebookType: type,
      ...content,
    },
    { once: true },
  )
  checkAccount()
  if (!isWhole) return
  const entry = corvane.service('reader').lookupEntry(entryId)
  entry?.setDecoration(ReadLaterIntegrations.evernote, answer?.pageUrl || settings.evernoteWebsite)
}

async function buildClipping(entryId: string, { imageURL, imageTitle, selection = '' }: ClipOptions) {
  const entry = await corvane.service('reader').askLookupEntry(entryId)
  return {
    content: imageURL ? buildImageShareHtml(imageURL, imageTitle, entry) : buildShareHtml(selection, entry),
    title: entry.getTitle(),
    url: entry.getBestLink({ fallback: true }),
  }
}
