/*
 * Draws a line of the drawer from optional parts: icon, picture, label, unread count, menu button
 * and drag handle. Edit mode, shared by all rows, decides which of them appear and whether a tap
 * does anything. A tap ends in `press`, either from the label's button or, for editable rows, from
 * the touch wrapper around the whole line. The row keeps only its highlight and the number of
 * failed pictures as state; counts and edit mode come from services through hooks.
 */
import type { LucideIcon } from 'lucide-react'
import { memo, type ReactNode, useEffect, useId, useState } from 'react'
import { formatUnreadCount } from '../../../../model/leftnav/unread-count'
import { classifyStreamId } from '../../../../model/stream/stream-id'
import { Drag, Feed, Icon, Options } from '../../../../ui/icons'
import { Button } from '../../../../ui/kit/base/Button'
import { classNames } from '../../../../ui/kit/base/class-names'
import { useOnline } from '../../../../ui/kit/media/use-online'
import { ForceTouchable } from '../../../../ui/motion/ForceTouchable'
import { useLeftnavEditMode } from '../use-leftnav-edit-mode'
import './MobileLeftnavListRow.css'
import { useStreamUnreadCount } from './use-stream-unread-count'

interface MobileLeftnavListRowProps {
  /** The label. */
  children: ReactNode
  className?: string
  /**
   * Only the mark left by a tap is dropped; the tap itself still works.
   */
  disableHighlight?: boolean
  faviconUrl?: string
  /** Takes the place of a missing or broken favicon. */
  fallbackIconUrl?: string
  iconComponent?: LucideIcon
  /** Read aloud where a tap on the icon does something of its own. */
  iconLabel?: string
  /** Whether that has opened something below the row. */
  isExpanded?: boolean
  isDraggable?: boolean
  /** Has a menu, which opens by a deep press or, in edit mode, by a button. */
  isEditable?: boolean
  /** The route that a tap opens. */
  linkUri?: string
  /** For rows without a route. */
  onClick?: () => void
  /**
   * Without it the icon is mere decoration and a tap on it counts as one on the row.
   */
  onIconClick?: () => void
  onMoreClick?: () => void
  /** Whose unread articles are counted. */
  streamId?: string
}

/** One line of the drawer. */
export const MobileLeftnavListRow = memo(function MobileLeftnavListRow({
  children,
  className,
  disableHighlight = false,
  faviconUrl,
  fallbackIconUrl,
  iconComponent,
  iconLabel,
  isExpanded,
  isDraggable = false,
  isEditable = false,
  linkUri,
  onClick,
  onIconClick,
  onMoreClick,
  streamId,
}: MobileLeftnavListRowProps) {
  const isEditMode = useLeftnavEditMode()
  // Edit mode alone is not enough: a row without a menu keeps its button, its count and its tap.
  const isEdited = isEditable && isEditMode
  const { capped, count } = useStreamUnreadCount(streamId)
  // 12 with `capped` gives "12+". An empty result draws no badge.
  const unread = formatUnreadCount(count, capped)
  const [isHighlighted, setIsHighlighted] = useHighlight()
  // Ties the buttons to the label: each names itself first and then the label, so a screen reader
  // hears "More Cities" rather than the same "More" on every row.
  const labelId = useId()

  // A route takes precedence, and `onClick` is then not called. The drawer closes without waiting
  // for the page to open; for a row without a route it is left as it is.
  function press() {
    if (!disableHighlight) setIsHighlighted(true)
    if (!linkUri) return onClick?.()
    void corvane.service('tabsManager').askOpenPage(linkUri)
    corvane.service('mobileleftnav').close()
  }

  const row = (
    <div className={classNames('MobileLeftnavListRow', className)}>
      {iconComponent && (
        <RowIcon glyph={iconComponent} isExpanded={isExpanded} label={iconLabel} onClick={onIconClick} />
      )}
      <RowPicture
        faviconUrl={faviconUrl}
        fallbackIconUrl={fallbackIconUrl}
        isFeed={classifyStreamId(streamId).isFeed}
      />
      {isEdited ? (
        <span id={labelId} className="MobileLeftnavListRow__label">
          {children}
        </span>
      ) : (
        <button
          type="button"
          id={labelId}
          className="MobileLeftnavListRow__label"
          // What is around an editable row tells a tap from a deep press.
          onClick={isEditable ? undefined : press}
        >
          {children}
        </button>
      )}
      {unread && !isEdited && <span className="MobileLeftnavListRow__count">{unread}</span>}
      {isEdited && (
        <Button
          id={`${labelId}-more`}
          aria-label="More"
          aria-labelledby={`${labelId}-more ${labelId}`}
          className="MobileLeftnavListRow__more"
          iconStart={<Icon glyph={Options} />}
          importance="tertiary"
          size="small"
          onClick={onMoreClick}
        />
      )}
      {isEditMode && <RowHandle isDraggable={isDraggable} labelId={labelId} />}
    </div>
  )

  // An editable row takes its taps here, so its inner button has no handler and one tap does not
  // call `press` twice. In edit mode both gestures are switched off, and the menu is reached
  // through the button instead.
  return (
    <div
      className={classNames(
        'MobileLeftnavListRowContainer',
        isHighlighted && 'MobileLeftnavListRowContainer--highlighted',
      )}
    >
      {isEditable ? (
        <ForceTouchable
          isEdgeTappable
          onClick={isEdited ? undefined : press}
          onDeepPress={isEdited ? undefined : onMoreClick}
        >
          {row}
        </ForceTouchable>
      ) : (
        row
      )}
    </div>
  )
})

