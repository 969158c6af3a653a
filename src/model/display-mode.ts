/** How much room the app has. */
export type DisplayMode = 'desktop' | 'phone' | 'tablet'
