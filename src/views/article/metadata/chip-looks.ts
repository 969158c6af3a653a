/*
 * Holds the looks that drawChip spreads into InterestingMetadata, by kind of chip. Feedback,
 * Instapaper and Evernote have none and show their label alone, while keywords are drawn apart by
 * drawKeyword. The look for cvss is that of a mild case: drawChip puts a stronger colour and
 * importance over it when the vulnerability is severe.
 */
import type { LucideIcon } from 'lucide-react'
import {
  AI,
  Board,
  Bookmark,
  type IconColor,
  Keyword,
  Priority,
  RedditSign,
  Trending,
  Vulnerability,
} from '../../../ui/icons'
import type { ChipKind } from './chips'

/**
 * Fields must bear the names of InterestingMetadata's props, since the look is spread into it as
 * it is.
 */
export interface ChipLook {
  className?: string
  iconColor?: IconColor
  iconComponent?: LucideIcon
  iconTitle?: string
  importance?: 'primary' | 'secondary'
  isIconFilled?: boolean
}

/** How each reason looks; one without a look is its label alone. */
export const looks: Partial<Record<ChipKind, ChipLook>> = {
  board: { iconComponent: Board, iconColor: 'accent', iconTitle: 'Board' },
  readLater: {
    className: 'MobileEntryMetadataReadLater',
    iconComponent: Bookmark,
    iconColor: 'accent',
    isIconFilled: true,
  },
  priority: { iconComponent: Priority, iconColor: 'accent', iconTitle: 'Prioritized by Tandro AI' },
  aiFeed: { iconComponent: AI, iconTitle: 'AI Feed', importance: 'secondary' },
  cvss: { iconComponent: Vulnerability, iconTitle: 'CVSS Score', importance: 'secondary' },
  meme: {
    className: 'MobileEntryMetadataMeme',
    iconComponent: Trending,
    iconColor: 'accent',
    iconTitle: 'Trending',
  },
  subreddit: { iconComponent: RedditSign, iconTitle: 'Reddit', importance: 'secondary' },
  keywordAlert: { iconComponent: Keyword, iconTitle: 'Keyword Alert', importance: 'secondary' },
}
