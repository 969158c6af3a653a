/*
 * Wraps a row in a `Swipeable` and fills its four slots from the user's `swipeActions`. For each
 * slot `show` looks up the action, asks `getSwipeActionDisplay` for its label, colour and icon,
 * and ties the swipe to the matching function in `run`. The work itself is done by the entry
 * actions, by `quickSave` or by the caller.
 */
import type { ReactElement } from 'react'
import type { SwipeAction, SwipeSlot } from '../../../model/stream/swipe-actions'
import { getSwipeActionDisplay, type SwipeActionDisplay } from '../../../model/stream/swipe-actions'
import { Board, Bookmark, Dislike, InstapaperSign, MarkRead, MarkUnread } from '../../../ui/icons'
import { Swipeable } from '../../../ui/motion/Swipeable'
import { SwipeableAction } from '../../../ui/motion/SwipeableAction'
import {
  type ListedEntry,
  openSavePage,
  saveToInstapaper,
  toggleRead,
  toggleReadLater,
} from '../../article/entry-actions'
import type { Surroundings } from '../../article/use-surroundings'
import { quickSave } from './quick-save'

interface RowSwipesProps extends Pick<Surroundings, 'isInstapaperConnected' | 'swipeActions'> {
  children: ReactElement
  demo: boolean
  listed: ListedEntry
  onLessLikeThis: () => void
}

/** Lets a row slide, and does what the user has chosen for each way and length. */
export function RowSwipes({
  children,
  demo,
  isInstapaperConnected,
  listed,
  onLessLikeThis,
  swipeActions,
}: RowSwipesProps) {
  const { entry } = listed
  // Taken anew at each render, so the display can follow whether the article has been read.
  const context = { entry, isInstapaperConnected, isRead: entry.isRead() }

  // As a `Record` over `SwipeAction` it stops compiling when an action is added without a function
  // here.
  const run: Record<SwipeAction, (slot: SwipeSlot) => unknown> = {
    toggleRead: () => toggleRead(listed),
    lessLikeThis: onLessLikeThis,
    // The same flag is in `context`, so the display can tell the two targets apart just as this
    // choice does.
    readLater: () => (isInstapaperConnected ? saveToInstapaper(entry) : toggleReadLater(entry)),
    saveToBoard: () => openSavePage(listed),
    // The slot matters here because a quick board is remembered for each slot: a half and a full
    // swipe may save to different boards.
    saveToBoardQuick: (slot) => quickSave(listed, slot),
  }

  // Returns nothing for an action without a display, which leaves that way and length of the swipe
  // without an action. For `leftHalf` the result lands on the right side of the row, with its icon
  // after the label.
  function show(slot: SwipeSlot) {
    const action = swipeActions[slot]
    const display = getSwipeActionDisplay(action, context)
    if (!display) return undefined
    return (
      <SwipeableAction
        activeColor={display.activeColor}
        iconAfter={slot.startsWith('left')}
        iconComponent={glyphs[display.icon]}
        onSwipe={() => void run[action](slot)}
      >
        {display.label}
      </SwipeableAction>
    )
  }

  // Slots are named after the finger's direction, actions after the side of the row on which they appear: the opposite.
  return (
    <Swipeable
      demo={demo}
      leftAction={show('rightHalf')}
      leftActionLevel2={show('rightFull')}
      rightAction={show('leftHalf')}
      rightActionLevel2={show('leftFull')}
    >
      {children}
    </Swipeable>
  )
}

/**
 * `satisfies` demands a glyph for every icon that a display can name. Being a `const` below the
 * component, the table may be read while rendering but not while the module loads.
 */
const glyphs = {
  markRead: MarkRead,
  markUnread: MarkUnread,
  lessLikeThis: Dislike,
  readLater: Bookmark,
  instapaper: InstapaperSign,
  board: Board,
} satisfies Record<SwipeActionDisplay['icon'], unknown>
