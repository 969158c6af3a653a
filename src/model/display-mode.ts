/** How much room the app has. */
export type DisplayMode = 'desktop' | 'phone' | 'tablet'

/** In px, the column of content on a tablet. */
export const tabletContentWidth = Object.freeze({ landscape: 884, portrait: 656 })
