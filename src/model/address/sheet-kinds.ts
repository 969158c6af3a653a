/*
 * Describes the website's side panels as data: each kind maps the names of its props to checks
 * that run on values of unknown type. Small checks are combined into larger ones by functions such
 * as `optional` and `listOf`. These are called while `sheetProps` is being built, so they must be
 * defined above it. The type of the kinds and the object of their names both derive from that
 * table, so a new panel needs an entry there and nothing else here.
 */
import { isRecord } from '../is-record'

/**
 * Also called for a prop that is absent, with undefined as the value. A check that turns undefined
 * down thereby makes its prop required.
 */
export type PropCheck = (value: unknown) => boolean
type Props = Record<string, PropCheck>

/**
 * An empty string passes, so a required text may still be blank.
 */
const text: PropCheck = (value) => typeof value === 'string'
const number: PropCheck = (value) => typeof value === 'number'
const flag: PropCheck = (value) => typeof value === 'boolean'
/**
 * Lets undefined through, but not null: `optional(text)` turns down `{ title: null }`.
 */
const optional =
  (check: PropCheck): PropCheck =>
  (value) =>
    value === undefined || check(value)
/**
 * Compares strictly and with case: of "day", "week" and "month", "Day" is none.
 */
const oneOf =
  (...values: string[]): PropCheck =>
  (value) =>
    values.some((known) => known === value)
/**
 * An empty list passes, since `every` finds nothing to object to.
 */
const listOf =
  (check: PropCheck): PropCheck =>
  (value) =>
    Array.isArray(value) && value.every(check)
/** Other fields than these may stand beside them. */
const recordOf =
  (props: Props): PropCheck =>
  (value) =>
    isRecord(value) && Object.entries(props).every(([name, check]) => check(value[name]))

/**
 * Each item needs a `type` that is a string; which types exist isn't checked, and further fields
 * may stand beside it.
 */
const typedItems = listOf(recordOf({ type: text }))
/**
 * Shared by all panels that need nothing but an id, so a change here reaches every one of them.
 */
const id = { id: text }
/**
 * Shared by the two panels on techniques; `ttpArticles` spreads it and adds `delta`. The search
 * query only has to be a record, whatever it holds.
 */
const techniqueSearch = { queryType: optional(text), searchQuery: isRecord, ttpId: text, ttpLabel: text }

/** The side panels of the website, and what each of them is opened with. */
export const sheetProps = {
  apiToken: {},
  brandMonitoring: id,
  brandMonitoringThread: { id: text, savedSearchId: text },
  changePassword: {},
  commonTopicDebugger: id,
  company: id,
  createEnterpriseCollection: {},
  createEnterpriseTag: {},
  createPersonalTag: {},
  createPriority: {},
  credentialLeak: id,
  dashboardTimeline: { dashboardId: text, entityId: text, label: text },
  customTopic: id,
  cve: id,
  cveArticle: { cveId: text, label: text, urlReferenceCount: optional(number) },
  cyberAttack: id,
  editEnterpriseCollection: id,
  editEnterpriseTag: id,
  editEnterpriseWebAlert: id,
  editFeed: id,
  editGoogleNewsKeyword: {},
  editPersonalCollection: id,
  editPersonalTag: id,
  enterpriseCollectionFeeds: id,
  entry: id,
  entryClicks: {},
  feedPreview: { feedId: text },
  hiddenTrends: {},
  integration: {},
  ioc: id,
  insightsCardArticles: { entryIds: listOf(text), label: text },
  malware: id,
  meme: id,
  mitigations: { mitigations: listOf(isRecord), ttpLabel: optional(text) },
  muteFilter: {
    initialFilter: optional(
      recordOf({
        duration: optional(oneOf('day', 'week', 'month')),
        id: optional(text),
        label: optional(text),
        salience: optional(oneOf('about', 'mention')),
        streamId: optional(text),
        term: optional(
          (term) => recordOf({ text })(term) || recordOf({ id: text, label: optional(text) })(term),
        ),
      }),
    ),
    initialPhrase: optional(text),
    isUpdateMode: optional(flag),
    viaSuggestion: optional(text),
  },
  newsletterAddRecipients: id,
  newsletterRecipients: {},
  newsletterSettings: { feedId: text },
  newsletterSubscribe: id,
  organizeFeeds: {},
  powerSearch: {
    beyondSearchOptions: optional(
      recordOf({
        // The names of the bundles are free, so the values are checked instead: each must be a
        // list of typed items. A record without any bundles passes.
        bundles: (bundles) => isRecord(bundles) && Object.values(bundles).every(typedItems),
        layers: typedItems,
      }),
    ),
  },
  powerSearchArticle: {
    end: optional(number),
    search: recordOf({ layers: optional(typedItems), source: recordOf({ items: typedItems }) }),
    showCount: optional(flag),
    start: optional(number),
    title: optional(text),
  },
  previewAlert: id,
  previewFilter: { id: text, isLegacy: flag },
  previewPriority: id,
  publicationBucketSources: { id: text, label: text },
  refineWebAlert: { id: optional(text), title: optional(text) },
  relatedEntries: id,
  relationshipArticle: {
    entityId: text,
    heading: text,
    relationshipEntityId: text,
    sortBySalience: optional(flag),
  },
  starterKit: { name: text },
  startup: id,
  threatActor: id,
  trend: id,
  trendAnalysis: {
    aliases: optional(listOf(text)),
    definition: text,
    hideIndustries: optional(flag),
    label: text,
  },
  ttpArticles: { delta: optional(number), ...techniqueSearch },
  ttpProcedures: techniqueSearch,
  undeliveredNewsletters: {},
  updatePriority: {},
  vulnerability: {},
} satisfies Record<string, Props>

/**
 * A union of the literal names. It relies on `satisfies` above, which checks the table but keeps
 * its keys; an annotation as `Record<string, Props>` would widen this type to string.
 */
export type SheetKind = keyof typeof sheetProps

/**
 * Maps each kind to its own name, so that `SheetKinds.cve` is "cve". `Object.fromEntries` only
 * knows of string keys, and the cast gives each name its literal type back.
 */
export const SheetKinds = Object.fromEntries(Object.keys(sheetProps).map((kind) => [kind, kind])) as {
  readonly [Kind in SheetKind]: Kind
}
