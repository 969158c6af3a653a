/*
 * Carries out what is done to an article from a row, a drawer or the article itself, by way of the
 * app's services. Most actions run inside `act`, which turns an error into a toast, or
 * `actSignedIn`, which first sends guests to sign up. What the user saw, such as the state of the
 * row or the ids above it, is read before anything is awaited. Articles are then brought back into
 * the reader service's cache where needed, because the service is given ids.
 */
import pluralize from 'pluralize'
import { askSignup } from '../../auth/ask-signup'
import { tellWhenSlow } from '../../core/base/tell-when-slow'
import { openUrl, shareUrl } from '../../core/shell/shell'
import { ReadLaterIntegrations } from '../../model/account/integrations'
import { pageRoute } from '../../model/address/page-route'
import type { JSONEntry } from '../../model/entry/entry'
import { getListedDate } from '../../model/entry/entry-labels'
import { classifyStreamId } from '../../model/stream/stream-id'
import type { StreamInfo } from '../../navigation/navigo'
import type { PageManager } from '../../navigation/page-manager'
import { getEntryNews } from './entry-news'

/** An article as its row shows it. */
export interface ListedEntry {
  /**
   * After a refresh this can be an object that the reader service no longer holds, so the actions
   * fetch the known one by id.
   */
  entry: JSONEntry
  /** The stream that somebody reads here. */
  contextStream?: string
}

// What rows and their drawers do with an article. The user is told what went wrong.

export async function openEntry({ entry, contextStream }: ListedEntry): Promise<void> {
  const isWebsiteWanted = corvane.service('preferences').getPreference('tandro_openWebsiteDirectly') === 'yes'
  const { isNewsletter } = entry.metadata
  const page = entry.getBestLink()
  // The web page opens if the preference or the entry's own navigation asks for it, provided there
  // is a link. Newsletters stay in the app in either case.
  if ((isWebsiteWanted || entry.getNavigation() === 'visit') && page && !isNewsletter) {
    // Not awaited, so that the page opens without waiting for the mark. `act` catches a failure,
    // which would otherwise be an unhandled rejection.
    void act(() => corvane.service('reader').askMarkEntryAsRead(entry.id, { contextStream, entry }))
    return corvane.service('tabsManager').askOpenExternalUrl(page)
  }
  if (isWebsiteWanted && isNewsletter) {
    corvane.service('toast').showMessage('Newsletter articles do not have a web page')
  }
  const options = { props: { contextStream } }
  await corvane.service('tabsManager').askOpenNewPage(pageRoute('entry', entry.id), options)
}

export function toggleRead({ entry, contextStream }: ListedEntry): Promise<void> {
  const wasRead = entry.isRead()
  return actSignedIn(async () => {
    const known = await askRemember(entry)
    // If the article is already in the other state, the user's wish is fulfilled: a row shows
    // unread, another device has marked it as read, and toggling now would undo that.
    if (known.isRead() !== wasRead) return
    await tellWhenSlow(corvane.service('reader').askToggleEntryRead(entry.id, { contextStream }))
  })
}

export function toggleReadLater(entry: JSONEntry): Promise<void> {
  // Taken from the row at once, for the same comparison as in `toggleRead`: an article saved
  // elsewhere in the meantime stays saved.
  const wasSaved = entry.isQuicklisted()
  return actSignedIn(async () => {
    const known = await askRemember(entry)
    if (known.isQuicklisted() === wasSaved)
      await tellWhenSlow(corvane.service('reader').askToggleEntryQuicklisted(entry.id))
  })
}

export function openSavePage(listed: ListedEntry): Promise<void> {
  return actSignedIn(() => askOpenSavePage(listed))
}

/**
 * Unlike `openSavePage`, this neither checks for an account nor catches errors; both are left to
 * the caller.
 */
export function askOpenSavePage(
  { entry, contextStream }: ListedEntry,
  options: { onClose?: () => void } = {},
): Promise<void> {
  return corvane.service('tabsManager').askOpenNewPage(pageRoute('saveEntry', entry.id), {
    ...options,
    helperPage: true,
    props: { contextStream },
  })
}

export function saveToInstapaper(entry: JSONEntry): Promise<void> {
  return act(async () => {
    if (entry.getDecoration(ReadLaterIntegrations.instapaper))
      corvane.service('toast').showMessage('Already saved to Instapaper')
    else await tellWhenSlow(corvane.service('instapaper').askAdd(entry.id))
  })
}

export function saveToEvernote(entry: JSONEntry): Promise<void> {
  // The decoration is the address of the note made earlier. With one, the note opens; without one,
  // the page for making it does.
  const note = entry.getDecoration(ReadLaterIntegrations.evernote)
  return act(async () => {
    if (note) await openUrl(note)
    else {
      await corvane
        .service('tabsManager')
        .askOpenNewPage(pageRoute('evernote', entry.id), { helperPage: true })
    }
  })
}

