/*
 * Tells from the feed id whether an entry was found by a Google alert, a Google News search, a
 * Baidu news search or a video search, and derives its search term, link, title and source. The
 * first kind that matches decides, and its traits then pass through describeSearchService, which
 * fills gaps for techmeme.com links and picks prettyTerm. Most of this reads the entry, but for
 * Google News the summary in jsonInfo is replaced as well.
 */
import { YouTubeDataHost } from '../address/outside-services'
import { isOnSite, toWebAddress } from '../address/web-address'
import { getFirstHref } from '../content/article-images'
import {
  isGoogleAlertUrl,
  stripGoogleAlertTitlePrefix,
  unwrapGoogleAlertLink,
} from '../library/google-alerts'
import { getGoogleNewsKeyword, getGoogleNewsPublisher, isGoogleNewsUrl } from '../library/google-news'
import { getFirstLinkHtml } from '../text/first-link'
import { decodeHtmlEntities, htmlToText } from '../text/html-text'
import type { SourceTraits } from './entry-metadata'
import type { EntryTitles } from './entry-titles'

const videoSearch = `${YouTubeDataHost}/feeds/base/videos/-/`

/** Articles from a search service have its link, and their title and source are written in its own way. */
export function describeSearchService(entry: EntryTitles): SourceTraits {
  const traits = describeFinding(entry)
  // The finding's own traits win, since `??=` fills in what is missing or undefined.
  if (isOnSite(entry.getAlternateLink(), 'techmeme.com')) {
    traits.defaultNavigation ??= 'visit'
    traits.substitutedAlternateLink ??= toWebAddress(decodeHtmlEntities(getFirstHref(entry.getContent())))
  }
  const { sourceTitle } = entry.metadata
  const isNamedByUser = traits.googleNews && !sourceTitle?.includes('Google')
  return { ...traits, prettyTerm: isNamedByUser ? sourceTitle : traits.googleTerm }
}

function describeFinding(entry: EntryTitles): SourceTraits {
  const { feedId = '' } = entry
  if (isGoogleAlertUrl(feedId)) return { googleAlerts: true, ...describeGoogleAlert(entry) }
  if (isGoogleNewsUrl(feedId)) return { googleNews: true, ...describeGoogleNews(entry) }
  if (feedId.includes('news.baidu.com/ns')) return { baiduNews: true, googleTerm: getBaiduTerm(entry) }
  return feedId.includes(videoSearch) ? { substitutedSourceTitle: getVideoSearchTitle(entry) } : {}
}

function describeGoogleAlert(entry: EntryTitles): SourceTraits {
  const { cleaned, fullContent, origin } = entry.jsonInfo
  return {
    defaultNavigation: fullContent ? undefined : 'visit',
    googleTerm: stripGoogleAlertTitlePrefix(origin?.title),
    substitutedAlternateLink: cleaned
      ? undefined
      : toWebAddress(unwrapGoogleAlertLink(entry.getAlternateLink())),
  }
}

/** The title has the form "headline - publisher", and the summary contains little more than a link. */
function describeGoogleNews(entry: EntryTitles): SourceTraits {
  const { jsonInfo } = entry
  const { cleaned, fullContent, origin, summary } = jsonInfo
  const traits: SourceTraits = {
    defaultNavigation: fullContent ? undefined : 'visit',
    googleTerm: getGoogleNewsKeyword(entry.feedId),
  }
  // A cleaned entry keeps its title, link and summary, so nothing is split or unwrapped a second
  // time.
  if (cleaned) return { ...traits, substitutedSourceTitle: origin?.title }

  // The first group is greedy, so the last " - " divides: "Rates - up again - Daily" gives "Rates
  // - up again" and "Daily". Without a match both parts are undefined, and the publisher is looked
  // for in the summary.
  const [, headline, publisher] = /^(.*) - (.*)$/s.exec(entry.getTitleHtml()) ?? []
  const source = publisher ?? getGoogleNewsPublisher(summary?.content)
  // Changes the entry itself, so later readers of jsonInfo get the shortened content. The old
  // summary object stays as it was.
  if (summary?.direction === 'ltr') {
    jsonInfo.summary = { ...summary, content: getFirstLinkHtml(summary.content ?? '') }
  }
  return {
    ...traits,
    substitutedAlternateLink: toWebAddress(decodeAddressPart(entry.getAlternateLink().split('&url=')[1])),
    substitutedTitle: headline || undefined,
    substitutedSourceTitle: htmlToText(source).trim() || undefined,
  }
}

function getBaiduTerm({ jsonInfo }: EntryTitles): string | undefined {
  const pieces = jsonInfo.origin?.title?.split('_') ?? []
  // "news_solar" gives "solar". With any other number of pieces there is no telling which one is
  // the term.
  return pieces.length === 2 ? pieces[1] : undefined
}

function getVideoSearchTitle({ feedId = '', jsonInfo }: EntryTitles): string | undefined {
  if (jsonInfo.cleaned) return jsonInfo.origin?.title
  // From ".../-/solar%20power?v=2" this takes "solar%20power" and decodes it to "solar power".
  const term = decodeAddressPart(feedId.split('/').at(-1)?.split('?')[0])
  return term && `${term} on Youtube`
}

/** Returns nothing when a "%" is not followed by a valid code. */
function decodeAddressPart(text = ''): string | undefined {
  // decodeURIComponent throws on a malformed code such as "%zz", which would otherwise end the
  // description of the whole entry.
  try {
    return decodeURIComponent(text)
  } catch {
    return undefined
  }
}
