import {
  All,
  Annotated,
  BufferSign,
  EvernoteSign,
  IftttSign,
  Keyword,
  LinkedInSign,
  Mute,
  Search,
  Trending,
  ZapierSign,
} from '../../../ui/icons'
import type { FeatureRecord } from '../../streams/cards/FeatureCardList'

interface LandingFeature extends FeatureRecord {
  category: 'more control' | 'share'
}

/** What the welcome page praises, each with our own article about it. */
export const landingFeatures: readonly LandingFeature[] = [
  {
    label: 'All in one place',
    description: 'Organize all your favorite sources into easy-to-read newsfeeds',
    icon: All,
    category: 'more control',
  },
  {
    label: 'Keyword Alerts',
    description: 'Track news about specific products, clients, and competitors',
    icon: Keyword,
    category: 'more control',
    action: { entryId: 'tandro/keyword-alerts' },
  },
  {
    label: 'Notes & highlights',
    description: 'Highlight interesting snippets, add notes, and save to personal boards',
    icon: Annotated,
    category: 'more control',
    action: { entryId: 'tandro/notes-and-highlights' },
  },
  {
    label: 'Mute Filters',
    description: 'Remove irrelevant articles from your feeds using keywords and operators',
    icon: Mute,
    category: 'more control',
    action: { entryId: 'tandro/mute-filters' },
  },
  {
    label: 'Search',
    description: 'Delve into the specific articles that interest you within your Tandro',
    icon: Search,
    category: 'more control',
    action: { entryId: 'tandro/search' },
  },
  {
    label: 'Sort by popularity',
    description: 'Sort your feeds by popularity to spot trending events faster',
    icon: Trending,
    category: 'more control',
    action: { entryId: 'tandro/sort-by-popularity' },
  },
  {
    label: 'LinkedIn',
    description: 'Easily share your best Tandro finds with your LinkedIn network',
    icon: LinkedInSign,
    category: 'share',
    action: { entryId: 'tandro/linkedin' },
  },
  {
    label: 'Buffer',
    description: 'Connect Tandro to Buffer and share great content to your social media outlets',
    icon: BufferSign,
    category: 'share',
    action: { entryId: 'tandro/buffer' },
  },
  {
    label: 'Zapier',
    description: 'Integrate with Salesforce, Trello, MailChimp and 700+ other apps',
    icon: ZapierSign,
    category: 'share',
    action: { entryId: 'tandro/zapier' },
  },
  {
    label: 'IFTTT',
    description: 'Replace manual cut-and-paste with automated IFTTT recipes',
    icon: IftttSign,
    category: 'share',
    action: { entryId: 'tandro/ifttt' },
  },
  {
    label: 'Evernote',
    description: 'One-click save to any of your Evernote notebooks',
    icon: EvernoteSign,
    category: 'share',
    action: { entryId: 'tandro/evernote' },
  },
]
