import { useState } from 'react'
import type { Occasions } from '../../../core/base/hear'
import { useAsked, useServiceValue } from '../../../core/base/service-hooks'
import type { JSONEntry } from '../../../model/entry/entry'
import type { TagJson } from '../../../model/library/tag'
import { useBusyRows } from '../shared/use-busy-rows'

export type ShownBoard = Pick<TagJson, 'id' | 'label'>

const occasions: Occasions = {
  enterprisetags: ['onTagsChanged', 'onTagChanged'],
  personaltags: ['onTagsChanged'],
}

/** All boards that the user can save to. */
export function useBoards(options?: { excludeGlobal: boolean }) {
  return useAsked(
    async () => {
      const team = corvane.service('enterprisetags')
      const [personal, followed, others] = await Promise.all([
        corvane.service('personaltags').askListTags(options),
        team.askListSubscribedTags(),
        team.askListNonSubscribedTags(),
      ])
      return { followed, others, personal }
    },
    occasions,
    '',
  )
}

/** Saves an article to boards, or removes it from them. When a board holds a copy of it, the user is asked first. */
export function useBoardSaving(entry: JSONEntry, contextStream: string | undefined) {
  const reader = corvane.service('reader')
  // A later answer of the cloud may have replaced the entry.
  const current = useServiceValue('reader', 'onEntryTagsChanged', () => reader.lookupEntry(entry.id)) ?? entry
  const { busyIds, change } = useBusyRows({ duration: 5000 })
  const [boardWithCopy, setBoardWithCopy] = useState<ShownBoard>()

  const toggle = (board: ShownBoard) =>
    change(board.id, async () => {
      if (current.includesTag(board.id)) return reader.askUntagEntry(entry.id, board)
      const { duplicateEntry } = await reader.askTagEntries([entry.id], board, { contextStream })
      if (duplicateEntry) setBoardWithCopy(board)
    })
  const saveAnyway = (board: ShownBoard) =>
    change(board.id, () => reader.askTagEntries([entry.id], board, { contextStream, ignoreDuplicates: true }))

  return {
    boardWithCopy,
    busyIds,
    current,
    forgetCopy: () => setBoardWithCopy(undefined),
    saveAnyway,
    toggle,
  }
}
