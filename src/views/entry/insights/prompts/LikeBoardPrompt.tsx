/*
 * Suggests up to three boards for an article and saves it to all of them with one press. The
 * boards on offer are worked out anew on each render from the suggestions and the ids refused so
 * far, so a failed save changes the offer through state alone.
 */
import { useState } from 'react'
import { tellWhenSlow } from '../../../../core/base/tell-when-slow'
import type { JSONEntry } from '../../../../model/entry/entry'
import { Button } from '../../../../ui/kit/base/Button'
import { StrongText } from '../../../../ui/kit/base/Text'
import { CommaDelimited } from '../../../../ui/kit/display/CommaDelimited'
import { StackablePrompt } from '../../../../ui/kit/display/StackablePrompt'

const MOST_BOARDS = 3

interface LikeBoardPromptProps {
  entry: JSONEntry
  contextStream?: string
  likeBoards?: ReturnType<JSONEntry['getSuggestedLikeBoards']>
}

/** Offers boards that hold articles like this one. */
export function LikeBoardPrompt({ contextStream, entry, likeBoards = [] }: LikeBoardPromptProps) {
  const [isSaving, setIsSaving] = useState(false)
  const [refusedIds, setRefusedIds] = useState<string[]>([])
  // Refused boards go before the cut, so others move up: from A, B, C, D with B refused, the offer
  // is A, C, D.
  const boards = likeBoards.filter(({ id }) => !refusedIds.includes(id)).slice(0, MOST_BOARDS)
  // While a save runs, feedback does not hide the prompt, so its button can go on showing the
  // loading state.
  const isDisliked = entry.getFeedback() && !isSaving
  if (isDisliked || boards.length === 0) return null

  const save = async () => {
    setIsSaving(true)
    const reader = corvane.service('reader')
    const savings = boards.map(async (board) => {
      const { duplicateEntry } = await reader.askTagEntries([entry.id], board, { contextStream })
      // Throwing inside the async callback rejects this board's promise, so a duplicate counts as
      // a refusal like a failed request.
      if (duplicateEntry) throw new Error(`A copy of this article is already saved in ${board.label}`)
    })
    // `allSettled` waits for all boards and keeps their order, so one refusal hides no other
    // result and places in `results` match places in `boards`.
    const results = await tellWhenSlow(Promise.allSettled(savings))
    const refused = boards.filter((_, place) => results[place]?.status === 'rejected')
    // Several boards may refuse, but one message is shown: that of the first in order.
    const failure = results.find((result) => result.status === 'rejected')
    if (failure) corvane.service('toast').showError(failure.reason)
    setRefusedIds((ids) => [...ids, ...refused.map(({ id }) => id)])
    setIsSaving(false)
  }

  return (
    <StackablePrompt
      buttons={[
        <Button
          key="save"
          color="accent"
          importance="secondary"
          size="small"
          label="Save"
          loading={isSaving}
          onClick={() => void save()}
        />,
      ]}
    >
      {'Do you want to save this article in your '}
      <CommaDelimited>
        {boards.map(({ id, label }) => (
          <StrongText key={id}>{label}</StrongText>
        ))}
      </CommaDelimited>
      {boards.length > 1 ? ' boards?' : ' board?'}
    </StackablePrompt>
  )
}
