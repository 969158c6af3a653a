import { createLucideIcon } from 'lucide-react'

/* Plain letters in the stroke of the other glyphs, for services that have no common glyph. */

/** Around single letters, which would read as tools for type beside the "AA" of an article's header. */
const frame = 'M6 3h12a3 3 0 0 1 3 3v12a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V6a3 3 0 0 1 3-3z'

export const GoogleSign = /* @__PURE__ */ sign('google', 'M18.4 7.2A8 8 0 1 0 20 12h-7')
export const EvernoteSign = /* @__PURE__ */ sign('evernote', `${frame}M15 8H9.5v8H15M9.5 12H14`)
export const FacebookSign = /* @__PURE__ */ sign('facebook', 'M17 4h-2a4 4 0 0 0-4 4v12M7 11h8')
export const TwitterSign = /* @__PURE__ */ sign('twitter', 'M10 4v12a4 4 0 0 0 4 4h2M6 9h10')
export const BlueskySign = /* @__PURE__ */ sign('bluesky', 'M7 4v16h6a4.5 4.5 0 0 0 0-9H7')
export const RedditSign = /* @__PURE__ */ sign('reddit', `${frame}M10 9v7M10 12a3 3 0 0 1 3-3h2`)
export const LinkedInSign = /* @__PURE__ */ sign(
  'linkedin',
  'M6 10v9M6 5.5v.01M11 19v-9M11 14a4 4 0 0 1 8 0v5',
)
export const InstapaperSign = /* @__PURE__ */ sign('instapaper', `${frame}M10 8h4M12 8v8M10 16h4`)
export const MastodonSign = /* @__PURE__ */ sign('mastodon', 'M4 18V9a4 4 0 0 1 8 0v9M12 9a4 4 0 0 1 8 0v9')
export const OneNoteSign = /* @__PURE__ */ sign('onenote', `${frame}M9 16V8l6 8V8`)
export const PinterestSign = /* @__PURE__ */ sign('pinterest', 'M8 20V4h5a5 5 0 0 1 0 10H8')
export const RedefSign = /* @__PURE__ */ sign('redef', 'M7 20V4h6a4.5 4.5 0 0 1 0 9H7M13 13l5 7')
export const WordPressSign = /* @__PURE__ */ sign('wordpress', 'M3 5l4.5 14L12 7l4.5 12L21 5')
/** Text, as large as the glyph is. */
export const LetterSign = /* @__PURE__ */ sign('letter', 'M4 20 12 3l8 17M7 14h10')

function sign(name: string, path: string) {
  return createLucideIcon(name, [['path', { d: path, key: name }]])
}
