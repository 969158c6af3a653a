/*
 * Offers to mark everything as read, or what is older than a day or a week, and links to the
 * settings. Each choice is wrapped in `closeAnd`, which closes the drawer and then acts. The
 * marking itself is left to `navigo`, which is handed `onRefresh` along with the request.
 */
import { useRef } from 'react'
import { countUnits, Durations } from '../../../model/time/durations'
import type { Navigo } from '../../../navigation/navigo'
import { Calendar, Duration, Icon, MarkAllRead } from '../../../ui/icons'
import { MockButton } from '../../../ui/kit/base/MockButton'
import { Drawer, type DrawerHandle } from '../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../ui/mobile/drawer/DrawerHeader'
import { MobileMenuItem } from '../../../ui/mobile/menu/MobileMenuItem'
import './MarkAsReadDrawer.css'

interface MarkAsReadDrawerProps {
  navigo: Navigo
  onClose: () => void
  onRefresh?: () => void
  streamId: string
}

/** Asks how much of a stream is to be marked as read. */
export function MarkAsReadDrawer({ navigo, onClose, onRefresh, streamId }: MarkAsReadDrawerProps) {
  const drawerRef = useRef<DrawerHandle>(null)
  // Returns a handler instead of acting at once, so its result can be given straight to `onClick`.
  // The act starts right after `close()` has been called, without waiting for it.
  const closeAnd = (act: () => unknown) => () => {
    drawerRef.current?.close()
    act()
  }
  // The time limit is worked out on the click and not on render, so a drawer that stays open for a
  // while doesn't use an outdated one. With an age of one day, a click on Tuesday at noon gives
  // Monday at noon.
  const markOlderThan = (age: number) =>
    closeAnd(() => navigo.askMarkStreamAsRead(streamId, Date.now() - age, onRefresh))
  // Without this info the first choice names the number of listed articles. Only its label
  // changes: the call behind it is the same either way.
  const streamInfo = navigo.getStreamInfo()
  // A stream sorted by popularity is a choice of articles, and can't be marked as a whole.
  const isWhole = streamInfo && streamInfo.sort !== 'best'

  return (
    <Drawer ref={drawerRef} onClose={onClose}>
      <DrawerHeader>Mark as read</DrawerHeader>
      <MobileMenuItem onClick={closeAnd(() => navigo.askMarkAllAsRead(onRefresh))}>
        <Icon glyph={MarkAllRead} color="secondary" />
        {isWhole ? 'All articles' : `Current ${countUnits(navigo.listEntryIds().length, 'article')}`}
      </MobileMenuItem>
      <MobileMenuItem onClick={markOlderThan(Durations.day)}>
        <Icon glyph={Duration} color="secondary" />
        Older than one day
      </MobileMenuItem>
      <MobileMenuItem onClick={markOlderThan(Durations.week)}>
        <Icon glyph={Calendar} color="secondary" />
        Older than one week
      </MobileMenuItem>
      <div className="Drawer__hint">
        Tip: You can{' '}
        <MockButton
          tagName="span"
          importance="tertiary"
          className="Drawer__hintAction"
          onClick={closeAnd(() => corvane.service('tabsManager').askOpenPage('settings'))}
        >
          change your settings
        </MockButton>{' '}
        to automatically mark as read as you scroll
      </div>
    </Drawer>
  )
}
