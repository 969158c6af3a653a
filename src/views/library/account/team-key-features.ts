import {
  Annotated,
  Bookmark,
  BufferSign,
  Idea,
  Keyword,
  Newsletter,
  Phone,
  Search,
  Team,
  Trending,
} from '../../../ui/icons'
import type { FeatureRecord } from '../welcome/cards/FeatureCardList'

/** The main features for teams, each with the article of our blog that explains it. */
export const teamKeyFeatures: readonly FeatureRecord[] = [
  {
    label: 'Team Feeds',
    description: 'Keep up with key sources, blogs, and industry trends as a team',
    icon: Team,
    action: { entryId: 'tandro-blog/one-list-of-sources-for-the-whole-team+1:0=' },
  },
  {
    label: 'Keyword Alerts',
    description: 'Track news about your products, clients, competitors, or any other keyword',
    icon: Keyword,
    action: { entryId: 'tandro-blog/keyword-alerts-the-news-about-you-wherever-it-appears+1:0=' },
  },
  {
    label: 'Boards, notes & highlights',
    description: 'Use boards, notes, and highlights to streamline your research',
    icon: Annotated,
    action: { entryId: 'tandro-blog/notes-and-highlights-for-your-whole-team+1:0=' },
  },
  {
    label: 'Save external URLs',
    description: 'Use our browser and mobile add-ons to easily save content from anywhere',
    icon: Bookmark,
    action: { entryId: 'tandro-blog/save-a-page-from-anywhere+1:0=' },
  },
  {
    label: 'Team Newsletters',
    description: 'Team newsletters are great for sharing intelligence across teams',
    icon: Newsletter,
    action: { entryId: 'tandro-blog/a-newsletter-that-writes-itself-from-your-board+1:0=' },
  },
  {
    label: 'Trending stories',
    description: 'Spot viral content as it starts gaining unusual popularity',
    icon: Trending,
    action: { entryId: 'tandro-blog/popular-first-what-everybody-is-reading+1:0=' },
  },
  {
    label: 'Buffer integration',
    description: 'Share great content to your social media channels using Buffer',
    icon: BufferSign,
    action: { entryId: 'tandro-blog/plan-a-week-of-posts-with-buffer+1:0=' },
  },
  {
    label: 'Search in your Tandro',
    description: 'Easily find specific articles in your feeds, boards, and annotations',
    icon: Search,
    action: { entryId: 'tandro-blog/find-that-article-again+1:0=' },
  },
  {
    label: 'Go mobile',
    description: 'Enjoy the full power of Tandro Business on your iOS or Android phone',
    icon: Phone,
    action: { entryId: 'tandro-blog/the-same-news-on-your-phone+1:0=' },
  },
  {
    label: 'Onboarding tips',
    description: 'Tips and best practices on how to successfully onboard your teammates',
    icon: Idea,
    action: { entryId: 'tandro-blog/five-things-to-do-in-your-teams-first-week+1:0=' },
  },
]
