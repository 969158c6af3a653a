/*
 * Chooses a picture for an article that has none, by the kind of article and the layout. Signs are
 * drawn in the colours of the theme, while the changelog has a ready picture on the website.
 */
import { settings } from '../../core/base/settings'
import type { JSONEntry } from '../../model/entry/entry'
import { drawSign, signs } from '../../model/library/built-in-pictures'
import type { EntryLayout, MobileEntryLayout } from '../../model/preferences/entry-layouts'
import { ProductLinks } from '../../model/product-site'

interface PlaceholderOptions {
  layout: EntryLayout | MobileEntryLayout
  isDark: boolean
}

const magazineSize = { width: 260, height: 156 }
/**
 * Layouts that are not listed get no sign for posts of social networks.
 */
const sizes: Partial<Record<PlaceholderOptions['layout'], { width: number; height: number }>> = {
  magazine: magazineSize,
  cards: { width: 500, height: 364 },
}

/** What stands in for the picture of an article that has none, for some kinds of articles. */
export function getPlaceholderPicture(entry: JSONEntry, options: PlaceholderOptions): string | undefined {
  const { isLinkedinFeed, isRedditFeed, isTwitterFeed } = entry.metadata
  // Comes before the layout is looked at, so a document has its sign in every layout, at the
  // magazine's size.
  if (entry.getFileId()) return draw(signs.document, magazineSize, options)
  const size = sizes[options.layout]
  if (isRedditFeed) return size && draw(signs.reddit, size, options)
  if (isTwitterFeed) return size && draw(signs.twitter, size, options)
  // Needs no size either, so it applies in layouts without one.
  if (entry.getAlternateLink().startsWith(ProductLinks.changelog)) {
    return `${settings.authBase}/images/og/changelog-v0.png`
  }
  return isLinkedinFeed && size ? draw(signs.linkedIn, size, options) : undefined
}

function draw(path: string, size: { width: number; height: number }, { isDark }: PlaceholderOptions): string {
  const colours = isDark ? { ground: '#2b2925', ink: '#9c978c' } : { ground: '#ece8e1', ink: '#6a665d' }
  return drawSign(path, { ...size, ...colours, span: 72 })
}
