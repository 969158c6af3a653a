import type { DisplayMode } from '../display-mode'
import type { Density } from './values'

/** How the phone lists articles. It offers titleOnly, magazine and cards; the others belong to single pages. */
export type MobileEntryLayout = 'accordion' | 'cards' | 'fullArticle' | 'magazine' | 'titleOnly' | 'trending'

/** How any client lists articles. */
export type EntryLayout =
  | 'accordion'
  | 'cards'
  | 'featuredLarge'
  | 'fullArticle'
  | 'largeCards'
  | 'magazine'
  | 'miniMagazine'
  | 'titleOnly'

/** The server keeps a layout as a code. */
export const OverviewSizeByLayout = { cards: '5', fullArticle: '100', magazine: '4', titleOnly: '0' } as const

export const LayoutByOverviewSize: Readonly<Record<string, keyof typeof OverviewSizeByLayout>> = {
  '0': 'titleOnly',
  '4': 'magazine',
  '5': 'cards',
  '100': 'fullArticle',
}

/** What a page may ask its page manager for in place of its normal width. */
export type PageWidthOverride = 'stretched' | 'full-width'

/** Whether a stream's list takes the whole width of the screen. */
export function isStretchedLayout(
  layout: MobileEntryLayout | EntryLayout,
  density: Density,
  displayMode: DisplayMode,
): boolean {
  return (
    displayMode === 'tablet' && density === 'compact' && (layout === 'titleOnly' || layout === 'magazine')
  )
}
