import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'

interface EvernoteEvents {
  onEvernoteAdded: [entryId: string]
}

/** One of the two is enough to save there; a name that doesn't exist yet makes a new one. */
export interface Notebook {
  guid?: string
  name?: string
  type?: 'personal' | 'business'
}

/** What to save in place of the whole article: a picture of it, or a passage, which may hold markup. */
export interface ClipOptions {
  imageURL?: string
  imageTitle?: string
  selection?: string
}

/** Articles saved to Evernote. */
export class Evernote extends Observable<EvernoteEvents> {
  /** Whether Evernote is connected. If not, starts connecting it. */
  setUpSharing(): boolean {
    return unbuilt()
  }

  /** By name; none while Evernote isn't connected. */
  async askListNotebooks(): Promise<Notebook[]> {
    return unbuilt()
  }

  /** Tells the user how it went, and fails when it did. */
  async askSaveEntry(entryId: string, notebook: Notebook, options: ClipOptions = {}): Promise<void> {
    unbuilt(entryId, notebook, options)
  }

  /** Into the app's own notebook. Never fails: the user is told. */
  async askClipEntry(entryId: string | undefined, options: ClipOptions = {}): Promise<void> {
    unbuilt(entryId, options)
  }

  /** Of the note that was made of the article. */
  async askEvernoteUrl(entryId: string): Promise<string | undefined> {
    return unbuilt(entryId)
  }
}
