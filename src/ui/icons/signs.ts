import { createLucideIcon } from 'lucide-react'

/* Plain letters in the stroke of the other glyphs, for services that have no common glyph. */

export const GoogleSign = /* @__PURE__ */ sign('google', 'M18.4 7.2A8 8 0 1 0 20 12h-7')
export const EvernoteSign = /* @__PURE__ */ sign('evernote', 'M17 5H8v14h9M8 12h7')
export const FacebookSign = /* @__PURE__ */ sign('facebook', 'M17 4h-2a4 4 0 0 0-4 4v12M7 11h8')
export const TwitterSign = /* @__PURE__ */ sign('twitter', 'M10 4v12a4 4 0 0 0 4 4h2M6 9h10')
export const BlueskySign = /* @__PURE__ */ sign('bluesky', 'M7 4v16h6a4.5 4.5 0 0 0 0-9H7')
export const RedditSign = /* @__PURE__ */ sign('reddit', 'M8 8v12M8 14a6 6 0 0 1 6-6h2')
export const LinkedInSign = /* @__PURE__ */ sign(
  'linkedin',
  'M6 10v9M6 5.5v.01M11 19v-9M11 14a4 4 0 0 1 8 0v5',
)
export const InstapaperSign = /* @__PURE__ */ sign('instapaper', 'M8 4h8M12 4v16M8 20h8')
/** Text, as large as the glyph is. */
export const LetterSign = /* @__PURE__ */ sign('letter', 'M4 20 12 3l8 17M7 14h10')

function sign(name: string, path: string) {
  return createLucideIcon(name, [['path', { d: path, key: name }]])
}
