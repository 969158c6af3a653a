/*
 * Lists the AI priorities in the user's order and keeps that order after a drop. The ranked answer
 * goes through useArrangement, and the rows that come out are indexed for the counts by label
 * which each row receives. The visibility preference plays a part both in the request and in
 * whether an empty section is still drawn.
 */
import { useMemo } from 'react'
import { usePreference, useServiceObserver } from '../../../../core/base/service-hooks'
import { indexPriorities } from '../../../../model/leftnav/priority-index'
import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import type { Priority } from '../../../../model/library/priority'
import { useOpenSheet } from '../LeftnavSheets'
import { LeftnavPrioritiesSectionMenu } from '../menus/LeftnavPrioritiesSectionMenu'
import { LeftnavPriorityRow } from '../rows/LeftnavPriorityRow'
import { useLeftnavEditMode } from '../use-leftnav-edit-mode'
import { LeftnavHeading } from './LeftnavHeading'
import { useSectionAnswer } from './LibraryFailures'
import { useArrangement } from './use-arrangement'

/**
 * Shared by all drawings, so that the arrangement and the memo below don't see a new list each
 * time while there is no answer.
 */
const none: Priority[] = []

/** What the AI looks for first, as far as the user wants it here. */
export function LeftnavPrioritiesSection() {
  const isEditMode = useLeftnavEditMode()
  const openSheet = useOpenSheet()
  // Handed to useSectionAnswer as its last argument, since the request itself takes none.
  const [visibility] = usePreference('showPrioritiesInNavigationPref')
  const { answer = none } = useSectionAnswer(
    () => corvane.service('priorities').askListRankedPriorities(),
    {
      personalpriorities: ['onPrioritiesChanged', 'onPriorityChanged'],
      enterprisepriorities: ['onPrioritiesChanged', 'onPriorityChanged'],
      priorities: ['onPrioritiesOrderChanged'],
      // Only what is counted is listed.
      reader: ['onUnreadCountsChanged'],
    },
    visibility,
  )
  // Only place is used: priorities have no preview of a move between personal and team space.
  const [ranked, { place }] = useArrangement(answer, LeftnavSectionKeys.priorities, 'prioritiesOrderingId')
  useServiceObserver('leftnav', { onMovePriority: place })
  // Built from the arranged rows, so it is made again after a drop and otherwise kept.
  const { countByLabel } = useMemo(() => indexPriorities(ranked), [ranked])
  // Who has hidden them all finds the way back while the drawer is edited.
  const areHidden = visibility !== 'all'
  // With no rows and visibility "all", nothing is drawn even in edit mode. With another
  // visibility, edit mode still shows the heading, whose click opens the menu.
  if (ranked.length === 0 && !(isEditMode && areHidden)) return null

  const openMenu = () => openSheet((onClose) => <LeftnavPrioritiesSectionMenu onClose={onClose} />)
  return (
    <>
      <LeftnavHeading onClick={openMenu}>Tandro AI Priorities</LeftnavHeading>
      {ranked.map((priority) => (
        <LeftnavPriorityRow
          key={priority.id}
          countByLabel={countByLabel}
          isDragDisabled={!isEditMode}
          priority={priority}
        />
      ))}
    </>
  )
}
