import { Alerts } from '../ai/services/alerts/alerts'
import { InsightCards } from '../ai/services/insights/insights'
import { Ixo } from '../ai/services/ixo'
import { Memes } from '../ai/services/meme'
import { Prompts } from '../ai/services/prompts'
import { Suggestions } from '../ai/services/suggestions'
import { Suggesto } from '../ai/services/suggesto'
import { AuthService } from '../auth/auth'
import { Net } from '../core/base/net'
import { Profile } from '../core/base/profile'
import { InAppReviewService } from '../core/device/in-app-review'
import { MobileTheme } from '../core/device/mobile-theme'
import { MobileToastService } from '../core/device/mobile-toast'
import { Resize } from '../core/device/resize'
import { SharedMenuService } from '../core/device/shared-menu'
import { Shortcuts } from '../core/device/shortcuts'
import { Toast } from '../core/device/toast'
import { TabsManager } from '../navigation/tabs-manager'
import { EnterpriseTags } from '../services/boards/enterprise-tags'
import { PersonalTags } from '../services/boards/personal-tags'
import { Tags } from '../services/boards/tags'
import { Discover } from '../services/discover/discover'
import { KeywordAlerts } from '../services/discover/keyword-alerts'
import { Libraries } from '../services/discover/libraries'
import { Reddit } from '../services/discover/reddit'
import { StarterKits } from '../services/discover/starter-kits'
import { Topics } from '../services/discover/topics'
import { WebsiteFeeds } from '../services/discover/website-feeds'
import { Feeds } from '../services/feeds/feeds'
import { EnterpriseFilters } from '../services/filters/enterprise-filters'
import { EnterpriseMuteFilters } from '../services/filters/enterprise-mute-filters'
import { EnterprisePriorities } from '../services/filters/enterprise-priorities'
import { MuteFilters } from '../services/filters/mute-filters'
import { PersonalFilters } from '../services/filters/personal-filters'
import { PersonalMuteFilters } from '../services/filters/personal-mute-filters'
import { PersonalPriorities } from '../services/filters/personal-priorities'
import { Priorities } from '../services/filters/priorities'
import { Collections } from '../services/folders/collections'
import { EnterpriseCollections } from '../services/folders/enterprise-collections'
import { LeftNav } from '../services/folders/leftnav'
import { PersonalCollections } from '../services/folders/personal-collections'
import { Evernote } from '../services/integrations/evernote'
import { Instapaper } from '../services/integrations/instapaper'
import { Integrations } from '../services/integrations/integrations'
import { Sheets } from '../services/integrations/sheets'
import { Preferences } from '../services/preferences/preferences'
import { Reader } from '../services/reader/reader'
import { Analytics } from '../services/reading-aids/analytics'
import { BSA } from '../services/reading-aids/bsa'
import { Coachmarks } from '../services/reading-aids/coachmarks'
import { Images } from '../services/reading-aids/images'
import { NewFeatures } from '../services/reading-aids/new-features'
import { Today } from '../services/reading-aids/today'
import { Transitions } from '../services/reading-aids/transitions'
import { Enterprise } from '../services/team/enterprise'
import { EnterpriseAssets } from '../services/team/enterprise-assets'
import { MobileLeftnavService } from '../views/library/leftnav/mobile-leftnav'

/**
 * Every service by the name it is asked for. The container creates and loads them in this order;
 * a service that asks for a peer while being made would find nothing.
 */
export const serviceTable = {
  alerts: { factory: (name: string) => new Alerts(name) },
  coachmarks: { factory: (name: string) => new Coachmarks(name) },
  collections: { factory: (name: string) => new Collections(name) },
  enterprise: { factory: (name: string) => new Enterprise(name) },
  enterpriseassets: { factory: (name: string) => new EnterpriseAssets(name) },
  enterprisecollections: { factory: (name: string) => new EnterpriseCollections(name) },
  enterprisefilters: { factory: (name: string) => new EnterpriseFilters(name) },
  enterprisemutefilters: { factory: (name: string) => new EnterpriseMuteFilters(name) },
  enterprisepriorities: { factory: (name: string) => new EnterprisePriorities(name) },
  enterprisetags: { factory: (name: string) => new EnterpriseTags(name) },
  feeds: { factory: (name: string) => new Feeds(name) },
  image: { factory: (name: string) => new Images(name) },
  insights: { factory: (name: string) => new InsightCards(name) },
  ixo: { factory: (name: string) => new Ixo(name) },
  mutefilters: { factory: (name: string) => new MuteFilters(name) },
  net: { factory: (name: string) => new Net(name) },
  personalpriorities: { factory: (name: string) => new PersonalPriorities(name) },
  personalcollections: { factory: (name: string) => new PersonalCollections(name) },
  personalfilters: { factory: (name: string) => new PersonalFilters(name) },
  personalmutefilters: { factory: (name: string) => new PersonalMuteFilters(name) },
  personaltags: { factory: (name: string) => new PersonalTags(name) },
  preferences: { factory: (name: string) => new Preferences(name) },
  priorities: { factory: (name: string) => new Priorities(name) },
  profile: { factory: (name: string) => new Profile(name) },
  reader: { factory: (name: string) => new Reader(name) },
  sheets: { factory: (name: string) => new Sheets(name) },
  suggesto: { factory: (name: string) => new Suggesto(name) },
  tags: { factory: (name: string) => new Tags(name) },
  toast: { factory: (name: string) => new Toast(name) },
  topics: { factory: (name: string) => new Topics(name) },
  websitefeeds: { factory: (name: string) => new WebsiteFeeds(name) },
  analytics: { factory: (name: string) => new Analytics(name) },
  bsa: { factory: (name: string) => new BSA(name) },
  discover: { factory: (name: string) => new Discover(name) },
  evernote: { factory: (name: string) => new Evernote(name) },
  instapaper: { factory: (name: string) => new Instapaper(name) },
  integrations: { factory: (name: string) => new Integrations(name) },
  keywordalerts: { factory: (name: string) => new KeywordAlerts(name) },
  leftnav: { factory: (name: string) => new LeftNav(name) },
  libraries: { factory: (name: string) => new Libraries(name) },
  meme: { factory: (name: string) => new Memes(name) },
  newfeatures: { factory: (name: string) => new NewFeatures(name) },
  prompts: { factory: (name: string) => new Prompts(name) },
  reddit: { factory: (name: string) => new Reddit(name) },
  starterkits: { factory: (name: string) => new StarterKits(name) },
  suggestions: { factory: (name: string) => new Suggestions(name) },
  today: { factory: (name: string) => new Today(name) },
  transitions: { factory: (name: string) => new Transitions(name) },
  auth: { factory: (name: string) => new AuthService(name) },
  inAppReview: { factory: (name: string) => new InAppReviewService(name) },
  mobileleftnav: { factory: (name: string) => new MobileLeftnavService(name) },
  mobileTheme: { factory: (name: string) => new MobileTheme(name) },
  mobileToast: { factory: (name: string) => new MobileToastService(name) },
  resize: { factory: (name: string) => new Resize(name) },
  sharedMenu: { factory: (name: string) => new SharedMenuService(name) },
  shortcuts: { factory: (name: string) => new Shortcuts(name) },
  tabsManager: { factory: (name: string) => new TabsManager(name) },
}
