/*
 * Draws lists of mute filters as tables or as rows that can be swiped, and owns the two drawers
 * that act on a rule. A click stores the rule in `chosen`, which mounts the options, and a removal
 * stores it in `toDelete`, which mounts the confirmation. Pausing, resuming and removing pass
 * their request to `change`, and `applyTo` lays these pending changes over the lists on every
 * render, so they show before the cloud has answered.
 */
import { useRef, useState } from 'react'
import type { Occasions } from '../../../core/base/hear'
import { useAsked } from '../../../core/base/service-hooks'
import { sortByLabel } from '../../../model/library/sorting'
import { Delete } from '../../../ui/icons'
import { Text } from '../../../ui/kit/base/Text'
import { DeleteTopicDrawer } from '../../../ui/mobile/drawer/DeleteTopicDrawer'
import type { DrawerHandle } from '../../../ui/mobile/drawer/Drawer'
import { MuteOptionsDrawer } from '../../../ui/mobile/drawer/MuteOptionsDrawer'
import { Swipeable } from '../../../ui/motion/Swipeable'
import { SwipeableAction } from '../../../ui/motion/SwipeableAction'
import { RowsHeading } from '../../../views/library/shared/RowsHeading'
import {
  isSingleFolder,
  type MuteRule,
  openPreview,
  refine,
  remove,
  setActive,
} from '../../mute-filters/rule-actions'
import { MobileMuteFiltersEmptyState } from './MobileMuteFiltersEmptyState'
import { MobileMuteFiltersItem } from './MobileMuteFiltersItem'
import './MuteRuleLists.css'
import { MuteFiltersTable } from './MuteFiltersTable'
import { useQuickChanges } from './use-quick-changes'

export interface MuteRuleList {
  heading: string
  /** Shown when the list is empty. Without this text, an empty list is left out. */
  emptyText?: string
  /**
   * May come in any order, as `MuteRuleLists` sorts them by label.
   */
  rules: readonly MuteRule[]
}

/**
 * The events after which the lists may be out of date, by service. Changes to collections belong
 * here too, since the rules are shown with the names of their folders.
 */
export const muteRuleOccasions: Occasions = {
  enterprisecollections: ['onCollectionsChanged'],
  enterprisefilters: ['onFiltersChanged'],
  enterprisemutefilters: ['onMuteFiltersChanged'],
  personalcollections: ['onCollectionsChanged'],
  personalfilters: ['onFiltersChanged'],
  personalmutefilters: ['onMuteFiltersChanged'],
}

interface MuteRuleListsProps {
  isTable?: boolean
  lists: readonly MuteRuleList[]
  /** The folder that all rules apply to. Missing when they are from several folders. */
  streamId?: string
}

/** Lists of mute filters, with the actions for each. */
export function MuteRuleLists({ isTable = false, lists, streamId }: MuteRuleListsProps) {
  // `lists` must stay the same object until there is new data. A new object drops the changes that
  // the cloud has accepted, so old rules in a new array would make a removed filter show up again.
  const { applyTo, change } = useQuickChanges(lists)
  // Until the names have arrived, the empty object stands in, and the lists are drawn without
  // waiting for them.
  const { answer: usernames = {} } = useAsked(() => corvane.service('enterprise').askListUsernames(), {}, '')
  const optionsRef = useRef<DrawerHandle>(null)
  // Keeps the rule as it was when clicked, even if newer lists arrive while the drawer is open.
  const [chosen, setChosen] = useState<MuteRule>()
  const [toDelete, setToDelete] = useState<MuteRule>()
  // Only asks the drawer to close. `chosen` stays set until the drawer calls `onClose`.
  const closeOptions = () => optionsRef.current?.close()

  // Takes the new state first, so that one function yields the handlers for both pausing and
  // resuming. `setActive` starts the request, and `change` gets its promise to take the new state
  // back on refusal. For a rule without a `term`, the drawer closes and nothing else happens.
  const switchTo = (active: boolean) => (rule: MuteRule) => {
    closeOptions()
    if ('term' in rule) void change(rule.id, active, setActive(rule, active))
  }

  // Pending changes are applied before the filter, so a list counts as empty as soon as its last
  // rule is being removed. With one rule left in 'Legacy', confirming its removal makes that
  // heading go at once.
  const shown = lists
    .map((list) => ({ ...list, rules: sortByLabel(applyTo(list.rules)) }))
    .filter(({ emptyText, rules }) => emptyText || rules.length > 0)
  // `every` is also true when no list is left at all. A list's own `emptyText` therefore appears
  // only while another list still has rules.
  const isEmpty = shown.every(({ rules }) => rules.length === 0)
  const isSingle = isSingleFolder(streamId)

  return (
    <>
      {isEmpty ? <MobileMuteFiltersEmptyState streamId={streamId} /> : <div>{shown.map(drawList)}</div>}
      {chosen && (
        <MuteOptionsDrawer
          ref={optionsRef}
          filter={chosen}
          isLegacy={!('term' in chosen)}
          usernames={usernames}
          onClose={() => setChosen(undefined)}
          onPauseClick={switchTo(false)}
          onResumeClick={switchTo(true)}
          onRefineClick={(rule) => {
            closeOptions()
            if ('term' in rule) refine(rule)
          }}
          onRemoveClick={(rule) => {
            // Clears `chosen` directly instead of calling `closeOptions`, so the options go in the
            // same update that brings up the confirmation.
            setChosen(undefined)
            setToDelete(rule)
          }}
          onViewArticlesClick={(rule) => {
            closeOptions()
            openPreview(rule)
          }}
        />
      )}
      {toDelete && (
        <DeleteTopicDrawer
          isFilter
          isLegacy={!('term' in toDelete)}
          ixoTopicToDelete={toDelete}
          onCloseDeleteDrawer={() => setToDelete(undefined)}
          onDeleteConfirmClick={(rule) => void change(rule.id, undefined, remove(rule))}
        />
      )}
    </>
  )

  // The heading serves as the React key, so the headings of the lists must differ.
  function drawList({ emptyText, heading, rules }: MuteRuleList) {
    return (
      <section key={heading}>
        <RowsHeading>{heading}</RowsHeading>
        {rules.length === 0 && (
          <Text size={isTable ? '02' : '04'} className="MuteRuleLists__empty">
            {emptyText}
          </Text>
        )}
        {isTable && rules.length > 0 && (
          <MuteFiltersTable
            rules={rules}
            usernames={usernames}
            onOptionsClick={setChosen}
            onRemoveClick={setToDelete}
          />
        )}
        {!isTable && rules.map(drawRow)}
      </section>
    )
  }

  function drawRow(rule: MuteRule) {
    // A swipe only opens the confirmation, like the removal in the options. Nothing is sent before
    // it is confirmed.
    const action = (
      <SwipeableAction
        activeColor="danger"
        iconAfter
        iconComponent={Delete}
        onSwipe={() => setToDelete(rule)}
      >
        Remove Filter
      </SwipeableAction>
    )
    return (
      <Swipeable key={rule.id} rightAction={action}>
        <MobileMuteFiltersItem
          filter={rule}
          showCreatedDate={isSingle}
          onMuteOptionsClick={() => setChosen(rule)}
        />
      </Swipeable>
    )
  }
}
