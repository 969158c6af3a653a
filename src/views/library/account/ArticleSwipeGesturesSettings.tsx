/*
 * Lets the reader choose what each half or full swipe does, from a drawer of actions. Gestures and
 * boards are two separate preferences, both keyed by slot, and are parsed again at each render.
 * The quick save action also needs a board: choosing it without one leads on to the board picker,
 * and its row then gets a second toggle for changing the board. Preferences hold board ids only,
 * so the labels are looked up apart.
 */
import { useState } from 'react'
import { useAsked, usePreference } from '../../../core/base/service-hooks'
import type { Tag } from '../../../model/library/tag'
import {
  getSwipeActionDisplay,
  isSwipeAction,
  parseQuickBoards,
  parseSwipeGestures,
  type SwipeAction,
  type SwipeSlot,
  swipeActionDescriptors,
} from '../../../model/stream/swipe-actions'
import { Text } from '../../../ui/kit/base/Text'
import { Fieldset } from '../../../ui/kit/form/Fieldset'
import { Label } from '../../../ui/kit/form/Label'
import { DropdownToggle } from '../../../ui/kit/menu/DropdownToggle'
import { SelectDrawer } from '../../../ui/mobile/drawer/SelectDrawer'
import './ArticleSwipeGesturesSettings.css'

const slots: { slot: SwipeSlot; label: string }[] = [
  { slot: 'leftHalf', label: 'Swipe left - half' },
  { slot: 'leftFull', label: 'Swipe left - full' },
  { slot: 'rightHalf', label: 'Swipe right - half' },
  { slot: 'rightFull', label: 'Swipe right - full' },
]

/**
 * Object.keys gives plain strings, which isSwipeAction narrows to the type that the drawer's
 * options need. labelOf can be called here because function declarations are hoisted.
 */
const actions = Object.keys(swipeActionDescriptors)
  .filter(isSwipeAction)
  .map((value) => ({ value, label: labelOf(value) }))

/** What a swipe over an article does, and the board to which it saves without asking. */
export function ArticleSwipeGesturesSettings() {
  const [storedGestures, setGestures] = usePreference('swipeGestures.mobile')
  const [storedBoards, setBoards] = usePreference('swipeGestures.mobile.quickBoard')
  const gestures = parseSwipeGestures(storedGestures)
  const boards = parseQuickBoards(storedBoards)
  const boardLabels = useBoardLabels(boards)
  // The row whose drawer is open, with its label as the drawer's title; undefined means closed.
  const [edited, setEdited] = useState<(typeof slots)[number]>()

  function chooseAction(slot: SwipeSlot, action: SwipeAction) {
    setGestures({ ...gestures, [slot]: action })
    // Another action drops the slot's board. If leftHalf goes from quick save to something else,
    // its board becomes '', so choosing quick save again later asks for a board anew. Choosing
    // quick save where a board is still set opens no picker.
    if (action !== 'saveToBoardQuick') setBoards({ ...boards, [slot]: '' })
    else if (!boards[slot]) openBoardPicker(slot)
  }

  function openBoardPicker(slot: SwipeSlot) {
    const tabsManager = corvane.service('tabsManager')
    // Leaves the picker before it stores anything. Without a board the preference stays as it was,
    // and a slot that had none goes on showing "Not set".
    const onTagSelect = async (board?: Tag | null) => {
      await tabsManager.askBack()
      if (board) setBoards({ ...boards, [slot]: board.id })
    }
    const props = { headerText: 'Quick save Board', onTagSelect, showAllBoards: true }
    void tabsManager.askOpenNewPage('selectTag', { helperPage: true, props })
  }

  return (
    <Fieldset className="ArticleSwipeGesturesSettings">
      <Label id="swipeGestures.mobile" tagName="legend">
        Customize swipe gestures
      </Label>
      {slots.map(({ slot, label }) => (
        <div key={slot} className="ArticleSwipeGesturesSettings__row-container">
          <div className="ArticleSwipeGesturesSettings__row">
            <Text
              tagName="span"
              color="secondary"
              size="02"
              id={`swipe-${slot}`}
              className="ArticleSwipeGesturesSettings__label"
            >
              {label}
            </Text>
            <DropdownToggle
              dropDownArrow
              size="small"
              aria-describedby={`swipe-${slot}`}
              label={labelOf(gestures[slot])}
              onClick={() => setEdited({ slot, label })}
            />
          </div>
          {gestures[slot] === 'saveToBoardQuick' && (
            <div className="ArticleSwipeGesturesSettings__row ArticleSwipeGesturesSettings__row--end">
              <DropdownToggle
                dropDownArrow
                ellipsis
                size="small"
                aria-describedby={`swipe-${slot}`}
                label={boardLabels[slot] ?? 'Not set'}
                onClick={() => openBoardPicker(slot)}
              />
            </div>
          )}
        </div>
      ))}
      {edited && (
        <SelectDrawer
          title={edited.label}
          options={actions}
          selectedValue={gestures[edited.slot]}
          onChange={(action) => chooseAction(edited.slot, action)}
          onCloseDrawer={() => setEdited(undefined)}
        />
      )}
    </Fieldset>
  )
}

function labelOf(action: SwipeAction): string {
  return getSwipeActionDisplay(action)?.label ?? ''
}

/** Labels of the boards. Those that can't be loaded are missing. */
function useBoardLabels(boards: Record<SwipeSlot, string>): Partial<Record<SwipeSlot, string>> {
  // Catches for each slot on its own: a rejection would fail the Promise.all below and take the
  // other labels with it. An empty id is not looked up.
  const askLabel = async (id: string) => {
    try {
      return id ? (await corvane.service('tags').askLookupTag(id))?.label : undefined
    } catch (error) {
      console.warn('[settings] the board of a swipe was not found', error)
      return undefined
    }
  }
  const { answer } = useAsked(
    async () => {
      const labels = await Promise.all(slots.map(async ({ slot }) => [slot, await askLabel(boards[slot])]))
      return Object.fromEntries(labels) as Partial<Record<SwipeSlot, string>>
    },
    {},
    JSON.stringify(boards),
  )
  // Until the first answer no slot has a label, so rows with quick save show "Not set" for that
  // time, too.
  return answer ?? {}
}
