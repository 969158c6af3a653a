import type { ReactNode } from 'react'

/** A hint: a dot on something new, and what it says. */
export interface CoachmarkConfig {
  id: string
  title: string
  description: ReactNode
  /** Waits this long before it shows, in milliseconds. */
  delay?: number
  pulse: boolean
  /** It speaks by itself as soon as it shows. */
  autoActivate: boolean
  corner: 'top-left' | 'top-right' | 'bottom-left' | 'bottom-right'
  tooltipSide: 'top' | 'bottom' | 'left'
  xOffset?: string
  yOffset?: string
  zIndex?: number
  /** The tour that it is a step of. */
  sequence?: CoachmarkSequence
  step?: number
  totalSteps?: number
}

export type CoachmarkSequence = 'brand-mentions-agent' | 'credential-leaks-agent'

const below = { corner: 'bottom-left', tooltipSide: 'bottom', xOffset: '50%' } as const
const beside = { corner: 'top-left', tooltipSide: 'left' } as const
const aboveTable = { corner: 'bottom-right', tooltipSide: 'bottom', xOffset: '50%' } as const

const newestArticles = (
  <>
    This will auto-populate with the <b>3 newest or most popular articles</b> published since the previous
    issue was sent
  </>
)

/** Those further up show first. */
export const coachmarkConfigs: readonly CoachmarkConfig[] = [
  {
    id: 'entries-ai-actions',
    title: 'Ask AI about multiple articles',
    description: 'Create executive summaries, generate reports, and run your own actions',
    delay: 1000,
    pulse: true,
    autoActivate: true,
    ...below,
    yOffset: '-8px',
  },
  {
    id: 'article-ai-actions',
    title: 'Ask AI',
    description: 'Summarize key insights, translate, and run your own actions...',
    delay: 1000,
    pulse: false,
    autoActivate: true,
    ...below,
    yOffset: '-8px',
  },
  {
    id: 'cyber-attack-dashboard',
    title: 'Cyberattack Intel Agent',
    description: 'Discover, track, and respond to the latest cyberattacks',
    delay: 1000,
    pulse: true,
    autoActivate: false,
    corner: 'top-right',
    tooltipSide: 'top',
    xOffset: '16px',
    yOffset: '50%',
  },
  {
    id: 'change-layout-button',
    title: 'Change article view',
    description: 'You can choose between title, magazine, cards, and article views.',
    pulse: true,
    autoActivate: false,
    corner: 'top-right',
    tooltipSide: 'bottom',
    xOffset: '1.2rem',
    yOffset: '50%',
    zIndex: 1,
  },
  {
    id: 'save-to-knowledge-board',
    title: 'Save article to Board',
    description: 'Click on the star icon to save an article to a Board for reference or sharing.',
    delay: 4000,
    pulse: true,
    autoActivate: true,
    ...aboveTable,
  },
  {
    id: 'add-highlight',
    title: 'Add highlights',
    description: 'As you\'re reading, select important passages and click "Highlight".',
    delay: 1000,
    pulse: true,
    autoActivate: true,
    ...beside,
  },
  {
    id: 'add-newsletter-board-block',
    title: 'Articles will auto-populate from your Board',
    description: 'Each issue will include all the articles saved since the last issue was sent',
    pulse: true,
    autoActivate: false,
    ...beside,
    xOffset: '-24px',
    yOffset: '8px',
  },
  {
    id: 'add-newsletter-feed-block',
    title: 'Articles will auto-populate from your AI Feed',
    description: newestArticles,
    pulse: true,
    autoActivate: false,
    ...beside,
    xOffset: '-24px',
    yOffset: '8px',
  },
  {
    id: 'add-newsletter-folder-block',
    title: 'Articles will auto-populate from your Folder',
    description: newestArticles,
    pulse: true,
    autoActivate: false,
    ...beside,
    xOffset: '-24px',
    yOffset: '8px',
  },
  {
    id: 'edit-newsletter-template',
    title: 'Edit newsletter design',
    description: 'Edit colors, logo, header, footer, etc. for all future issues',
    pulse: true,
    autoActivate: true,
    ...beside,
    xOffset: '-43px',
    yOffset: '7px',
  },
  {
    id: 'edit-newsletter-issue',
    title: 'Edit next issue',
    description: 'Edit and reorder articles, or add commentary to your next issue',
    pulse: true,
    autoActivate: false,
    ...beside,
    xOffset: '33px',
    yOffset: '12px',
  },
  {
    id: 'smart-suggestions',
    title: 'Suggestions',
    description: 'Click on the Sparkle icon to explore suggestions relevant to your query',
    pulse: false,
    autoActivate: true,
    ...below,
    yOffset: '-13px',
  },
  {
    id: 'malware-insight-article-prompt',
    title: 'New Malware Insights Card',
    description: 'Discover links to threat actors, vulnerabilities, TTPs, detection rules, and more',
    delay: 1000,
    pulse: true,
    autoActivate: true,
    corner: 'bottom-left',
    tooltipSide: 'left',
    yOffset: '12px',
  },
  {
    id: 'sort-by-newsletter',
    title: 'Prioritize what matters most',
    description:
      'This section will feature the highest-impact articles from your AI Feed or Folder. Articles within the section will be ordered based on the importance and reach of the story.',
    pulse: true,
    autoActivate: true,
    corner: 'top-right',
    tooltipSide: 'bottom',
    xOffset: '48px',
    yOffset: '44px',
  },
  ...tour('brand-mentions-agent', [
    {
      id: 'brand-mentions-source-type-filter',
      title: 'Source types filter',
      description: 'Show or hide results from specific source types such as forums, Telegram, and leak sites',
    },
    {
      id: 'brand-mentions-mention-type-filter',
      title: 'Mention type filter',
      description: 'Filter results by mention type to separate threats from noise',
    },
    {
      id: 'brand-mentions-exclude-keywords',
      title: 'Exclude keywords',
      description:
        'Type any keyword or highlight text in the Original post or What? So what? columns to exclude keywords from the table',
    },
    {
      id: 'brand-mentions-exclude-sources',
      title: 'Exclude sources',
      description: 'Exclude results from a specific source',
    },
  ]),
  ...tour('credential-leaks-agent', [
    {
      id: 'credential-leaks-password-requirements',
      title: 'Password requirements filter',
      description: "Filter results to only show credentials that match your organization's password policy",
    },
    {
      id: 'credential-leaks-leak-types',
      title: 'Leak types filter',
      description: 'Filter results by leak type, such as stealer logs, ransomware leaks, or combo lists',
    },
    {
      id: 'credential-leaks-password-only',
      title: 'Password leaks filter',
      description: 'Hide email-only results and show only credentials with an associated password',
    },
  ]),
]

function tour(
  sequence: CoachmarkSequence,
  steps: Pick<CoachmarkConfig, 'id' | 'title' | 'description'>[],
): CoachmarkConfig[] {
  return steps.map((step) => ({ ...step, sequence, pulse: true, autoActivate: true, ...aboveTable }))
}