export function share(entry: JSONEntry): Promise<void> {
  return act(() => shareUrl(entry.getTitle(), entry.getBestLink({ fallback: true })))
}

export function markAboveAsRead(
  { entry, contextStream }: ListedEntry,
  pageManager?: PageManager,
): Promise<void> {
  // Collected at the tap, so a list that changes during the requests doesn't change what is
  // marked. Without a page manager it is empty and ends in the error message.
  const entryIds = pageManager?.getNavigo().listEntryIdsBefore(entry.id) ?? []
  return actSignedIn(async () => {
    if (entryIds.length === 0) return corvane.service('toast').showError('No articles to mark as read')
    await askMarkAsRead(entryIds, contextStream)
    // The last argument puts the number in front: 2 gives "2 articles", 1 gives "1 article".
    const count = pluralize('article', entryIds.length, true)
    corvane.service('toast').showMessage(`${count} marked as read`)
  })
}

export function markBelowAsRead(
  { entry, contextStream }: ListedEntry,
  pageManager?: PageManager,
): Promise<void> {
  const navigo = pageManager?.getNavigo()
  // The row's own article is among these ids, so it is marked as well.
  const entryIds = navigo?.listEntryIdsAfter(entry.id) ?? []
  const olderStreamId = findStreamOfOlder(navigo?.getStreamInfo())
  // The cache comes first, then the page's own list, which still has the articles after a refresh.
  // The empty array lets `flatMap` drop an id that neither knows.
  const find = (id: string) => corvane.service('reader').lookupEntry(id) ?? navigo?.lookupEntry(id) ?? []
  // The most popular articles come first, whatever their age: there may be older ones above, and newer ones below.
  const spared = (navigo?.listEntryIdsBefore(entry.id) ?? []).flatMap(find)
  // Starting from the row's article gives a result even if none of the ids is found.
  const newest = entryIds
    .flatMap(find)
    .reduce((one, other) => (getListedDate(other) > getListedDate(one) ? other : one), entry)
  return actSignedIn(async () => {
    // Lists of examples are not known to the page's `Navigo`.
    if (entryIds.length === 0) return corvane.service('toast').showError('No articles to mark as read')
    // The loaded articles are marked by id first. For a stream listed from newest to oldest a
    // second request follows for the rest, bounded by the newest article below and told which ones
    // above to spare.
    await askMarkAsRead(entryIds, contextStream)
    if (!olderStreamId) return corvane.service('toast').showMessage('Articles marked as read')
    const options = { lastReadEntryId: newest.id, spared, partial: true, silently: true }
    await corvane.service('reader').askMarkStreamAsRead(olderStreamId, options)
  })
}

/** Of a list from newest to oldest, what is not loaded yet stands below as well. */
function findStreamOfOlder({ importantOnly, sort, streamId }: Partial<StreamInfo> = {}): string | undefined {
  // Without a page the three values are undefined; `isWhole` is then false, and no stream is
  // marked.
  const { isCategory, isFeed, isPriority, isTag } = classifyStreamId(streamId)
  // With `importantOnly` the stream also holds articles that the list leaves out, and marking it
  // would reach those too.
  const isWhole = sort === 'newest' && !importantOnly
  // Other lists, such as `today/me`, give undefined, and only what is loaded gets marked.
  return isWhole && (isCategory || isFeed || isPriority || isTag) ? streamId : undefined
}

async function askMarkAsRead(entryIds: string[], contextStream?: string) {
  const reader = corvane.service('reader')
  // Just the articles missing from the cache are fetched, together in one call, before any is
  // marked.
  const forgotten = entryIds.filter((id) => !reader.lookupEntry(id))
  if (forgotten.length > 0) await reader.askLookupEntries(forgotten)
  await reader.askMarkEntriesAsRead(entryIds, { contextStream, forceFlush: false })
}

/** A refresh empties the reader service's cache, while its articles are still on the screen. */
async function askRemember(entry: JSONEntry): Promise<JSONEntry> {
  const known = await corvane.service('reader').askLookupEntry(entry.id)
  // A different object means that the row still holds the old one. Telling the news raises the
  // article's change count and calls its listeners, so that its rows can draw again.
  if (known !== entry) getEntryNews().tell(entry.id)
  return known
}

/**
 * For a guest the work is dropped, not kept for after the sign-up.
 */
async function actSignedIn(work: () => Promise<unknown>): Promise<void> {
  if (corvane.getUserId()) await act(work)
  else askSignup()
}

async function act(work: () => Promise<unknown>): Promise<void> {
  try {
    // The `await` is needed: a promise merely returned from here would reject outside the `try`.
    // After a failure `act` still resolves, so callers can't tell it from success.
    await work()
  } catch (error) {
    corvane.service('toast').showError(error)
  }
}
