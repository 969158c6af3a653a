import { parseQueryParams } from '../model/address/query-string'
import { PageTabs } from '../model/stream/page-tab'
import {
  classifyStreamId,
  getFeedPageUri,
  getStreamPageUri,
  ProductWebOrigin,
} from '../model/stream/stream-id'

/** What a route says: which page, and about what. */
export interface PageInfo {
  /** The page's name without its ending, as "entry" for `EntryPage`. */
  type: string
  key?: string
  language?: string
  parameters: Record<string, string>
  /** Where the page keeps its own preferences. */
  prefContext?: string
  streamId?: string
  uri: string
}

/** Reads `<page>/<key>?<query>`, a link of the website, or a `tandro://` link. */
export function parseRoute(route: string | undefined): PageInfo {
  if (!route) throw new Error(`Invalid Tandro URL:${route}`)

  const uri = resolveRoute(route)
  const [path = ''] = uri.split('?', 1)
  const slash = path.indexOf('/')
  const name = slash < 0 ? path : path.slice(0, slash)
  const key = slash < 0 ? undefined : withoutTab(decodeURIComponent(path.slice(slash + 1)))
  const page = describePage(decodeURIComponent(name), key)
  return {
    ...page,
    key,
    parameters: parseQueryParams(`${ProductWebOrigin}/${uri}`),
    uri: uri || page.type,
  }
}

/** The web link of a stream's page. */
export function streamPageUrl(streamId: string): string {
  const { isCategory, isPriority, isTag } = classifyStreamId(streamId)
  const page = isCategory
    ? 'collection/content'
    : isTag
      ? 'board/content'
      : isPriority
        ? 'priority/content'
        : 'subscription'
  return `${ProductWebOrigin}/i/${page}/${encodeURIComponent(streamId)}`
}

function resolveRoute(route: string): string {
  const path = route.startsWith(`${ProductWebOrigin}/`) ? readWebLink(route) : route
  const uri = isUnsafe(path) ? 'welcome' : path.replace(/^tandro:\/\//, '')
  const isWelcome = uri === 'welcome' || uri === 'entry/none'
  if (!isWelcome) return uri
  return corvane.getUserId() ? 'today' : 'welcome'
}

/** The website's older versions live on under their own first segments. */
function readWebLink(link: string): string {
  const path = link.slice(ProductWebOrigin.length + 1)
  return path.replace(/^(a|b|beta|d|d\.[^/]*|i)(\/|$)/, '') || 'welcome'
}

/** Markup in a link can only be an attempt to bring it into a page. */
function isUnsafe(path: string): boolean {
  try {
    const text = decodeURIComponent(path)
    // Wikis have addresses like "Metadata:Start".
    return /\bdata:/.test(text) || (text.includes('<') && text.includes('>'))
  } catch {
    return false
  }
}

function withoutTab(key: string): string {
  const tab = PageTabs.find((tab) => key.startsWith(`${tab}/`))
  return tab ? key.slice(tab.length + 1) : key
}

function describePage(name: string, key?: string): Omit<PageInfo, 'key' | 'parameters' | 'uri'> {
  if (name === 'subscription') {
    return { type: 'feed', streamId: key, prefContext: key && getFeedPageUri(key) }
  }

  const [type = '', ...language] = name.split('-')
  const page = { type, language: language.join('-') || undefined }
  const stream = { ...page, streamId: key, prefContext: key && getStreamPageUri(key) }
  const { isEnterprise } = classifyStreamId(key)
  switch (type) {
    case '':
    case 'my':
    case 'today':
      return { ...page, type: 'today', prefContext: 'my' }
    case 'tandro:':
      return { ...page, type: 'entry' }
    case 'collection':
      return { ...stream, type: isEnterprise ? 'teamCollection' : 'personalCollection' }
    case 'board':
      return { ...stream, type: isEnterprise ? 'teamTag' : 'personalTag' }
    case 'priority':
      return stream
    default:
      return page
  }
}
