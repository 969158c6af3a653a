/*
 * Builds the table of preferences that the settings offer, keyed by the name under which each
 * value is saved. Small builders turn a label, a description and a default into a definition, and
 * the groups of rows are then stamped with their section and spread into `settingsRows`. All of
 * this runs once, while the module loads, so a constant has to stand above the group that uses it.
 * A key belongs in one group only: if two groups had the same key, the later spread would silently
 * replace the earlier row.
 */
import type { PreferenceKey } from '../../model/preferences/keys'
import {
  ArticleFonts,
  type BrowserChoice,
  DefaultTranslationLanguages,
  type EntrySort,
  type MobileDensity,
  type OnOffValue,
  type PageAnimation,
  type PriorityVisibility,
  type ScrollMode,
  type ShowHide,
  type StartPage,
  type WebTheme,
} from '../../model/preferences/values'

/** A preference: its value while nothing is saved and, where the settings offer it, how they draw it. */
export interface PreferenceDefinition<Value = unknown> {
  /**
   * Required even for rows without a control, because it stands in for a value as long as none is
   * saved.
   */
  readonly defaultValue: Value
  /** The control. */
  readonly kind?: `kind.${'number' | 'select' | 'check' | 'text' | 'button' | 'table'}`
  /**
   * The groups below leave this out, and `inSection` fills it in. A definition used outside
   * `settingsRows`, such as `mastodonSharingPreference`, therefore has no section.
   */
  readonly section?: string
  readonly label?: string
  readonly description?: string
  /**
   * Comes in two shapes that a reader must tell apart: a list of values with labels, in the order
   * of display, for "kind.select" and "kind.table", and a record of booleans for "kind.check".
   */
  readonly options?: readonly { value: Value; label: string }[] | Readonly<Record<string, boolean>>
  /**
   * Belongs to the kind "kind.button", whose `label` names the row while this text is for the
   * button itself.
   */
  readonly buttonLabel?: string
  /** The table that rows of the kind "kind.table" share, and the name of the row's glyph. */
  readonly table?: 'sharingServices'
  readonly icon?: string
}

/**
 * In these three tables the key is the value that gets saved and the text is only its label. A
 * label can be reworded freely, but a renamed key no longer matches what users have already saved.
 */
const yesNo = { yes: 'Yes', no: 'No' }
/**
 * Not interchangeable with `hideShow`: this one saves "on" and "off", the other "hide" and "show",
 * and the order of the options differs too.
 */
const showHide = { on: 'Show', off: 'Hide' }
const hideShow = { hide: 'Hide', show: 'Show' }

/**
 * `as const satisfies Rows` checks the keys and the shape of each row but keeps the narrower type
 * of every entry, which an annotation with `Rows` would lose. Mind the direction of the values: in
 * `hideReadArticlesFilter`, "on" means that articles are hidden, whereas in `exploreStream`, "on"
 * means that the tab is shown.
 */
