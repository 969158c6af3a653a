/*
 * Keeps the draft of a mute filter, completes it with names from the cloud, and saves it. What the
 * form shows is derived in each render: the user's changes come first, then what was loaded, then
 * the initial fields. Loading runs beside the editing and never writes to the draft, so a late
 * answer can't undo a choice. Saving takes the same derived folder and term that are on display.
 */
import { useState } from 'react'
import { askWithin } from '../../../core/base/ask-within'
import { HttpError } from '../../../core/base/http'
import { useAsked } from '../../../core/base/service-hooks'
import { failWhenSlow } from '../../../core/base/tell-when-slow'
import { getTermLabel, type MuteFilter } from '../../../model/library/mute-filter'
import { getEnterpriseAllCategoryId, getUserEnterpriseCategoryId } from '../../../model/stream/stream-id'
import type { PageManager } from '../../../navigation/page-manager'
import { ownerOf } from '../../../services/filters/own-mute-filters'
import { enrichEntities } from '../../../services/queries/entities'
import { useSending } from '../../../views/library/arranging/use-sending'

type Draft = Partial<Pick<MuteFilter, 'duration' | 'salience' | 'streamId' | 'streamLabel' | 'term'>>

/**
 * The limit for `askWithin` when the term is looked up. Without an answer, the form goes on with
 * the initial term.
 */
const TERM_PATIENCE = 2000

/** The state of the form for a mute filter. */
export function useMuteFilterForm(
  initial: Partial<MuteFilter>,
  isUpdating: boolean,
  pageManager: Pick<PageManager, 'askLeave'>,
) {
  const [draft, setDraft] = useState<Draft>(initial)
  // A new filter can be saved as it is, an existing one after the first call of `change`, even if
  // that sets the same value again.
  const [hasChanged, setHasChanged] = useState(!isUpdating)
  const { isSending, send } = useSending(pageManager)
  const labels = useAsked<Record<string, string>>(
    async () =>
      initial.streamId && !initial.streamLabel
        ? // Without an answer, the user can choose the folder.
          failWhenSlow(corvane.service('collections').askLabelsIndex())
        : {},
    {},
    '',
  )
  const known = useAsked(async () => askKnownTerm(initial.term), {}, '')

  const { duration, salience = 'mention' } = draft
  // From here on, the acting id is used for the label, the owner and the saved filter. The draft
  // keeps the id that was picked.
  const streamId = getActingStreamId(draft.streamId)
  // An empty label counts as none. If the index doesn't list the folder either, there is no label,
  // and `canSave` is false.
  const streamLabel = draft.streamLabel || (streamId && labels.answer?.[streamId])
  // Compares the objects themselves. Once the user picks or deletes a term, the loaded one no
  // longer applies. A deleted term is undefined, and must not be replaced by `known.answer`.
  const isInitialTerm = draft.term === initial.term
  const term = isInitialTerm ? (known.answer ?? initial.term) : draft.term
  const label = getTermLabel(term)

  // Merges the changes into the latest draft, so that calls in quick succession don't lose each
  // other's fields. A key with the value undefined clears its field.
  function change(changes: Draft) {
    setDraft((last) => ({ ...last, ...changes }))
    setHasChanged(true)
  }

  async function askSave() {
    if (!streamId || !term) return
    const { id = '' } = initial
    // `active` is always true here, so updating a paused filter also resumes it.
    const filter = { active: true, duration, salience, streamId, term }
    const owner = ownerOf(streamId)
    try {
      await (isUpdating ? owner.askUpdate({ ...filter, id }) : owner.askSave(filter))
    } catch (error) {
      // An error from the cloud is shown in its own words if it has any. Others, such as a lost
      // connection, become "Failed to save ferry."
      const reason = error instanceof HttpError && error.errorMessage
      throw new Error(reason || `Failed to save ${label}.`, { cause: error })
    }
    // Not reached after a failure, as the catch block throws again.
    corvane.service('toast').showMessage(`${label} has been muted.`)
  }

  return {
    // Without these labels, the user can't see which folder and which words would be saved.
    canSave: Boolean(streamLabel && label && hasChanged),
    change,
    duration,
    isLoadingFolder: Boolean(streamId) && !streamLabel && labels.isAsking,
    isLoadingTerm: isInitialTerm && Boolean(term?.id) && known.isAsking,
    isSaving: isSending,
    label,
    salience,
    // Passes the function itself, so `send` decides when saving starts, and its `isSending`
    // becomes `isSaving`.
    save: () => void send(askSave),
    streamId,
    streamLabel,
    term,
  }
}

/** Returns the term with all that the AI knows about it, or unchanged when that can't be loaded. */
async function askKnownTerm(term: MuteFilter['term'] | undefined) {
  // A plain keyword has no id, so there is nothing to look up.
  if (!term?.id) return term
  // No answer becomes an empty list and `known` undefined, for which the hook falls back to the
  // initial term.
  const [known] = (await askWithin(TERM_PATIENCE, enrichEntities([term]))) ?? []
  return known
}

/** A filter for all team folders that the user follows applies to the whole team. */
function getActingStreamId(streamId: string | undefined): string | undefined {
  // The check of `streamId` comes first, so that an unset folder doesn't match an unset team
  // category.
  const isOfTeam = streamId && streamId === getUserEnterpriseCategoryId()
  // Keeps the picked id if there is no id for the whole team.
  return (isOfTeam && getEnterpriseAllCategoryId()) || streamId
}
