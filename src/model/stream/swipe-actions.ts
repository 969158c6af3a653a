/*
 * Turns the user's swipe preferences into an action and a quick board for each of the four slots,
 * and describes how an action looks for a given article. Both preferences pass through one slot
 * reader, which accepts a record or its JSON and lets a small callback judge each stored value.
 * The table of descriptors has two uses: it yields label, icon and colour, and its own keys decide
 * which stored names are actions.
 */
import { type ReadLaterIntegration, ReadLaterIntegrations } from '../account/integrations'
import { isRecord } from '../is-record'
import { safeParseJson } from '../text/parse-json'
import { classifyStreamId } from './stream-id'

export type SwipeAction = 'toggleRead' | 'lessLikeThis' | 'readLater' | 'saveToBoard' | 'saveToBoardQuick'

/** Which way the finger goes, and how far. */
export type SwipeSlot = 'leftHalf' | 'leftFull' | 'rightHalf' | 'rightFull'

/** The colour of an action while the row is pulled far enough to run it. */
export const ActionColors = {
  accent: 'accent',
  danger: 'danger',
  deepGray: 'deep-gray',
  secure: 'secure',
} as const
/**
 * Made from the values, not the keys, so the type contains "deep-gray" and not "deepGray".
 */
export type ActionColor = (typeof ActionColors)[keyof typeof ActionColors]

export const defaultSwipeActions: Readonly<Record<SwipeSlot, SwipeAction>> = {
  leftHalf: 'toggleRead',
  leftFull: 'lessLikeThis',
  rightHalf: 'readLater',
  rightFull: 'saveToBoard',
}

/** Where "Save to Board (Quick)" saves. */
export const defaultQuickBoards: Readonly<Record<SwipeSlot, string>> = {
  leftHalf: '',
  leftFull: '',
  rightHalf: '',
  rightFull: '',
}

/** What is known of the article under the finger; the settings page has none. */
export interface SwipeContext {
  /**
   * Both methods are asked anew at each description, so the label follows the entry's present
   * state. Without an entry, the labels are those of an unsaved article.
   */
  entry?: { getDecoration(service: ReadLaterIntegration): unknown; isQuicklisted(): boolean }
  isInstapaperConnected?: boolean
  isRead?: boolean
}

export interface SwipeActionDisplay {
  label: string
  icon: 'markRead' | 'markUnread' | 'lessLikeThis' | 'readLater' | 'instapaper' | 'board'
  /**
   * Left out by toggleRead and readLater, so whoever draws the row must cope with undefined.
   */
  activeColor?: ActionColor
}

/**
 * The Record type makes the compiler demand a descriptor for each SwipeAction. A key added here is
 * at once accepted from stored preferences, since isSwipeAction looks at these keys.
 */
export const swipeActionDescriptors: Record<SwipeAction, (context: SwipeContext) => SwipeActionDisplay> = {
  toggleRead: ({ isRead }) =>
    isRead ? { label: 'Mark as unread', icon: 'markUnread' } : { label: 'Mark as read', icon: 'markRead' },
  lessLikeThis: () => ({ label: 'Less like this', icon: 'lessLikeThis', activeColor: ActionColors.deepGray }),
  // The Instapaper connection is tested first and picks the icon as well as the source of the
  // saved state: the decoration when connected, the quicklist otherwise.
  readLater: ({ entry, isInstapaperConnected }) =>
    isInstapaperConnected
      ? {
          label: entry?.getDecoration(ReadLaterIntegrations.instapaper) ? 'Saved' : 'Save to Instapaper',
          icon: 'instapaper',
        }
      : { label: entry?.isQuicklisted() ? 'Undo save' : 'Read later', icon: 'readLater' },
  saveToBoard: () => ({ label: 'Save to Board', icon: 'board', activeColor: ActionColors.deepGray }),
  saveToBoardQuick: () => ({
    label: 'Save to Board (Quick)',
    icon: 'board',
    activeColor: ActionColors.deepGray,
  }),
}

export function getSwipeActionDisplay(action: string, context: SwipeContext = {}): SwipeActionDisplay | null {
  return isSwipeAction(action) ? swipeActionDescriptors[action](context) : null
}

export function isSwipeAction(value: unknown): value is SwipeAction {
  // With "in" instead of hasOwn, "toString" would pass, and getSwipeActionDisplay would call the
  // inherited function and return a string instead of a display.
  return typeof value === 'string' && Object.hasOwn(swipeActionDescriptors, value)
}

/**
 * The preference is read and parsed on each call, so a changed setting shows at the next call.
 */
export function getSwipeGestures(): Record<SwipeSlot, SwipeAction> {
  return parseSwipeGestures(corvane.service('preferences').getPreference('swipeGestures.mobile'))
}

export function getQuickBoards(): Record<SwipeSlot, string> {
  return parseQuickBoards(corvane.service('preferences').getPreference('swipeGestures.mobile.quickBoard'))
}

/** Reads what the preference holds, a record or its JSON; a slot without a known action has its default. */
export function parseSwipeGestures(value: unknown): Record<SwipeSlot, SwipeAction> {
  return readSlots(value, (action, slot) => (isSwipeAction(action) ? action : defaultSwipeActions[slot]))
}

export function parseQuickBoards(value: unknown): Record<SwipeSlot, string> {
  // An id counts when its third part is "tag": "user/u/tag/1" stays, while "user/u/category/1" and
  // the number 3 become an empty string.
  return readSlots(value, (id) => (typeof id === 'string' && classifyStreamId(id).isTag ? id : ''))
}

function readSlots<Value>(
  value: unknown,
  read: (stored: unknown, slot: SwipeSlot) => Value,
): Record<SwipeSlot, Value> {
  // Only text is parsed; a record goes on as it is. Whatever turns out not to be a record is
  // replaced by an empty one, so each slot is then read as undefined.
  const parsed = typeof value === 'string' ? safeParseJson(value) : value
  const stored = isRecord(parsed) ? parsed : {}
  // The slots are named one by one so that the result has all four and no other stored key gets
  // in.
  return {
    leftHalf: read(stored.leftHalf, 'leftHalf'),
    leftFull: read(stored.leftFull, 'leftFull'),
    rightHalf: read(stored.rightHalf, 'rightHalf'),
    rightFull: read(stored.rightFull, 'rightFull'),
  }
}
