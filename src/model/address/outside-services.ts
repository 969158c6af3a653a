/** Addresses of other services. Their feeds and articles are known by them. */
export const GoogleDomain = 'google.com'
export const GoogleNewsOrigin = `https://news.${GoogleDomain}`

export const RedditDomain = 'reddit.com'
export const RedditApiOrigin = 'https://api.reddit.com'

export const TwitterDomain = 'twitter.com'
export const TwitterOrigin = `https://${TwitterDomain}`
export const XDomain = 'x.com'

export const YouTubeDomain = 'youtube.com'
export const YouTubeDataHost = 'gdata.youtube.com'

/** Of its website and of its API. */
export const BlueskyOrigins = ['https://bsky.app', 'https://public.api.bsky.app']
