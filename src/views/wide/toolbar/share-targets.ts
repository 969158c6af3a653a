/*
 * Describes the services an article can be sent to, and sends it there. A caller picks a target by
 * its id, shows its texts and calls `share`, which reads the preferences at that moment, takes
 * title and address from `describe` and passes them to the function for that service's page. When
 * a setting is missing, custom sharing and Mastodon turn to the caller through `Requests`, while
 * WordPress shows a message. Addresses typed by the user have to pass `isWebAddress` before they
 * are used.
 */
import type { LucideIcon } from 'lucide-react'
import type { JSONEntry } from '../../../model/entry/entry'
import {
  shareByEmail,
  shareByTemplate,
  shareOnBluesky,
  shareOnFacebook,
  shareOnInstapaper,
  shareOnLinkedIn,
  shareOnMastodon,
  shareOnThreads,
  shareOnTwitter,
  shareOnWordPress,
} from '../../../model/share/share-pages'
import { shareToRedef } from '../../../model/share/share-to-redef'
import {
  BlueskySign,
  BufferSign,
  Email,
  FacebookSign,
  InstapaperSign,
  LinkedInSign,
  MastodonSign,
  RedefSign,
  Send,
  ThreadsSign,
  TwitterSign,
  WordPressSign,
} from '../../../ui/icons'
import { findWideService } from '../services'

/** Asks the user for details without which a service can't be used. */
interface Requests {
  askMastodonServer: () => void
  openSettings: () => void
}

export interface ShareTarget {
  glyph: LucideIcon
  /** The text of the menu item. */
  label: string
  /** The tooltip of the button. */
  tooltip: string
  /** False when the user needs an account. */
  isForEverybody?: boolean
  /** Whether this user is offered the service. Missing when everybody is. */
  isOffered?: () => boolean
  /**
   * Returns nothing, so a caller can't tell whether the article was shared. Problems are shown as
   * toasts or passed on through `requests`.
   */
  share: (entry: JSONEntry, requests: Requests) => void
}

