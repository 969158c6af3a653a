import { TwitterOrigin } from '../address/outside-services'
import { buildQueryString } from '../address/query-string'
import { openPopupWindow } from './popup-window'

interface SharedArticle {
  title: string
  url: string
}

interface SharedExcerpt extends SharedArticle {
  /** The summary of the article, or the selected passage. */
  excerpt?: string
  picture?: string
}

interface SharedText {
  text: string
  url: string
  /** Without "#". */
  hashtags?: string[]
}

export function shareOnBluesky({ title, url }: SharedArticle) {
  openSharePage('https://bsky.app/intent/compose', { text: `${title} ${url}` }, 765)
}

export function shareOnFacebook({ title, url }: SharedArticle) {
  const query = { src: 'bm', v: 4, i: 1289025326, t: title, u: url, _: Date.now() }
  openSharePage('http://www.facebook.com/share.php', query, 450)
}

export function shareOnInstapaper({ title, url }: SharedArticle) {
  openSharePage('https://www.instapaper.com/edit', { url, title, _: Date.now() }, 400)
}

export function shareOnLinkedIn(url: string) {
  openSharePage('https://www.linkedin.com/sharing/share-offsite/', { url }, 600)
}

/** There are many servers, and each user has an account on one of them. */
export function shareOnMastodon(server: string, { title, url }: SharedArticle) {
  openSharePage(`${endWith('/', server)}share`, { text: title, url }, 600)
}

interface SharedPicture {
  url: string
  /** The address of the picture. */
  media: string
  description?: string
}

export function shareOnPinterest(picture: SharedPicture) {
  const query = buildQueryString({ ...picture })
  openPopupWindow(`https://www.pinterest.com/pin/create/button/?${query}`, 300, 600)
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

/** Opens the page for a new post on a blog. `blog` is the address of the blog or of that page. */
export function shareOnWordPress(blog: string, { excerpt, picture, title, url }: SharedExcerpt) {
  const page = 'wp-admin/press-this.php'
  const address = blog.includes(page) ? blog : `${endWith('/', blog)}${page}`
  const query = buildQueryString({ u: url, t: title, s: excerpt, i: picture })
  openPopupWindow(`${endWith('?', address)}${query}`, 600, 800)
}

export function shareByEmail({ title, url }: SharedArticle, client: 'gmail' | 'native') {
  const subject = `${title} [Tandro]`
  const body = `${title}\n${url}\n\n -- via my Tandro newsfeed`
  if (client === 'native') {
    window.open(`mailto:?${buildQueryString({ subject, body })}`)
    return
  }
  const query = buildQueryString({ view: 'cm', fs: 1, tf: 1, to: '', su: subject, body: `\n\n${body}` })
  openPopupWindow(`https://mail.google.com/mail/?${query}`, 500, 700)
}

/** Opens an address of the user's own choice, after replacing placeholders such as "${title}". */
export function shareByTemplate(template: string, values: Record<'id' | 'source' | 'title' | 'url', string>) {
  const address = template.replace(/\$\{(id|source|title|url)\}/g, (_, name: keyof typeof values) =>
    encodeURIComponent(values[name]),
  )
  openPopupWindow(address, 750, 550)
}

function openSharePage(page: string, query: Parameters<typeof buildQueryString>[0], height: number) {
  openPopupWindow(`${page}?${buildQueryString(query)}`, height, 550)
}

function endWith(end: string, address: string): string {
  return address.endsWith(end) ? address : `${address}${end}`
}
