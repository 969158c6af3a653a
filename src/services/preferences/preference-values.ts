/**
 * Ties preference names to the types of their values, at compile time only. `PreferenceValue`
 * looks a name up among the keys of `PreferenceValues` and gives the type found there; another
 * string gives `unknown`, which callers must narrow before use. The short aliases hold the value
 * sets that several names share.
 */
type YesNo = 'yes' | 'no'
type OnOff = 'on' | 'off'
type ShowHide = 'show' | 'hide'
type Layout = 'titleOnly' | 'magazine' | 'cards'
type SwipeSlots = Record<string, string>

/** What reading a preference gives, for the names whose values are known. */
export interface PreferenceValues {
  'articleAnimation.mobile': 'slide' | 'expand' | 'fade'
  'autoSelectOnScroll.mobile': YesNo
  'browser.mobile': 'in-app' | 'system'
  customizationKey: string
  defaultStartPageURI: string
  'density.mobile': 'compact' | 'comfortable'
  /**
   * Saved as text: `migrate` parses "34" to 34, and `getDisplayDensity` turns 24 and 34 into
   * names.
   */
  displayDensity: number
  emptyCategories: ShowHide
  enableAnnotations: YesNo
  enableClustering: YesNo
  enableCommonTopics: YesNo
  enableDeduplication: YesNo
  enableInlineEntities: YesNo
  enableIxoSuggestionsPref: YesNo
  enableKeyboardShortcuts: YesNo
  entryFontFamily: 'merriweather' | 'inter' | 'sansserif' | 'opendyslexic' | 'notosans'
  entryNavigation: 'inline' | 'visit'
  'entryOverviewSize.desktop': Layout | 'fullArticle'
  'entryOverviewSize.mobile': Layout
  entrySort: 'latest' | 'oldest' | 'most popular' | 'popular + latest'
  exploreStream: OnOff
  greenDotsTutorial: OnOff
  hideReadArticlesFilter: OnOff
  inAppReviewDetailsPref: string
  'isSwipeGestureDiscovered.mobile': YesNo | undefined
  ixoHighlightsPref: YesNo
  language: string
  lastBoardPref: string
  leftNavWidthPref: number
  markAllAsReadMenu: YesNo
  mastodonSharing: string
  newAccountSetupCompleted: YesNo
  nonSecureImageFallbacks: YesNo
  'scroll.mobile': 'smooth' | 'paged'
  showAiActions: YesNo
  showEmptyPrioritiesPref: YesNo
  showInAppReviewPref: YesNo
  showPrioritiesInNavigationPref: 'all' | 'globalOnly' | 'createdByUserOnly' | 'none'
  sliderWidthPref: number
  'swipeGestures.mobile': SwipeSlots | string
  'swipeGestures.mobile.quickBoard': SwipeSlots | string
  tandro_openWebsiteDirectly: YesNo
  tandro_text_size: 'small' | 'medium' | 'large' | 'extra-large'
  'theme.mobile': 'white' | 'black' | 'auto'
  'theme.web': 'theme.light' | 'theme.dark' | 'theme.system'
  /**
   * Saved values may be JSON text. `migrate` parses it and lays it over the defaults, so
   * '{"French":false}' still reads German as true.
   */
  translationSelectPref: Record<string, boolean>
}

/**
 * The match is on the bare name. A key with a page's context and a slash before the name gives
 * `unknown`.
 */
export type PreferenceValue<Name extends string> = Name extends keyof PreferenceValues
  ? PreferenceValues[Name]
  : unknown
