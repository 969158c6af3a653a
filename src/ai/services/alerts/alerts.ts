import { deleteIfThere, getRecord, isRefusal, postForRecord } from '../../../core/base/http'
import { holdAccount, inOrder } from '../../../core/base/in-order'
import { KeptAnswers } from '../../../core/base/kept-answers'
import { buildQueryString } from '../../../model/address/query-string'
import { getAiFeedAlertId, getAiFeedId, readWebAlert, type WebAlert } from '../../../model/ai/web-alert'
import { needed, readAnything, readKey, readRecordOf, readText } from '../../../model/field-readers'
import { getBrowserLanguage } from '../../../model/language/ui-languages'
import type { Feed } from '../../../model/library/feed'
import { isWebAlertFeed } from '../../../model/library/feed-kinds'
import { getAllCategoryId, getEnterpriseAllCategoryId, getFeedPageUri } from '../../../model/stream/stream-id'
import { safeParseJson } from '../../../model/text/parse-json'
import { readStreamContents, type StreamContents } from '../../../services/reader/stream-page'
import { staffUrl } from '../staff-tools'
import { resolveLayerParts, resolveSourceItems } from './resolve-query'
import { isSame, isSameRule } from './same-query'
import { SearchSources } from './search-sources'

/** A new AI feed, and the folder that it comes into. */
export type NewWebAlert = Pick<WebAlert, 'title' | 'layers' | 'source'> & {
  categoryId: string
  /** The AI feed that it replaces. */
  sourceAlertId?: string
}

type Change = Partial<Pick<WebAlert, 'layers' | 'source'>>

interface SavedAlert {
  webAlert: WebAlert
  isRecreated: boolean
}

interface ArticleFlags {
  showMuted: boolean
  unreadOnly: boolean
}

const ALERTS = '!{cloud}/v3/alerts'
const readNewAlert = readRecordOf({ id: needed(readKey), feedId: readText })

/** AI feeds: sources that the assistant gathers by rules. */
export class Alerts extends SearchSources {
  /** By id: as the cloud has them, but with labels, and those whose parts are complete too. */
  private readonly infos = new KeptAnswers<Record<string, WebAlert>>()
  private readonly enriched = new KeptAnswers<Record<string, WebAlert>>()
  /** What has taken the place of an AI feed, by its id. */
  private successors = new Map<string, string>()

  unload(): void {
    this.successors = new Map()
  }

  /** Its sources have labels; with `enrich` its parts are complete too. */
  async askInfo(alertId: string | undefined, enrich = false): Promise<WebAlert | undefined> {
    if (!alertId) return undefined
    const successor = this.successors.get(alertId)
    if (successor) return this.askInfo(successor, enrich)
    const info = this.infos.ask(alertId, () => fetchAlert(alertId))
    if (!enrich) return info
    return this.enriched.ask(alertId, async () => {
      const webAlert = await info
      return { ...webAlert, layers: await resolveLayerParts(webAlert.layers) }
    })
  }

  /** Nothing for a stream of another kind. */
  askStreamAiFeed(streamId: string, enrich = false): Promise<WebAlert | undefined> {
    return this.askInfo(getAiFeedAlertId(streamId), enrich)
  }

  /** Those in a folder. */
  async askListCollectionAlertSources(collectionId: string): Promise<Feed[]> {
    if (collectionId === getEnterpriseAllCategoryId()) return []
    const feeds = await corvane.service('collections').askListCollectionFeeds(collectionId)
    return feeds.filter(isWebAlertFeed)
  }

  async askCreateAlert(info: NewWebAlert): Promise<WebAlert> {
    const created = await postForRecord(ALERTS, readNewAlert, info, { once: true })
    if (!created?.id) throw new Error('The AI Feed could not be created')
    const { id, feedId = getAiFeedId(id) } = created
    const { title, layers, source, categoryId } = info
    this.fire('onSourceCreated', feedId, categoryId)
    return { id, feedId, title, layers, source }
  }

  /** An AI feed that looks for something else is another one: it takes the place of the old one. */
  askSaveAlert(alertId: string, title: string, change: Change): Promise<SavedAlert> {
    return inOrder(`alert:${alertId}`, async () => {
      const current = await this.askExisting(alertId)
      const { layers = current.layers, source = current.source } = change
      if (isSameRule(current.layers, layers) && isSame(current.source, source)) {
        await corvane.service('feeds').askRenameFeed(current.feedId, title)
        return { webAlert: current, isRecreated: false }
      }
      return { webAlert: await this.recreate(current, { title, layers, source }), isRecreated: true }
    })
  }

  askUpdateWebAlert(alertId: string, webAlert: WebAlert): Promise<WebAlert> {
    return inOrder(`alert:${alertId}`, () => this.put(alertId, webAlert))
  }

  /**
   * For an AI feed that moves into the team: looks at all team feeds in place of all personal ones. Nothing for one
   * that doesn't look at those, nor for one that is gone or that the cloud keeps from the user.
   */
  async askUpdateAllPersonalSource(alertId: string | undefined): Promise<WebAlert | undefined> {
    if (!alertId) return undefined
    return inOrder(`alert:${alertId}`, async () => {
      const webAlert = await this.askExisting(alertId).catch((error) => {
        if (!isRefusal(error)) throw error
      })
      if (!webAlert) return undefined
      const { items } = webAlert.source
      const teamFeeds = getEnterpriseAllCategoryId()
      if (!teamFeeds || !items.some(({ id }) => id === getAllCategoryId())) return undefined
      const moved = items.map((item) =>
        item.id === getAllCategoryId() ? { id: teamFeeds, type: 'stream' as const } : item,
      )
      return this.put(webAlert.id, { ...webAlert, source: { items: moved } })
    })
  }

