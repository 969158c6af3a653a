/*
 * Changes the boards of the team and their followers, on top of the inherited reading. Changes go
 * through the shared answers under a key for the board, and observers are told only after the
 * request has succeeded. Most of them use changeTag or changeFollowers, which differ in when the
 * list of boards counts as changed. The service also listens to the reader and the preferences
 * between load and unload, and fetches the boards some time after sign-in or a refresh. Exports
 * for threat analysis only read, so they bypass the answers.
 */
import { hear } from '../../core/base/hear'
import { deleteIfThere, postForList, postForRecord } from '../../core/base/http'
import { buildQueryString } from '../../model/address/query-string'
import type { ExportFormat } from '../../model/ai/export-format'
import { readAnything, readRecordOf, readText } from '../../model/field-readers'
import { readTag } from '../../model/library/library-fields'
import type { TagDraft, TagJson } from '../../model/library/tag'
import {
  getDefaultBoardEmailSettings,
  getDefaultBufferSettings,
  getDefaultWebhookSettings,
} from '../../model/library/team-sharing'
import { downloadBlob } from '../../model/share/download-blob'
import { EnterpriseTagLists, FOLLOWED_TAGS, TEAM_TAGS, teamTagUrl } from './enterprise-tag-lists'

/** Some articles, or all articles of a stream. */
interface Selection {
  /**
   * If both are given, askIocs uses the stream, but askMitreNavigatorUrl uses the articles unless
   * their list is empty.
   */
  entryIds?: string[]
  streamId?: string
}

/**
 * In milliseconds, so five seconds.
 */
const WARM_UP_DELAY = 5000

export class EnterpriseTags extends EnterpriseTagLists {
  /** The settings for sending the articles of a board to other services, until somebody changes them. */
  readonly getDefaultBufferSettings = getDefaultBufferSettings
  readonly getDefaultWebhookSettings = getDefaultWebhookSettings
  private warmUpTimer?: ReturnType<typeof setTimeout>
  private stops: (() => void)[] = []

  load(): void {
    // Each hear returns the function that ends it; unload needs them all.
    this.stops = [
      hear('reader', { onEntriesTagged: this.onEntriesTagged }),
      hear('preferences', {
        onPreferenceChanged: (name) => {
          if (name === 'teamTagsOrderingId') this.fire('onBoardsOrderChanged')
        },
      }),
    ]
  }

  unload(): void {
    for (const stop of this.stops) stop()
    // A timer that is still waiting would otherwise load boards after the service has ended.
    clearTimeout(this.warmUpTimer)
  }

  onUserIdentified(): void {
    this.warmUp()
  }

  async askRefresh(): Promise<void> {
    // Only forgets the answers. The promise resolves before anything is loaded again: that happens
    // at the next question or when the warm-up timer ends.
    this.answers.clear()
    this.warmUp()
  }

  /** The user who creates a board also follows it. */
  async askSave(tag: TagDraft): Promise<TagJson> {
    if (!tag?.label) throw new Error('label is required')
    const { id, label } = tag
    // A new board has no id to wait for, so its order is empty; an existing one waits for earlier
    // changes of the same board.
    const [saved] = await this.answers.change(orderOf(id), () =>
      postForList(TEAM_TAGS, readTag, completeSettings(tag), { once: !id }),
    )
    if (!saved?.id) throw new Error('Failed to save the board')
    if (id) {
      // Not awaited, so the save doesn't wait for another look at the list. The method catches its
      // own errors, which keeps the promise from being rejected unhandled.
      void this.showNewLabel(id, label)
      this.fire('onTagChanged', id)
      this.fire('onTagsChanged')
    } else {
      // Fires both events itself, so this branch needs none of its own. They come when the user
      // already follows the board.
      await this.askSubscribeTag(saved.id)
    }
    corvane.service('preferences').setPreference('lastBoardPref', saved.id)
    // The label that was sent fills in if the answer has none; otherwise the one from the cloud
    // wins.
    return { label, ...saved }
  }

  async askSaveTags(tags: TagDraft[]): Promise<void> {
    // One new board among the drafts is enough to treat the whole request as a creation.
    const once = tags.some(({ id }) => !id)
    // Drafts without an id add no key: the ids a, none, b give board:a and board:b, and the
    // request waits for changes of both.
    const saved = await this.answers.change(
      tags.flatMap(({ id }) => orderOf(id)),
      () => postForList(`${TEAM_TAGS}/.mput`, readTag, tags, { once }),
    )
    // Follows existing boards among the drafts too, not just new ones. It also tells the
    // observers, so nothing is fired here.
    await this.askSubscribeTags(saved)
  }