/** Shows which row was tapped until the drawer opens again. */
function useHighlight() {
  const [isHighlighted, setIsHighlighted] = useState(false)
  // Listens only while the row is highlighted, so a long list does not register an observer per
  // row. Clearing the highlight reruns the effect, and its cleanup removes the very object that
  // was registered.
  useEffect(() => {
    if (!isHighlighted) return
    const leftnav = corvane.service('mobileleftnav')
    const observer = { onOpenMobileLeftNav: () => setIsHighlighted(false) }
    leftnav.registerObserver(observer)
    return () => leftnav.unregisterObserver(observer)
  }, [isHighlighted])
  return [isHighlighted, setIsHighlighted] as const
}

interface RowIconProps {
  glyph: LucideIcon
  isExpanded?: boolean
  label?: string
  onClick?: () => void
}

function RowIcon({ glyph, isExpanded, label, onClick }: RowIconProps) {
  const icon = <Icon glyph={glyph} color="secondary" />
  // A plain span adds no extra stop for the keyboard where the icon does nothing.
  if (!onClick) return <span className="MobileLeftnavListRow__icon">{icon}</span>
  return (
    <Button
      aria-expanded={isExpanded}
      aria-label={label}
      className="MobileLeftnavListRow__icon MobileLeftnavListRow__icon--clickable"
      iconStart={icon}
      importance="tertiary"
      size="small"
      onClick={(event) => {
        // The row would open as well.
        event.stopPropagation()
        onClick()
      }}
    />
  )
}

interface RowPictureProps extends Pick<MobileLeftnavListRowProps, 'faviconUrl' | 'fallbackIconUrl'> {
  isFeed: boolean
}

function RowPicture({ faviconUrl, fallbackIconUrl, isFeed }: RowPictureProps) {
  // Doubles as the index of the address to try. With both given, 0 shows the favicon, 1 the
  // fallback, and 2 the general sign. It is not reset when the addresses change.
  const [failures, setFailures] = useState(0)
  // Missing addresses are dropped, so a lone fallback is tried first, at index 0.
  const urls = [faviconUrl, fallbackIconUrl].filter(Boolean)
  const className = classNames('MobileLeftnavListRow__icon', isFeed && 'MobileLeftnavListRow__icon--feed')
  // Rows that are not feeds and have no address get no picture. A feed without one goes on, and
  // since 0 >= 0 it shows the sign at once.
  if (urls.length === 0 && !isFeed) return null
  if (failures >= urls.length) return <MissingPicture className={className} onOnline={() => setFailures(0)} />
  return (
    <img
      alt=""
      className={className}
      // The drawer waits beside the page with hundreds of them.
      loading="lazy"
      src={urls[failures]}
      onError={() => setFailures(failures + 1)}
    />
  )
}

function MissingPicture({ className, onOnline }: { className: string; onOnline: () => void }) {
  // Pictures may have failed only for want of a connection, so once it is back the count returns
  // to 0 and they are tried again from the first.
  useOnline(onOnline)
  return (
    <span className={className}>
      <Icon glyph={Feed} color="secondary" />
    </span>
  )
}

/** The arrow keys on it move the row as well. */
function RowHandle({ isDraggable, labelId }: { isDraggable: boolean; labelId: string }) {
  // Keeps the handle's element in edit mode, but as an empty span that cannot be focused.
  if (!isDraggable) return <span className="MobileLeftnavListRow__handle" />
  return (
    <button
      type="button"
      id={`${labelId}-handle`}
      aria-label="Move with the arrow keys:"
      aria-labelledby={`${labelId}-handle ${labelId}`}
      className="MobileLeftnavListRow__handle touchable"
    >
      <Icon glyph={Drag} color="tertiary" />
    </button>
  )
}