const general = {
  defaultStartPageURI: selectPreference<StartPage>(
    'Start page',
    'Which page would you like Tandro to load when you start Tandro?',
    { my: 'Today', 'label/global.must': 'First Folder', latest: 'All' },
    'my',
  ),
  'entryOverviewSize.desktop': selectPreference(
    'Default presentation',
    'Change the presentation setting of all your feeds and boards.',
    {
      titleOnly: 'Title-only view',
      magazine: 'Magazine view',
      cards: 'Cards view',
      fullArticle: 'Article view',
    },
    'magazine',
  ),
  entrySort: selectPreference<EntrySort>(
    'Default sort',
    'Change the sort setting of all your feeds and boards.',
    {
      'most popular': 'Most popular',
      'popular + latest': 'Most popular + latest',
      latest: 'Latest',
      oldest: 'Oldest',
    },
    'popular + latest',
  ),
  hideReadArticlesFilter: selectPreference(
    'Hide read articles',
    'Control if Tandro shows or hides articles after you have had the chance to mark them as read. You can overwrite it for each feed and board.',
    { on: 'Hide', off: 'Show' },
    'off',
  ),
  emptyCategories: selectPreference<ShowHide>(
    'Hide empty Feeds in left navigation',
    'Should Tandro hide feeds with no unread articles from the left navigation bar?',
    hideShow,
    'show',
  ),
  emptyBoardPlaceholderPref: selectPreference<ShowHide>(
    'Hide empty Board placeholder in left navigation',
    'Should Tandro hide the empty board placeholder from the left navigation bar?',
    hideShow,
    'show',
  ),
  exploreStream: selectPreference(
    'Today Explore tab',
    'Should we show the Explore tab on the Today page?',
    showHide,
    'on',
  ),
  greenDotsTutorial: selectPreference(
    'Coachmarks',
    'Should we display tutorial coachmarks to give information about Tandro?',
    showHide,
    'on',
  ),
  contextualMenu: selectPreference(
    'Contextual menu',
    'Should Tandro display a contextual menu when you select some text while reading an article?',
    { yes: 'Show menu', no: 'Hide menu' },
    'yes',
  ),
  indexLink: selectPreference(
    'Index link',
    'Should Tandro include the index link in the left navigation bar?',
    yesNo,
    'no',
  ),
  featuredArticles: selectPreference(
    'Most popular',
    'Showcase the 3 most popular articles at the top of each page.',
    { yes: 'Yes', mag: 'Magazine only', no: 'No' },
    'mag',
  ),
  entrySliderViews: selectPreference(
    'Slider',
    'Which views should use the right slider to display articles?',
    {
      card: 'Card view only',
      notTitle: 'Card view and magazine view',
      all: 'Card view, magazine view, and title-only view',
      'all+preview': 'All views and enable preview when window > 1600px',
    },
    'all',
  ),
  enableKeyboardShortcuts: selectPreference(
    'Keyboard shortcuts',
    'Should keyboard shortcuts be enabled?',
    yesNo,
    'yes',
  ),
  nonSecureImageFallbacks: selectPreference(
    'Non-secure image fallbacks',
    'Should Tandro allow images to load from non-secure feeds?',
    yesNo,
    'no',
  ),
  resetFeedSorting: {
    kind: 'kind.button',
    label: 'Reset Feed sorting',
    description: 'Reset feed sorting in the left navigation back to alphabetical',
    buttonLabel: 'Reset to alphabetical',
    defaultValue: '',
  },
  customizationKey: textPreference(
    'Customization key',
    'Special key used to customize Tandro for some experimental features.',
  ),
} as const satisfies Rows

/**
 * `fontSize` and `displayDensity` are written out because their values are numbers, and
 * `selectPreference` takes its values from object keys, which are strings. Their defaults need `as
 * number`: under `as const`, a plain 8 would have the type 8, and no other size would fit the type
 * of the value. Each default is also one of the options, 8 for "Medium" and 29 for "Cozy".
 */
const readingExperience = {
  'theme.web': selectPreference<WebTheme>(
    'Theme',
    'Which theme would you like to use for the Tandro website?',
    { 'theme.system': 'System preference', 'theme.light': 'Light theme', 'theme.dark': 'Dark theme' },
    'theme.system',
  ),
  entryFontFamily: selectPreference(
    'Font family',
    'Which font should we use for the body of articles?',
    ArticleFonts,
    'merriweather',
  ),
  fontSize: {
    kind: 'kind.select',
    label: 'Text size',
    description: 'Which font size should we use for the body of articles?',
    options: [
      { value: 7, label: 'Small' },
      { value: 8, label: 'Medium' },
      { value: 9, label: 'Large' },
      { value: 10, label: 'Extra large' },
    ],
    defaultValue: 8 as number,
  },
  displayDensity: {
    kind: 'kind.select',
    label: 'Display density',
    description: 'How dense should title-only view be?',
    options: [
      { value: 24, label: 'Compact (densest)' },
      { value: 29, label: 'Cozy' },
      { value: 34, label: 'Comfortable' },
    ],
    defaultValue: 29 as number,
  },
} as const satisfies Rows

/**
 * Similar questions have different values here than in `general`. `showEmptyPrioritiesPref` saves
 * "yes" or "no", while `emptyCategories` saves "show" or "hide". In
 * `showPrioritiesInNavigationPref`, the option labelled "No" is saved as "none", so a comparison
 * with "no" would never match.
 */