/** The services to which an article can be sent with one click. */
export const shareTargets = {
  bluesky: {
    glyph: BlueskySign,
    label: 'Bluesky',
    tooltip: 'Share to Bluesky',
    share: (entry) => shareOnBluesky(describe(entry)),
  },
  buffer: {
    glyph: BufferSign,
    label: 'Buffer',
    tooltip: 'Share to Buffer',
    isForEverybody: true,
    isOffered: () => findWideService('buffer') !== undefined,
    share: ({ id }) => {
      const showError = (error: unknown) => corvane.service('toast').showError(error)
      // `share` doesn't wait for the service, so a failure has to be caught here to reach the
      // user. If the service isn't found, the whole chain is skipped, `catch` included.
      findWideService('buffer')?.askShareEntry(id).catch(showError)
    },
  },
  customSharing: {
    glyph: Send,
    label: 'Custom sharing',
    tooltip: 'Custom sharing',
    isForEverybody: true,
    share: (entry, { openSettings }) => {
      const template = corvane.service('preferences').getPreference('customSharing')
      // Has to come before the check of the address: an empty template would fail that too, and
      // the user would see an error instead of the settings.
      if (!template) return openSettings()
      if (!isWebAddress(template)) return corvane.service('toast').showError('Invalid custom share URL')
      // These names are the placeholders of the template. With the source "Pier" and the id
      // "entry", `${source}/${id}` becomes `Pier/entry`.
      shareByTemplate(template, {
        ...describe(entry),
        id: entry.id,
        source: entry.getCleanSourceTitle() ?? '',
      })
    },
  },
  email: {
    glyph: Email,
    label: 'Email',
    tooltip: 'Share via email',
    share: (entry) =>
      shareByEmail(describe(entry), corvane.service('preferences').getPreference('emailClient')),
  },
  facebook: {
    glyph: FacebookSign,
    label: 'Facebook',
    tooltip: 'Share to Facebook',
    share: (entry) => shareOnFacebook(describe(entry)),
  },
  instapaper: {
    glyph: InstapaperSign,
    label: 'Instapaper',
    tooltip: 'Save to Instapaper',
    share: (entry) => shareOnInstapaper(describe(entry)),
  },
  linkedIn: {
    glyph: LinkedInSign,
    label: 'LinkedIn',
    tooltip: 'Share to LinkedIn',
    share: (entry) => shareOnLinkedIn(describe(entry).url),
  },
  mastodon: {
    glyph: MastodonSign,
    label: 'Mastodon',
    tooltip: 'Share to Mastodon',
    share: (entry, { askMastodonServer }) => {
      // The result is also false for an address without "http", so the user then gets both the
      // error and the question for a server.
      if (!shareOnOwnMastodon(entry)) askMastodonServer()
    },
  },
  redef: {
    glyph: RedefSign,
    label: 'REDEF',
    tooltip: 'REDEF',
    isForEverybody: true,
    isOffered: () => corvane.service('preferences').hasCustomization('REDEF'),
    share: (entry) => void shareToRedef(entry),
  },
  threads: {
    glyph: ThreadsSign,
    label: 'Threads',
    tooltip: 'Share to Threads',
    share: (entry) => shareOnThreads(describe(entry)),
  },
  twitter: {
    glyph: TwitterSign,
    label: 'X / Twitter',
    tooltip: 'Save to Twitter',
    share: (entry) => {
      const { title, url } = describe(entry)
      const postfix = corvane.service('preferences').getPreference('twitterPostfix')
      // The postfix joins the title after a space: "Salt & light" and "via me" give "Salt & light
      // via me". Without a postfix the title stays as it is, with no space at its end.
      shareOnTwitter({ text: postfix ? `${title} ${postfix}` : title, url, hashtags: listHashtags(entry) })
    },
  },
  wordPress: {
    glyph: WordPressSign,
    label: 'WordPress',
    tooltip: 'Save to WordPress',
    share: (entry) => {
      const blog = corvane.service('preferences').getPreference('wordpressUrlPrefix')
      const toast = corvane.service('toast')
      if (!blog) return toast.showMessage('Configure WordPress URL in preferences')
      if (!isWebAddress(blog)) return toast.showMessage('WordPress URL should start with "http" or "https"')
      // An empty summary becomes undefined, so that it counts as missing and not as an excerpt
      // without text.
      const excerpt = entry.getBestSummary() || undefined
      shareOnWordPress(blog, { ...describe(entry), excerpt, picture: entry.suggestVisual() })
    },
  },
} satisfies Record<string, ShareTarget>

/**
 * Follows from the keys above, so a new target extends it by itself. This works because the object
 * is checked with `satisfies`: annotated as a `Record<string, ShareTarget>`, its keys would be
 * just strings.
 */
export type ShareTargetId = keyof typeof shareTargets

/** Returns false when the user's server isn't known. */
export function shareOnOwnMastodon(entry: JSONEntry): boolean {
  const server = corvane.service('preferences').getPreference('mastodonSharing')
  if (!server) return false
  // Here the user has been told what is wrong, yet the result is the same as for a missing server.
  // True means that the article was handed to the server's share page.
  if (!isWebAddress(server)) {
    corvane.service('toast').showError('Mastodon URL should start with "http" or "https"')
    return false
  }
  shareOnMastodon(server, describe(entry))
  return true
}

/** Hashtags for posts about an article, without "#". Returns an empty list when the user doesn't want any. */
export function listHashtags(entry: JSONEntry): string[] {
  // Hashtags are on unless the preference is exactly "no"; one that was never set leaves them on.
  if (corvane.service('preferences').getPreference('twitterHashtags') === 'no') return []
  const hashtag = entry.getDefaultTagOrCategory()
  // Cuts off the leading "#": `#thesea` gives `thesea` and `tandro`. An article without a tag or
  // category still gets `tandro`.
  return hashtag ? [hashtag.slice(1), 'tandro'] : ['tandro']
}

function describe(entry: JSONEntry) {
  return { title: entry.getTitle(), url: entry.getBestLink({ fallback: true }) }
}

function isWebAddress(address: string): boolean {
  return /^https?:/i.test(address)
}
