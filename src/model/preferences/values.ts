import { LanguageNames } from '../language/language-names'

// What preferences hold: the texts as they are stored, by name where a name says more.

export const OnOffValues = { off: 'no', on: 'yes' } as const
export type OnOffValue = (typeof OnOffValues)[keyof typeof OnOffValues]

export const MobileThemes = { day: 'white', night: 'black', auto: 'auto' } as const
export type MobileTheme = (typeof MobileThemes)[keyof typeof MobileThemes]

export const WebThemes = { light: 'theme.light', dark: 'theme.dark', system: 'theme.system' } as const
export type WebTheme = (typeof WebThemes)[keyof typeof WebThemes]

export const StartPages = {
  Today: 'my',
  FirstFolder: 'label/global.must',
  All: 'latest',
  ThreatLandscape: 'dashboard/threatLandscape',
} as const
export type StartPage = (typeof StartPages)[keyof typeof StartPages]

export const EntrySorts = {
  latest: 'latest',
  oldest: 'oldest',
  popular: 'most popular',
  popularLatest: 'popular + latest',
} as const
export type EntrySort = (typeof EntrySorts)[keyof typeof EntrySorts]

/** The sort choices of boards. */
export const EntrySortOptions: { value: EntrySort; label: string }[] = [
  { value: 'latest', label: 'Latest' },
  { value: 'oldest', label: 'Oldest' },
]

/** The sort choices of all other streams. */
export const PopularEntrySortOptions: { value: EntrySort; label: string }[] = [
  { value: 'most popular', label: 'Most popular' },
  { value: 'popular + latest', label: 'Popular + latest' },
  ...EntrySortOptions,
]

export const BrowserChoices = { inApp: 'in-app', system: 'system' } as const
export type BrowserChoice = (typeof BrowserChoices)[keyof typeof BrowserChoices]

export const MobileDensities = ['compact', 'comfortable'] as const
export type MobileDensity = (typeof MobileDensities)[number]

/** Those of the website, which keeps them as numbers. */
export const Densities = ['compact', 'cozy', 'comfortable'] as const
export type Density = (typeof Densities)[number]

/** Where an article opens: in the reading view, or as the page it came from. */
export const EntryNavigations = ['inline', 'visit'] as const
export type EntryNavigation = (typeof EntryNavigations)[number]

export const PageAnimations = ['slide', 'expand', 'fade'] as const
export type PageAnimation = (typeof PageAnimations)[number]

export const PopupStates = ['hidden', 'open', 'dismissed'] as const
export type PopupState = (typeof PopupStates)[number]

/** Whose priorities the left navigation lists. */
export const PriorityVisibilities = ['all', 'globalOnly', 'createdByUserOnly', 'none'] as const
export type PriorityVisibility = (typeof PriorityVisibilities)[number]

export const ScrollModes = ['smooth', 'paged'] as const
export type ScrollMode = (typeof ScrollModes)[number]

export type ShowHide = 'hide' | 'show'
export type ArticleTextSize = 'small' | 'medium' | 'large' | 'extra-large'

export const ArticleFonts = {
  merriweather: 'Merriweather',
  inter: 'Inter',
  sansserif: 'Sans Serif',
  opendyslexic: 'OpenDyslexic',
  notosans: 'Noto Sans',
} as const
export type ArticleFontId = keyof typeof ArticleFonts
export const ArticleFontIds = Object.keys(ArticleFonts) as ArticleFontId[]

/** Articles in these languages are translated unless the user says otherwise. */
export const DefaultTranslationLanguages: Readonly<Record<string, boolean>> = Object.fromEntries(
  Object.values(LanguageNames)
    .filter((name) => name !== LanguageNames.en)
    .map((name) => [name, true]),
)

export const PreferenceSectionTitles = {
  general: 'General',
  ai: 'Tandro AI',
  appearance: 'Appearance',
  logins: 'Logins',
  markAsRead: 'Mark as Read',
  privacy: 'Privacy & Personal Data',
  profile: 'Your Profile',
  sharing: 'Saving & Sharing',
  translation: 'Translation',
} as const
