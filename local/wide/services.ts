/*
 * Builds the table of service factories, to which the `staff` parameter adds two more and for
 * which it also fills in a setting. The classes answer from memory or with the help of the reader
 * service. Renaming the file and saving to OneNote change an article that the reader holds, and
 * then announce the change, so that what shows the article can follow.
 */
import { TopicDatasets } from '../../src/ai/services/topic-datasets'
import type { IdentityContext } from '../../src/core/base/identity'
import { Observable } from '../../src/core/base/observable'
import type { ServiceTable } from '../../src/core/base/service-container'
import { settings } from '../../src/core/base/settings'
import { ReadLaterIntegrations } from '../../src/model/account/integrations'
import type { CustomizationKey } from '../../src/model/preferences/keys'
import { escapeHtml } from '../../src/model/text/escape-html'
import { Preferences } from '../../src/services/preferences/preferences'
import { Reader } from '../../src/services/reader/reader'
import { getEntryNews } from '../../src/views/article/entry-news'
import type { OneNoteSection, WideServices } from '../../src/views/wide/services'

/**
 * Stand-ins for the services that only the website has. "?staff" in the address makes the user one of our AI trainers.
 */
export function listWideServices(): ServiceTable {
  // Each entry holds a function, so no service is created while the table is being built.
  const services: ServiceTable = {
    aiActions: { factory: (name) => new AiActions(name) },
    buffer: { factory: (name) => new Buffer(name) },
    files: { factory: (name) => new Files(name) },
    oneNote: { factory: (name) => new OneNote(name) },
    reader: { factory: (name) => new SharedReader(name) },
  }
  // The presence of the parameter is enough: "?staff" and "?staff=0" have the same effect.
  if (!new URLSearchParams(location.search).has('staff')) return services
  // Reads `cloudBase` at this moment, so that has to be set before the table is listed. A later
  // change of it would not reach `aiStaffBase`.
  settings.aiStaffBase = `${settings.cloudBase}/v3`
  return {
    ...services,
    mltopicdatasets: { factory: (name) => new TopicDatasets(name) },
    preferences: { factory: (name) => new StaffPreferences(name) },
  }
}

/** A class can only implement a type that has a name. */
type WideService<Name extends keyof WideServices> = WideServices[Name]

/** When the phone app leaves a tab, the articles beside it are still open. */
class SharedReader extends Reader {
  /**
   * Sends the marks and does nothing else, so the entries that the reader holds stay available to
   * the articles beside the phone.
   */
  override askCompact() {
    return this.askSendMarks()
  }
}

class StaffPreferences extends Preferences {
  /**
   * The team is set before the inherited method runs, so that whatever this starts can already
   * read it. Without an enterprise, the id is an empty string.
   */
  override onUserIdentified(context: IdentityContext) {
    settings.aiStaffTeamId = corvane.getEnterpriseId() ?? ''
    return super.onUserIdentified(context)
  }

  /**
   * Adds one key to those of the user, and leaves the answer for the others to the inherited
   * method.
   */
  override hasCustomization(key: CustomizationKey) {
    return key === 'TOPIC_MODELER' || super.hasCustomization(key)
  }
}

class AiActions extends Observable implements WideService<'aiActions'> {
  async askTranslate(entryId: string) {
    const beginning = corvane.service('reader').lookupEntry(entryId)?.getContent({ showTranslation: true })
    return { content: `${beginning}<p>And here is the rest of it, translated as well.</p>` }
  }
}

class Buffer extends Observable implements WideService<'buffer'> {
  async askShareEntry() {
    corvane.service('toast').showMessage('Buffer has it')
  }
}

/** The article of the only uploaded file. Its changes last until the page is reloaded. */
const uploadedId = 'loose-ends/uploaded+1:0='

/**
 * Whatever file id is passed, renaming and deleting act on the one article with `uploadedId`.
 */
class Files extends Observable implements WideService<'files'> {
  async askFileUrl(fileId: string) {
    return `${settings.cloudBase}/media/files/${encodeURIComponent(fileId)}`
  }

  async askNameFile(_fileId: string, name: string) {
    const entry = corvane.service('reader').lookupEntry(uploadedId)
    if (!entry) return
    // The title is kept as HTML, so a name like "a<b" has to be escaped to "a&lt;b". The news
    // follows the change, so that listeners read the new title.
    entry.jsonInfo.title = escapeHtml(name)
    getEntryNews().tell(uploadedId)
  }

  askDeleteFile() {
    return corvane.service('reader').askBuryEntry(uploadedId)
  }
}

class OneNote extends Observable implements WideService<'oneNote'> {
  private sections = ['Quick notes', 'Trams'].map((name) => ({ id: name, name }))

  setUpSharing() {
    return true
  }

  async askSections() {
    return this.sections
  }

  async askSaveEntry(entryId: string, { sectionName }: OneNoteSection) {
    // A given name adds a section that `askSections` returns from then on. The array is replaced,
    // so a list that was handed out earlier doesn't change.
    if (sectionName) this.sections = [...this.sections, { id: sectionName, name: sectionName }]
    const service = ReadLaterIntegrations.oneNote
    // The decoration is set first, because `onDecorationChanged` tells others to look at it.
    corvane.service('reader').lookupEntry(entryId)?.setDecoration(service, 'https://notes.example/page')
    corvane.service('integrations').onDecorationChanged(entryId, service)
  }
}
