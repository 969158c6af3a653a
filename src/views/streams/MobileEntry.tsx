/*
 * Renders one article by its id and wires up its gestures: a tap opens it, a long press or the
 * Actions button opens a drawer, and swipes are left to `RowSwipes`. Two flags kept in the row say
 * which drawers are open. The feedback drawer is reached through the same function from a swipe
 * and from the actions drawer. As long as `useEntry` has no article to give, an empty div stands
 * in for the row.
 */
import { useState } from 'react'
import { LessLikeThisDrawer } from '../../ai/widgets/LessLikeThisDrawer'
import { askSignup } from '../../auth/ask-signup'
import { hapticFeedback } from '../../core/shell/shell'
import type { EntryLayout } from '../../model/preferences/entry-layouts'
import type { MobileDensity } from '../../model/preferences/values'
import type { PageManager } from '../../navigation/page-manager'
import { classNames } from '../../ui/kit/base/class-names'
import { DeepPressButton } from '../../ui/mobile/row/DeepPressButton'
import { ForceTouchable } from '../../ui/motion/ForceTouchable'
import { EntryActionsDrawer } from './EntryActionsDrawer'
import './MobileEntry.css'
import { openEntry } from '../article/entry-actions'
import type { MetadataOptions } from '../article/MobileEntryMetadata'
import { useEntry } from '../article/use-entry'
import { useSurroundings } from '../article/use-surroundings'
import { EntryBody } from './row/EntryBody'
import { RowSwipes } from './row/RowSwipes'

/** What a list decides about all its rows. */
export interface EntryRowOptions extends Omit<MetadataOptions, 'hideSourceTitle'> {
  /** The stream that somebody reads here. What is marked or saved is counted for it. */
  contextStream?: string
  /** The stream of the list. A feed's own list needs no names of sources. */
  streamId?: string
  /**
   * A list that leaves these two out gets `magazine` rows with `comfortable` density.
   */
  layout?: EntryLayout
  density?: MobileDensity
  hideRelatedEntries?: boolean
  highlightKeywords?: boolean
  /** Without it a long press offers nothing. */
  pageManager?: PageManager
}

export interface MobileEntryProps extends EntryRowOptions {
  entryId: string
  className?: string
  selected?: boolean
  /** Shows once, by itself, how the row slides. */
  demo?: boolean
}

/** Up to this width, in px, rows on a tablet look as on a phone. */
const NARROW_TABLET = 740

/** An article in a list. Whatever the reader changes about it shows at once. */
export function MobileEntry({
  className,
  contextStream,
  demo = false,
  density = 'comfortable',
  entryId,
  layout = 'magazine',
  pageManager,
  selected = false,
  ...look
}: MobileEntryProps) {
  const entry = useEntry(entryId)
  const { availableWidth, displayMode, theme, ...surroundings } = useSurroundings()
  const [isActionDrawerOpen, setIsActionDrawerOpen] = useState(false)
  const [isFeedbackDrawerOpen, setIsFeedbackDrawerOpen] = useState(false)
  // Has to stay below the hooks: React needs them to run in the same order on each render, with or
  // without an article.
  if (!entry) return <div />

  const listed = { entry, contextStream }
  const isTablet = displayMode === 'tablet'
  // A tablet with 741 px to spare is wide, one with 740 px is not, and a phone never is. Phones
  // and wide tablets get a density class; a narrow tablet gets none.
  const isWide = isTablet && availableWidth > NARROW_TABLET
  const showActions = () => setIsActionDrawerOpen(true)
  // Who is not signed in is asked to sign up instead, whether the wish came from a swipe or from
  // the drawer.
  const showFeedback = () => (corvane.getUserId() ? setIsFeedbackDrawerOpen(true) : askSignup())

  const row = (
    <ForceTouchable
      onClick={() => {
        // A click that arrives while the drawer is open, such as one that follows the long press,
        // must not open the article as well.
        if (!isActionDrawerOpen) void openEntry(listed)
      }}
      onDeepPress={() => {
        // Returns before the vibration, so that a press which opens nothing is not felt either.
        if (!pageManager) return
        hapticFeedback()
        showActions()
      }}
      pageManager={pageManager}
    >
      <article
        id={`entry-${entryId}`}
        data-entry-id={entryId}
        data-key={entryId}
        className={classNames(
          'entry mobile OpenAnimationOverview MobileEntry',
          `MobileEntry--${displayMode}`,
          (isWide || !isTablet) && `MobileEntry--density-${density}`,
          entry.isRead() && 'entry--read',
          entry.isPrioritized() && 'prioritized',
          entry.isContentRTL() && 'MobileEntry--rtl',
          selected && 'selected',
          layout,
          className,
        )}
      >
        <EntryBody
          {...look}
          {...{ density, displayMode, entry, layout, theme }}
          isInColumns={isWide && density === 'compact' && layout === 'titleOnly'}
        />
        {pageManager && <DeepPressButton label="Actions" onClick={showActions} />}
      </article>
    </ForceTouchable>
  )

  // Cards on a tablet are the one case without swipes. The drawers stand beside the row and not
  // within it, so clicks in them do not bubble up to `ForceTouchable` and open the article.
  return (
    <>
      {isTablet && layout === 'cards' ? (
        row
      ) : (
        <RowSwipes
          demo={demo}
          listed={listed}
          swipeActions={surroundings.swipeActions}
          isInstapaperConnected={surroundings.isInstapaperConnected}
          onLessLikeThis={showFeedback}
        >
          {row}
        </RowSwipes>
      )}
      {isActionDrawerOpen && (
        <EntryActionsDrawer
          {...listed}
          isEvernoteConnected={surroundings.isEvernoteConnected}
          isInstapaperConnected={surroundings.isInstapaperConnected}
          pageManager={pageManager}
          onClose={() => setIsActionDrawerOpen(false)}
          onOpenFeedbackDrawer={showFeedback}
        />
      )}
      {isFeedbackDrawerOpen && (
        <LessLikeThisDrawer entry={entry} onClose={() => setIsFeedbackDrawerOpen(false)} />
      )}
    </>
  )
}