  async askSubscribeTag(tagId: string): Promise<void> {
    await this.changeTag(tagId, () => corvane.service('net').POST(FOLLOWED_TAGS, { id: tagId }))
  }

  async askSubscribeTags(tags: TagJson[]): Promise<void> {
    await this.answers.change(
      tags.flatMap(({ id }) => orderOf(id)),
      () => corvane.service('net').POST(`${FOLLOWED_TAGS}/.mput`, tags),
    )
    this.fire('onTagsChanged')
  }

  async askUnsubscribeTag(tagId: string): Promise<void> {
    await this.changeTag(tagId, () =>
      corvane.service('net').DEL(`${FOLLOWED_TAGS}/${encodeURIComponent(tagId)}`),
    )
  }

  async askSubscribeUser(tagId: string, userId: string): Promise<void> {
    if (!tagId || !userId) throw new Error('tagId and userId are required')
    await this.askSubscribeUsers(tagId, [userId])
  }

  async askSubscribeUsers(tagId: string, userIds: string[]): Promise<void> {
    // An empty list of users passes this check, because only a missing one is falsy.
    if (!tagId || !userIds) throw new Error('tagId and userId list are required')
    await this.changeFollowers(tagId, userIds, () =>
      corvane.service('net').PUT(`${teamTagUrl(tagId)}/users/.mput`, userIds),
    )
  }

  async askUnsubscribeUser(tagId: string, userId: string): Promise<void> {
    if (!tagId || !userId) throw new Error('tagId and userId are required')
    await this.changeFollowers(tagId, [userId], () =>
      corvane.service('net').DEL(`${teamTagUrl(tagId)}/users/${encodeURIComponent(userId)}`),
    )
  }

  async askArchiveTag(tagId: string): Promise<void> {
    // Without deleteContent, this request archives the board; askDeleteTag adds that parameter to
    // the same address to remove it for good.
    await this.changeTag(tagId, () => corvane.service('net').DEL(teamTagUrl(tagId)))
  }

  async askUnarchiveTag(tag: TagJson): Promise<void> {
    if (!tag.label || !tag.id) throw new Error('Label and ID are required')
    // Sent to the address for creating boards, but with the id, which makes it bring back the
    // archived board.
    await this.changeTag(tag.id, () => corvane.service('net').POST(TEAM_TAGS, tag))
  }

  /** Deletes the board for ever, with the articles on it. */
  async askDeleteTag(tagId: string): Promise<void> {
    await this.changeTag(tagId, () => deleteIfThere(`${teamTagUrl(tagId)}?deleteContent=true`))
  }

  async askSaveCoverImage(tagId: string, image: File): Promise<void> {
    const form = new FormData()
    form.set('cover', image)
    // The form is posted to the board's own address and queued with its other changes, so it can't
    // overtake a rename.
    await this.answers.change(orderOf(tagId), () => corvane.service('net').POST(teamTagUrl(tagId), form))
    this.fire('onTagChanged', tagId)
    this.fire('onTagsChanged')
  }

  async askSendNewsletter(tagId: string): Promise<unknown> {
    if (!tagId) throw new Error('tagId are required')
    const answer = await this.answers.change(orderOf(tagId), () =>
      postForRecord(`${teamTagUrl(tagId)}/newsletter`, readAnything, {}, { once: true }),
    )
    this.fire('onTagsChanged')
    return answer
  }

  /** Saves the threat indicators of articles as a file. */
  async askDownloadIocs(selection: Selection, format: ExportFormat, boardLabel: string): Promise<void> {
    if (!selection || !format || !boardLabel) {
      throw new Error('Payload, format, and boardLabel are required')
    }
    const text = await askIocs(selection, format)
    if (format === 'csv') {
      // The text is saved as it arrived; only the other formats are parsed.
      downloadBlob({ blob: new Blob([text], { type: 'text/csv' }), fileName: `${boardLabel}.csv` })
      return
    }
    // Parsing and writing again indents the file by two spaces. Text that isn't valid JSON throws
    // here, before a download starts.
    const json = JSON.stringify(JSON.parse(text), null, 2)
    downloadBlob({
      blob: new Blob([json], { type: 'application/json' }),
      fileName: `${format}-${boardLabel}.json`,
    })
  }