const ixo = {
  showPrioritiesInNavigationPref: selectPreference<PriorityVisibility>(
    'Show Priorities in left navigation',
    'Should priorities be listed in the left navigation bar?',
    {
      all: 'All Priorities',
      createdByUserOnly: 'Priorities I created only',
      globalOnly: 'Global Priorities only',
      none: 'No',
    },
    'all',
  ),
  showEmptyPrioritiesPref: selectPreference(
    'Show empty Priorities in left navigation',
    'Should Tandro show priorities with no unread articles from the left navigation bar?',
    yesNo,
    'no',
  ),
  enableDeduplication: selectPreference(
    'Deduplication of identical articles',
    'Should Tandro AI remove near-exact duplicate articles from your feeds?',
    yesNo,
    'yes',
  ),
  enableClustering: selectPreference(
    'Clustering of related articles',
    'Should Tandro AI group articles that are related to the same story?',
    yesNo,
    'yes',
  ),
  enableInlineEntities: selectPreference(
    'Inline entities',
    'Should Tandro AI highlight entities in your articles? (Inline entities include companies, threat actors, CVEs, TTPs, etc.)',
    yesNo,
    'yes',
  ),
  enableCommonTopics: selectPreference(
    'AI Insights',
    'Show, at the top and bottom of articles, insights into what topics and business events Tandro AI has associated with the article',
    yesNo,
    'yes',
  ),
  ixoHighlightsPref: selectPreference(
    'Tandro AI highlights',
    'Should Tandro AI highlight the important sentences of your articles?',
    yesNo,
    'yes',
  ),
  enableIxoSuggestionsPref: selectPreference(
    'Tandro AI suggestions',
    'Show sporadic contextual prompts in feeds where Tandro AI can help improve the signal to noise ratio',
    yesNo,
    'yes',
  ),
} as const satisfies Rows

/**
 * Exported on its own and also listed below as `mastodonSharing`. `inSection` copies the rows, so
 * this object and the one in `settingsRows` are two objects with the same texts, and only the copy
 * has a section. As a constant, it has to be declared before `savingAndSharing`, which reads it
 * while the module loads.
 */
export const mastodonSharingPreference = textPreference(
  'Mastodon sharing',
  'What is the URL of your Mastodon server? Example: https://mastodon.example',
)

/**
 * Two sorts of rows meet here. Those made by `tablePreference` decide whether a sharing option is
 * shown, and the text rows hold what such an option needs: `enableMastodon` switches the option,
 * `mastodonSharing` has the server. Mastodon, LinkedIn and Email are on by default, the other
 * table rows are off. `enableEmail` spreads the finished row first, so that its own description
 * replaces the generated one.
 */
const savingAndSharing = {
  enableAnnotations: selectPreference(
    'Notes',
    "Show notes at the top of each article? Pick 'No' if you do not use that feature and want to save some space.",
    yesNo,
    'yes',
  ),
  wordpressUrlPrefix: textPreference(
    'WordPress blog',
    'What is the URL of the WordPress blog that you save excerpts to? Example: https://example.wordpress.example',
  ),
  customSharing: textPreference(
    'Custom sharing',
    // biome-ignore lint/suspicious/noTemplateCurlyInString: the user types these placeholders as they stand.
    'Tandro opens a popup with this URL. The placeholders "${url}", "${source}", "${title}" and "${id}" stand for those of the article. Example: https://share.example/add?link=${url}',
  ),
  mastodonSharing: mastodonSharingPreference,
  enableBluesky: tablePreference('Bluesky', 'bluesky', 'no'),
  enableCustomSharing: tablePreference('Custom sharing', 'share', 'no'),
  enableEvernote: tablePreference('Evernote', 'evernote', 'no'),
  enableInstapaper: tablePreference('Instapaper', 'instapaper', 'no'),
  enableMastodon: tablePreference('Mastodon', 'mastodon', 'yes'),
  enableOneNote: tablePreference('OneNote', 'oneNote', 'no'),
  enableThreads: tablePreference('Threads', 'threads', 'no'),
  enableTwitter: tablePreference('Twitter', 'twitter', 'no'),
  enableFacebook: tablePreference('Facebook', 'facebook', 'no'),
  enableLinkedIn: tablePreference('LinkedIn', 'linkedIn', 'yes'),
  enableBuffer: tablePreference('Buffer', 'buffer', 'no'),
  enableEmail: {
    ...tablePreference('Email', 'email', 'yes'),
    description: 'Should we show the email sharing option?',
  },
  enableWordPress: tablePreference('WordPress', 'wordPress', 'no'),
  emailClient: selectPreference(
    'Email provider',
    'Which email function would you like to use?',
    { gmail: 'Gmail', native: 'Native mail client' },
    'native',
  ),
  pinImage: selectPreference(
    'Pin or save images',
    'Show a toolbar on images to allow quick saving to Pinterest and Evernote?',
    yesNo,
    'yes',
  ),
  twitterPostfix: textPreference('Twitter postfix', 'Message added to the articles you tweet in Tandro.'),
  twitterHashtags: selectPreference(
    'Append hashtags',
    'Append #category #tandro to tweets. This helps us capture how articles spread across social networks and improve discovery in Tandro.',
    yesNo,
    'yes',
  ),
} as const satisfies Rows

