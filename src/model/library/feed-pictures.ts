/*
 * Decides which icon, visual, cover and favicon a source is shown with. The feed's own pictures
 * come first, the choice for its kind is laid over them, and the Google sign is laid over both.
 * The kinds are tested in a fixed order and the first match wins; a feed of no special kind gets a
 * favicon derived from its site. The helpers return only the fields that they want to replace.
 */
import { settings } from '../../core/base/settings'
import { GoogleDomain, TwitterDomain, TwitterOrigin } from '../address/outside-services'
import { buildQueryString } from '../address/query-string'
import { forceHttps } from '../address/secure-url'
import { getHostname } from '../address/url-parts'
import { isOnSite } from '../address/web-address'
import { ProductWebOrigin } from '../stream/stream-id'
import { builtInPictures } from './built-in-pictures'
import type { Feed, FeedJson } from './feed'
import { isAnnouncementFeed, isEmailFeed, isPublicBoardFeed, isWebAlertFeed } from './feed-kinds'
import { isGoogleAlertUrl } from './google-alerts'
import { isGoogleNewsUrl } from './google-news'
import { isRedditApiFeed } from './reddit'
import { isTwitterFeed } from './twitter'
import { isYouTubeFeed } from './youtube'

type Pictures = Pick<Feed, 'coverUrl' | 'fallbackIconUrl' | 'favicon' | 'iconUrl' | 'visualUrl'>
type BuiltInPicture = (typeof builtInPictures)[keyof typeof builtInPictures]

/** The pictures that a source is shown with: its own, or the app's for its kind. */
export function choosePictures(feed: FeedJson & Pictures & { id: string }): Pictures {
  const { coverUrl, fallbackIconUrl, favicon, iconUrl, visualUrl } = feed
  const isFromGoogle = isGoogleNewsUrl(feed.id) || isGoogleAlertUrl(feed.id)
  // Later spreads win, and a key that is present with the value undefined overwrites too: that is
  // how `favicon: undefined` removes a favicon that the feed brought along. A key that is left out
  // keeps the feed's value, and spreading `false` adds nothing.
  const pictures: Pictures = {
    ...{ coverUrl, fallbackIconUrl, favicon, iconUrl, visualUrl },
    ...choosePicturesByKind(feed),
    ...(isFromGoogle && show(builtInPictures.google)),
  }
  // Built-in `data:` pictures pass through here as well, so `forceHttps` has to leave them intact.
  // The favicon and the fallback icon are not converted.
  for (const name of ['coverUrl', 'iconUrl', 'visualUrl'] as const)
    if (pictures[name]) pictures[name] = forceHttps(pictures[name])
  return pictures
}

function choosePicturesByKind(feed: FeedJson & { id: string }): Pictures {
  const { id, ownerPicture } = feed
  const generic = builtInPictures.feed
  if (isPublicBoardFeed(feed)) {
    // The owner's picture may fail to load, so the generic icon stands by; without an owner's
    // picture the built-in ones are used directly.
    return ownerPicture
      ? { favicon: undefined, fallbackIconUrl: generic.icon, iconUrl: ownerPicture, visualUrl: ownerPicture }
      : { iconUrl: generic.icon, visualUrl: builtInPictures.board.visual }
  }
  if (isEmailFeed(feed)) return { favicon: undefined, ...show(builtInPictures.newsletter) }
  if (isWebAlertFeed(feed)) return { favicon: undefined, ...show(builtInPictures.webAlert) }
  if (isAnnouncementFeed(feed)) return show(builtInPictures.product)
  if (isYouTubeFeed(id)) return preferOwnPictures(feed, builtInPictures.youTube)
  if (isRedditApiFeed(id)) return show(builtInPictures.reddit)
  if (isTwitterFeed(id)) return preferOwnPictures(feed, builtInPictures.twitter)
  return {
    favicon: getFavicon(feed),
    fallbackIconUrl: generic.icon,
    visualUrl: feed.visualUrl || generic.visual,
  }
}

function show({ icon, visual }: BuiltInPicture): Pictures {
  return { iconUrl: icon, visualUrl: visual }
}

/** Channels and people have pictures; what our own servers send in their place says less than the service's sign. */
function preferOwnPictures({ iconUrl, visualUrl }: FeedJson, { icon, visual }: BuiltInPicture): Pictures {
  // An icon equal to the built-in sign is not the feed's own: a feed that has already been through
  // here may carry it.
  const isOwn = iconUrl && iconUrl !== icon && !isOnSite(iconUrl, getHostname(ProductWebOrigin) ?? '')
  // `iconUrl` is left out in the first case, so the feed's own icon survives the spread in
  // `choosePictures`.
  return isOwn ? { fallbackIconUrl: icon, visualUrl: visualUrl || visual } : show({ icon, visual })
}

/** The icon of the source's site; without a scheme its host isn't known. */
function getFavicon({ id, website }: FeedJson & { id: string }): string | undefined {
  const site = website || id.replace(/^feed\//, '')
  if (site.includes(TwitterDomain)) return `${TwitterOrigin}/favicon.ico`
  if (!settings.faviconService) return undefined
  // Split at its slashes, a full address gives the scheme, an empty part and then the host, which
  // is why index 2 is taken. Google's domain is used only when there is neither a website nor
  // anything after `feed/` in the id.
  const domain = site ? (site.split('/')[2] ?? '') : GoogleDomain
  return `${settings.faviconService}?${buildQueryString({ domain, alt: 'feed' })}`
}