  /** The address of a map of the attacks that the articles describe. */
  async askMitreNavigatorUrl(
    name: string,
    { entryIds = [], streamId }: Selection,
  ): Promise<string | undefined> {
    // The name travels in the query, and the body holds either articles or a stream. An empty list
    // of articles counts as none, so the stream is sent.
    const answer = await postForRecord(
      `!{cloud}/v3/ml/relationships/mitre-navigator/aggregate?${buildQueryString({ name })}`,
      readRecordOf({ url: readText }),
      entryIds.length > 0 ? { entryIds } : { streamId },
    )
    return answer?.url
  }

  /** Updates the time at which the board was last used. */
  private readonly onEntriesTagged = async (_entryIds: string[], tagId: string) => {
    // If the list was never loaded, there is no time to correct, and saving an article shouldn't
    // cause a request for it.
    if (!tagId.startsWith('enterprise/') || !this.answers.has('tags')) return
    // If the list can't be loaded, the view that shows it reports the error.
    const tags = await this.askListTags().catch(() => [])
    const tag = tags.find(({ id }) => id === tagId)
    if (!tag) return
    // Set on the board in the app without a request. Lists are sorted anew at each question, so
    // the new time can affect their order.
    tag.lastEntryAdded = Date.now()
    this.fire('onTagChanged', tagId)
  }

  /** Loads the boards before somebody saves an article, but after the start of the app. */
  private warmUp() {
    // Starting over means that a refresh within five seconds of sign-in leads to one load, not
    // two.
    clearTimeout(this.warmUpTimer)
    if (!corvane.hasBusinessAccess()) return
    this.warmUpTimer = setTimeout(() => {
      // The next view that needs the boards asks again.
      this.askListSubscribedTags().catch(() => {})
    }, WARM_UP_DELAY)
  }

  /**
   * If the request fails, the error goes to the caller and neither event is fired, so views keep
   * showing the state before the change.
   */
  private async changeTag(tagId: string, request: () => Promise<unknown>): Promise<void> {
    if (!tagId) throw new Error('tagId is required')
    await this.answers.change(orderOf(tagId), request)
    this.fire('onTagsChanged')
    this.fire('onTagChanged', tagId)
  }

  private async changeFollowers(tagId: string, userIds: string[], request: () => Promise<unknown>) {
    await this.answers.change(orderOf(tagId), request)
    this.fire('onTagChanged', tagId)
    // Which boards the user follows changes only if the user is among these people. For others,
    // onTagChanged is enough, and views of the list needn't be redrawn.
    if (userIds.includes(corvane.getUserId() ?? '')) this.fire('onTagsChanged')
  }

  /** The cloud may still return the old label for a moment. */
  private async showNewLabel(tagId: string, label: string) {
    try {
      const tag = await this.askLookupTag(tagId)
      // Nothing to correct if the board is gone or already has the new name, which also saves a
      // second event.
      if (!tag || tag.label === label) return
      tag.label = label
      this.fire('onTagsChanged')
    } catch (error) {
      // The rename itself has succeeded by now, so a failed lookup is only logged.
      console.warn('failed to look up the renamed board', error)
    }
  }
}

/**
 * Fills in missing settings and keeps those given, even if they are only partly set. The caller's
 * draft isn't modified. It runs for updates as well as for new boards, so an update without
 * settings sends the defaults.
 */
function completeSettings(tag: TagDraft): TagDraft {
  return {
    ...tag,
    emailSettings: tag.emailSettings ?? getDefaultBoardEmailSettings(),
    bufferSettings: tag.bufferSettings ?? getDefaultBufferSettings(),
    microsoftTeamsSettings: tag.microsoftTeamsSettings ?? getDefaultWebhookSettings(),
  }
}

/** Changes of the same board wait for each other. */
function orderOf(tagId: string | undefined) {
  // An empty list means no key to wait for, and flatMap drops it when several boards are combined.
  return tagId ? `board:${tagId}` : []
}

function askIocs({ entryIds, streamId }: Selection, format: ExportFormat): Promise<string> {
  const iocs = '!{cloud}/v3/enterprise/ioc'
  const net = corvane.service('net')
  // A stream fits into the address, with a count of 100; a list of articles goes into the body,
  // with a count of 25.
  return streamId
    ? net.GET(`${iocs}?${buildQueryString({ count: 100, streamId, format })}`)
    : net.POST(`${iocs}?${buildQueryString({ count: 25, format })}`, { entryIds })
}