  /** Also asked for by the folders, while one AI feed takes the place of another. */
  async askDelete(alertId: string): Promise<void> {
    await deleteIfThere(alertUrl(alertId))
    this.forget(alertId)
    this.fire('onAlertDeleted', alertId)
  }

  /** The cloud's answer as it comes. */
  askAlertAutocorrect(info: Pick<WebAlert, 'layers' | 'source'>): Promise<unknown> {
    const query = buildQueryString({ locale: getBrowserLanguage() })
    return postForRecord(`${ALERTS}/autocorrect?${query}`, readAnything, info)
  }

  async askWebAlertTopStories(alertId: string, flags: ArticleFlags): Promise<StreamContents | undefined> {
    const { layers, source } = await this.askExisting(alertId)
    const body = { layers: [...layers, { type: 'topStories' }], source }
    return postForRecord(`${ALERTS}/preview?${buildQueryString({ ...flags })}`, readStreamContents, body)
  }

  askStreamTopStories(streamId: string, flags: ArticleFlags): Promise<StreamContents | undefined> {
    const body = { layers: [{ type: 'topStories' }], source: { items: [{ id: streamId, type: 'stream' }] } }
    return postForRecord(
      `!{cloud}/v3/search/contents?${buildQueryString({ ...flags })}`,
      readStreamContents,
      body,
    )
  }

  async askSaveUseCaseResult(result: { id: string; entityId: string; raw: unknown }): Promise<void> {
    const { id, entityId, raw } = result
    await corvane.service('net').PUT(`${alertUrl(id)}/use-cases`, { entityId, raw: JSON.stringify(raw) })
  }

  async askUseCaseResult({ id }: { id: string }): Promise<{ raw: unknown } | undefined> {
    const result = await getRecord(`${alertUrl(id)}/use-cases`, readRecordOf({ raw: readText }))
    return result && { ...result, raw: safeParseJson(result.raw) }
  }

  /** For the team that teaches the AI. */
  async askDebugClusters(encodedWebAlert: string): Promise<void> {
    await openStaffPage(`/memes/web-alerts/?encodedWebAlert=${encodedWebAlert}`)
  }

  async askDebugTopic(encodedWebAlert: string, resourceId: string): Promise<void> {
    const query = `encodedWebAlert=${encodedWebAlert}&${buildQueryString({ resourceId })}`
    await openStaffPage(`/ml-topics-datasets/datasets/web-alerts/?${query}`)
  }

  private async askExisting(alertId: string): Promise<WebAlert> {
    const checkAccount = holdAccount()
    const webAlert = await this.askInfo(alertId)
    if (!webAlert) throw new Error('missing arguments')
    checkAccount()
    return webAlert
  }

  private async put(alertId: string, webAlert: WebAlert): Promise<WebAlert> {
    try {
      const answer = safeParseJson(await corvane.service('net').PUT(alertUrl(alertId), webAlert))
      return { ...webAlert, ...readWebAlert(answer) }
    } finally {
      // Also when the answer was lost: the cloud may have done it all the same.
      this.forget(alertId)
    }
  }

  private forget(alertId: string) {
    this.infos.forget(alertId)
    this.enriched.forget(alertId)
  }

  /** The new one comes into every folder of the old one before that one goes, so that none is left without. */
  private async recreate(old: WebAlert, query: Pick<WebAlert, 'title' | 'layers' | 'source'>) {
    const [collections, preferences] = [corvane.service('collections'), corvane.service('preferences')]
    const checkAccount = holdAccount()
    const folders = await corvane.service('feeds').askListAllCollectionsForFeed(old.feedId)
    const [first, ...others] = folders
    if (!first) throw new Error(`Failed to recreate AI Feed '${old.id}', which isn't in any Folder`)

    checkAccount()
    const created = await this.askCreateAlert({
      ...old,
      ...query,
      categoryId: first.id,
      sourceAlertId: old.id,
    })
    checkAccount()
    this.successors.set(old.id, created.id)
    await Promise.all(others.map(({ id }) => collections.askAddFeed(id, { id: created.feedId })))
    await collections.askRemoveFeedFromAll(old.feedId)

    if (preferences.isFavorite(old.feedId)) preferences.toggleFavorite(created.feedId)
    const overview = preferences.getPagePreference('entryOverviewSize.desktop', {
      contextId: getFeedPageUri(old.feedId),
    })
    if (overview) {
      preferences.setPagePreference('entryOverviewSize.desktop', overview, getFeedPageUri(created.feedId))
    }
    for (const { id } of folders) this.fire('onSourceCreated', created.feedId, id)
    return created
  }
}

async function fetchAlert(alertId: string): Promise<WebAlert> {
  const webAlert = await getRecord(alertUrl(alertId), readWebAlert)
  if (!webAlert) throw new Error('The AI Feed is gone')
  const source = { items: await resolveSourceItems(webAlert.source.items) }
  return { id: alertId, feedId: getAiFeedId(alertId), ...webAlert, source }
}

function alertUrl(alertId: string) {
  return `${ALERTS}/${encodeURIComponent(alertId)}`
}

function openStaffPage(path: string): Promise<void> {
  return corvane.service('tabsManager').askOpenExternalUrl(staffUrl(path))
}
