import type { BrowserChoice } from '../../src/model/preferences/values'

/** What the app has asked of the phone, oldest first. */
export const asked = {
  opened: [] as { url: string; browser: BrowserChoice }[],
  shared: [] as { title: string; url: string }[],
  copied: [] as string[],
  exits: 0,
  haptics: 0,
  reviews: 0,
}