/**
 * `autoSelectOnScroll` has three values, unlike its neighbours. Its default, "inlined-only", is
 * neither "yes" nor "no", so code that only compares with "yes" treats the default as if the
 * feature were off.
 */
const markAsRead = {
  giantMarkAsRead: selectPreference(
    'Giant mark as read',
    'Should Tandro show a giant mark as read button at the end of each list to make it easier to mark content as read?',
    yesNo,
    'yes',
  ),
  autoSelectOnScroll: selectPreference(
    'Auto-mark as read on scroll',
    'Should Tandro automatically mark articles as read when you scroll through them?',
    { 'inlined-only': 'Full articles view only', yes: 'All views', no: 'No' },
    'inlined-only',
  ),
  npAutoMarkAsRead: selectPreference(
    'Auto-mark as read on keyboard shortcuts',
    'Should we automatically mark articles as read as you navigate through them using n/p keyboard shortcuts?',
    yesNo,
    'no',
  ),
  navigationMarkRead: selectPreference(
    'Mark as read button in navigation bar',
    'Should clicking on the unread count in the navigation bar mark the section as read?',
    yesNo,
    'no',
  ),
  markAllAsReadMenu: selectPreference(
    'Mark all as read button',
    'Should "mark all as read" show a menu with "older than" options?',
    yesNo,
    'yes',
  ),
} as const satisfies Rows

/**
 * The same object serves as the options and as the default, and the copy made by `inSection` is
 * shallow, so `settingsRows` shares it as well. `as const` protects nothing at run time: whoever
 * wants to change a language has to copy the record first, or the default changes for everyone.
 */
const translation = {
  translationSelectPref: {
    kind: 'kind.check',
    label: 'Auto-translation',
    description: 'Automatically translate articles written in the following languages to English',
    options: DefaultTranslationLanguages,
    defaultValue: DefaultTranslationLanguages,
  },
} as const satisfies Rows

/**
 * Keys that end in ".mobile" are separate preferences with their own values and defaults.
 * `autoSelectOnScroll.mobile` knows only "yes" and "no" and starts with "no", while
 * `autoSelectOnScroll` starts with "inlined-only". Likewise, `entryOverviewSize.mobile` does not
 * offer the "fullArticle" of the desktop, so a value can't simply be carried over from one to the
 * other.
 */
