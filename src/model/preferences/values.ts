import { LanguageNames } from '../language/language-names'

/** The stored text of a value, where a name says more than the text does. */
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

export const MobileDensityValues = ['compact', 'comfortable'] as const
export type MobileDensity = (typeof MobileDensityValues)[number]

/** Derived from the web client's numeric display density. */
export type Density = MobileDensity | 'cozy'

/** Where an article opens: in the reading view, or as the page it came from. */
export type EntryNavigation = 'inline' | 'visit'

export type PageAnimation = 'slide' | 'expand' | 'fade'
export type PopupState = 'hidden' | 'open' | 'dismissed'
export type PriorityVisibility = 'all' | 'globalOnly' | 'createdByUserOnly' | 'none'
export type ScrollMode = 'smooth' | 'paged'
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
