import type { DisplayMode } from '../display-mode'
import type { MobileDensity } from './values'

/** How the phone lists articles. It offers titleOnly, magazine and cards; the others belong to single pages. */
export const MobileEntryLayouts = [
  'accordion',
  'cards',
  'fullArticle',
  'magazine',
  'titleOnly',
  'trending',
] as const
export type MobileEntryLayout = (typeof MobileEntryLayouts)[number]

/** How any client lists articles. */
export const EntryLayouts = [
  'accordion',
  'cards',
  'featuredLarge',
  'fullArticle',
  'largeCards',
  'magazine',
  'miniMagazine',
  'titleOnly',
] as const
export type EntryLayout = (typeof EntryLayouts)[number]

/** The server keeps a layout as a code. */
export const OverviewSizeByLayout = { cards: '5', fullArticle: '100', magazine: '4', titleOnly: '0' } as const

export const LayoutByOverviewSize: Readonly<Record<string, keyof typeof OverviewSizeByLayout>> = {
  '0': 'titleOnly',
  '4': 'magazine',
  '5': 'cards',
  '100': 'fullArticle',
}

/** What a page may ask its page manager for in place of its normal width. */
export const PageWidthOverrides = { stretched: 'stretched', fullWidth: 'full-width' } as const
export type PageWidthOverride = (typeof PageWidthOverrides)[keyof typeof PageWidthOverrides]

/** Whether a stream's list takes the whole width of the screen. */
export function isStretchedLayout(
  layout: MobileEntryLayout,
  density: MobileDensity,
  displayMode: DisplayMode,
): boolean {
  return (
    displayMode === 'tablet' && density === 'compact' && (layout === 'titleOnly' || layout === 'magazine')
  )
}
