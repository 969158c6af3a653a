import { Observable } from '../../core/base/observable'

interface EvernoteEvents {
  onEvernoteAdded: [entryId: string]
}

/** Articles saved to Evernote. */
export class Evernote extends Observable<EvernoteEvents> {}
