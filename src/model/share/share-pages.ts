import { TwitterOrigin } from '../address/outside-services'
import { buildQueryString } from '../address/query-string'
import { openPopupWindow } from './popup-window'

interface SharedArticle {
  title: string
  url: string
}

interface SharedText {
  text: string
  url: string
  /** Without their "#". */
  hashtags?: string[]
}

export function shareOnBluesky({ title, url }: SharedArticle) {
  openSharePage('https://bsky.app/intent/compose', { text: `${title} ${url}` }, 765)
}

export function shareOnFacebook({ title, url }: SharedArticle) {
  const query = { src: 'bm', v: 4, i: 1289025326, t: title, u: url, _: Date.now() }
  openSharePage('http://www.facebook.com/share.php', query, 450)
}

export function shareOnLinkedIn(url: string) {
  openSharePage('https://www.linkedin.com/sharing/share-offsite/', { url }, 600)
}

export function shareOnThreads({ title, url }: SharedArticle) {
  openSharePage('https://www.threads.net/intent/post', { text: `${title} ${url}` }, 566)
}

export function shareOnTwitter({ text, url, hashtags = [] }: SharedText) {
  const query = { related: 'tandro', hashtags: hashtags.join() || undefined, text, url, _: Date.now() }
  openSharePage(`${TwitterOrigin}/share`, query, 286)
}

/** Shares a passage of an article. */
export function shareTweet(text: string, url: string, hashtags?: string[]) {
  shareOnTwitter({ text, url, hashtags })
}

function openSharePage(page: string, query: Parameters<typeof buildQueryString>[0], height: number) {
  openPopupWindow(`${page}?${buildQueryString(query)}`, height, 550)
}