const mobile = {
  'scroll.mobile': selectPreference<ScrollMode>(
    'Scrolling',
    'How would you like your list of articles to scroll?',
    { smooth: 'Smooth', paged: 'Paged' },
    'smooth',
  ),
  'autoSelectOnScroll.mobile': selectPreference(
    'Auto-mark as read on scroll',
    'Should Tandro automatically mark articles as read when you scroll through them?',
    yesNo,
    'no',
  ),
  'entryOverviewSize.mobile': selectPreference(
    'Default view',
    'Change the presentation setting of all your feeds and boards',
    { titleOnly: 'Text only', magazine: 'Magazine view', cards: 'Cards view' },
    'magazine',
  ),
  'density.mobile': selectPreference<MobileDensity>(
    'Default density',
    'Change presentation density of all your feeds and boards',
    { comfortable: 'Comfortable', compact: 'Compact' },
    'compact',
  ),
  tandro_openWebsiteDirectly: selectPreference('Open in website directly', '', yesNo, 'no'),
  'browser.mobile': selectPreference<BrowserChoice>(
    'Preferred browser',
    '',
    { 'in-app': 'In-app browser', system: 'System browser' },
    'in-app',
  ),
  'articleAnimation.mobile': selectPreference<PageAnimation>(
    'Article animation',
    'What animation should we use to open and close articles?',
    { expand: 'Expand', slide: 'Slide', fade: 'Fade' },
    'fade',
  ),
  showInAppReviewPref: selectPreference(
    'In-app review',
    'Should Tandro show in-app prompts to review the app?',
    yesNo,
    'yes',
  ),
} as const satisfies Rows

/** What the settings of all clients offer, section by section. */
export const settingsRows = {
  ...inSection('general', general),
  ...inSection('reading experience', readingExperience),
  ...inSection('ixo', ixo),
  ...inSection('saving and sharing', savingAndSharing),
  ...inSection('mark as read', markAsRead),
  ...inSection('Translation', translation),
  ...inSection('mobile', mobile),
}

/**
 * A misspelt or unknown key in a group fails to compile because of `PreferenceKey`. `Partial` lets
 * each group hold just its own share of the keys, and the value type `unknown` lets strings,
 * numbers and records stand side by side.
 */
type Rows = Partial<Record<PreferenceKey, PreferenceDefinition>>

/**
 * Makes new row objects and leaves those passed in as they were. The cast is needed because
 * `Object.fromEntries` forgets which key has which row. It gives back the type of the input, so
 * the type does not promise the added `section`. As a function declaration, this is hoisted, like
 * the builders below; turned into a constant arrow function down here, it would not exist yet when
 * the groups above call it.
 */
function inSection<Section extends Rows>(section: string, rows: Section): Section {
  return Object.fromEntries(Object.entries(rows).map(([name, row]) => [name, { ...row, section }])) as Section
}

/**
 * `NoInfer` makes the labels alone decide what `Value` is, so a default without a label does not
 * compile: with `yesNo`, "on" is rejected. That check is weaker where a caller names the type, as
 * in `selectPreference<StartPage>`. The labels may then leave out some values, and a default among
 * those would compile although no option shows it.
 */
function selectPreference<Value extends string>(
  label: string,
  description: string,
  labels: Partial<Record<Value, string>>,
  defaultValue: NoInfer<Value>,
): PreferenceDefinition<Value> & { options: readonly { value: Value; label: string }[] } {
  // Options appear in the order in which the labels are written: `{ yes: 'Yes', no: 'No' }`
  // becomes "yes" and then "no". Keys that look like whole numbers would break this, as JavaScript
  // lists them first and in ascending order. `Partial` permits an undefined label, which turns
  // into an empty text.
  const options = Object.entries<string | undefined>(labels).map(([value, label = '']) => ({
    value: value as Value,
    label,
  }))
  return { kind: 'kind.select', label, description, options, defaultValue }
}

/**
 * The declared return type keeps `kind` to the names that `PreferenceDefinition` allows. Without
 * it, `kind` would widen to `string` and the groups would fail their check against `Rows`.
 */
function textPreference(label: string, description: string): PreferenceDefinition<string> {
  return { kind: 'kind.text', label, description, defaultValue: '' }
}

function tablePreference(
  label: string,
  icon: string,
  defaultValue: OnOffValue,
): PreferenceDefinition<OnOffValue> {
  // The spread has to come first, as `kind` must replace the "kind.select" that it brings along.
  // The options stay "yes" and "no". For example, `tablePreference('Bluesky', 'bluesky', 'no')`
  // asks "Should we show the Bluesky sharing option?" and starts with "no".
  return {
    ...selectPreference(label, `Should we show the ${label} sharing option?`, yesNo, defaultValue),
    kind: 'kind.table',
    table: 'sharingServices',
    icon,
  }
}
