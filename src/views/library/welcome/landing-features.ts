/*
 * Lists the features that the landing page praises, as fixed data. The page filters the list by
 * category into its two sections, and filtering keeps the order, so the order here is the order of
 * the cards. Label, description and icon appear on phones and tablets alike, while the action
 * takes effect only on the larger cards. An entryId has to name an article that the test beside
 * this list finds in its world, or the test fails.
 */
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
import type { FeatureRecord } from './cards/FeatureCardList'

/**
 * Adds only the section to a FeatureRecord, so the filtered records can go to FeatureCardList as
 * they are. That list uses the label as the React key, so labels must differ within a category.
 */
interface LandingFeature extends FeatureRecord {
  /**
   * The page filters for exactly these two values. A third one would type-check here, yet its
   * features would show nowhere until the page has a section for it.
   */
  category: 'more control' | 'share'
}

/** What the welcome page praises. An article of our blog explains each of them, except the first. */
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
    action: { entryId: 'tandro-blog/keyword-alerts-the-news-about-you-wherever-it-appears+1:0=' },
  },
  {
    label: 'Notes & highlights',
    description: 'Highlight interesting snippets, add notes, and save to personal boards',
    icon: Annotated,
    category: 'more control',
    action: { entryId: 'tandro-blog/notes-and-highlights-for-your-whole-team+1:0=' },
  },
  {
    label: 'Mute Filters',
    description: 'Remove irrelevant articles from your feeds using keywords and operators',
    icon: Mute,
    category: 'more control',
    action: { entryId: 'tandro-blog/new-mute-a-topic-for-a-week+1:0=' },
  },
  {
    label: 'Search',
    description: 'Delve into the specific articles that interest you within your Tandro',
    icon: Search,
    category: 'more control',
    action: { entryId: 'tandro-blog/find-that-article-again+1:0=' },
  },
  {
    label: 'Sort by popularity',
    description: 'Sort your feeds by popularity to spot trending events faster',
    icon: Trending,
    category: 'more control',
    action: { entryId: 'tandro-blog/popular-first-what-everybody-is-reading+1:0=' },
  },
  {
    label: 'LinkedIn',
    description: 'Easily share your best Tandro finds with your LinkedIn network',
    icon: LinkedInSign,
    category: 'share',
    action: { entryId: 'tandro-blog/share-what-you-find-on-linkedin+1:0=' },
  },
  {
    label: 'Buffer',
    description: 'Connect Tandro to Buffer and share great content to your social media outlets',
    icon: BufferSign,
    category: 'share',
    action: { entryId: 'tandro-blog/plan-a-week-of-posts-with-buffer+1:0=' },
  },
  {
    label: 'Zapier',
    description: 'Integrate with Salesforce, Trello, MailChimp and 700+ other apps',
    icon: ZapierSign,
    category: 'share',
    action: { entryId: 'tandro-blog/seven-hundred-apps-one-zapier+1:0=' },
  },
  {
    label: 'IFTTT',
    description: 'Replace manual cut-and-paste with automated IFTTT recipes',
    icon: IftttSign,
    category: 'share',
    action: { entryId: 'tandro-blog/stop-copying-and-pasting-recipes-from-ifttt+1:0=' },
  },
  {
    label: 'Evernote',
    description: 'One-click save to any of your Evernote notebooks',
    icon: EvernoteSign,
    category: 'share',
    action: { entryId: 'tandro-blog/keep-an-article-in-evernote-for-good+1:0=' },
  },
]
