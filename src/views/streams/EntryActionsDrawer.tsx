/*
 * Shows the drawer of actions for one article, as a column of rows. State such as read, saved or
 * connected is taken from the entry and the props at each render and picks the label, the icon and
 * sometimes the action of a row. All rows are built by one helper, which closes the drawer and
 * then runs the action. The work itself is done by the shared entry actions, except for the
 * feedback drawer, which the caller opens.
 */
import type { LucideIcon } from 'lucide-react'
import { useRef } from 'react'
import { ReadLaterIntegrations } from '../../model/account/integrations'
import type { JSONEntry } from '../../model/entry/entry'
import type { PageManager } from '../../navigation/page-manager'
import {
  Board,
  Bookmark,
  Dislike,
  EvernoteSign,
  Icon,
  InstapaperSign,
  MarkAbove,
  MarkBelow,
  MarkRead,
  MarkUnread,
  Share,
} from '../../ui/icons'
import { Drawer, type DrawerHandle } from '../../ui/mobile/drawer/Drawer'
import { MobileMenuItem } from '../../ui/mobile/menu/MobileMenuItem'
import {
  markAboveAsRead,
  markBelowAsRead,
  openSavePage,
  saveToEvernote,
  saveToInstapaper,
  share,
  toggleRead,
  toggleReadLater,
} from '../article/entry-actions'

interface EntryActionsDrawerProps {
  entry: JSONEntry
  contextStream?: string
  isEvernoteConnected?: boolean
  isInstapaperConnected?: boolean
  /** Its list tells which articles stand above and below. */
  pageManager?: PageManager
  /**
   * Called right after this drawer has been told to close.
   */
  onOpenFeedbackDrawer: () => void
  onClose: () => void
}

/** Everything that can be done with an article of a list. */
export function EntryActionsDrawer({
  entry,
  contextStream,
  isEvernoteConnected = false,
  isInstapaperConnected = false,
  pageManager,
  onOpenFeedbackDrawer,
  onClose,
}: EntryActionsDrawerProps) {
  const drawerRef = useRef<DrawerHandle>(null)
  // The actions that take this get the stream along with the article; saving to a service and
  // sharing need the article alone.
  const listed = { entry, contextStream }

  // A function that returns an element, not a component. A component defined in here would be a
  // new type at each render, and React would mount its rows afresh every time.
  const row = (glyph: LucideIcon, label: string, act: () => unknown) => (
    <MobileMenuItem
      onClick={() => {
        // Closing comes first, so the drawer does not stay open while the action waits for an
        // answer. The result of act is dropped, so an action has to tell of its own failure.
        drawerRef.current?.close()
        void act()
      }}
    >
      <Icon glyph={glyph} color="secondary" />
      {label}
    </MobileMenuItem>
  )

  // Instapaper, when connected, replaces the row for reading later, whereas Evernote adds a row of
  // its own. The decoration of the entry changes only the wording: "Open in Evernote" and "Save to
  // Evernote" both call saveToEvernote.
  return (
    <Drawer ref={drawerRef} aria-label={entry.getTitle()} onClose={onClose}>
      {isInstapaperConnected
        ? row(
            InstapaperSign,
            entry.getDecoration(ReadLaterIntegrations.instapaper)
              ? 'Saved to Instapaper'
              : 'Save to Instapaper',
            () => saveToInstapaper(entry),
          )
        : row(Bookmark, entry.isQuicklisted() ? 'Undo save' : 'Read later', () => toggleReadLater(entry))}
      {isEvernoteConnected &&
        row(
          EvernoteSign,
          entry.getDecoration(ReadLaterIntegrations.evernote) ? 'Open in Evernote' : 'Save to Evernote',
          () => saveToEvernote(entry),
        )}
      {row(Board, 'Save to board', () => openSavePage(listed))}
      {row(Dislike, 'Less like this', onOpenFeedbackDrawer)}
      {row(Share, 'Share', () => share(entry))}
      {entry.isRead()
        ? row(MarkUnread, 'Mark as unread', () => toggleRead(listed))
        : row(MarkRead, 'Mark as read', () => toggleRead(listed))}
      {row(MarkAbove, 'Mark above as read', () => markAboveAsRead(listed, pageManager))}
      {row(MarkBelow, 'Mark below as read', () => markBelowAsRead(listed, pageManager))}
    </Drawer>
  )
}
