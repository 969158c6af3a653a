/*
 * Loads the current title of a stream, lets the user edit it and sends the new one. `typed` stays
 * undefined until the first edit, and the field shows the loaded title until then. Saving checks
 * the text first and hands the request to `send`, which also provides the `isSending` that locks
 * the field and the button.
 */
import { type FormEvent, useState } from 'react'
import { useAsked } from '../../../core/base/service-hooks'
import { classifyStreamId } from '../../../model/stream/stream-id'
import { AngleBracketsMessage, hasAngleBrackets } from '../../../model/text/angle-brackets'
import type { PageProps } from '../../../navigation/page-manager'
import { Button } from '../../../ui/kit/base/Button'
import { Field } from '../../../ui/kit/form/Field'
import { SearchInput } from '../../../ui/kit/form/SearchInput'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import './CreatePage.css'
import { askRenamable, askRename } from './renamable'
import { useSending } from './use-sending'

export function RenameEntityPage({ pageInfo, pageManager }: PageProps) {
  const { key: streamId = '' } = pageInfo
  const { isCategory, isEnterprise, isGlobal, isTag } = classifyStreamId(streamId)
  // Global streams have no title to load, so an empty one stands in and no request is made. The
  // form then appears with `loadingProblem` as its explanation.
  const asked = useAsked(async () => (isGlobal ? { title: '' } : askRenamable(streamId)), {}, streamId)
  const { answer, error } = asked
  const [typed, setTyped] = useState<string>()
  const [problem, setProblem] = useState<string>()
  const { isSending, send } = useSending(pageManager)
  // `??` keeps an emptied field empty: '' counts as typed, and the loaded title does not jump
  // back.
  const title = typed ?? answer?.title ?? ''
  const canSave = typed !== undefined && !isSending

  const type = (text: string) => {
    setTyped(text)
    // '' rather than undefined, so that `problem ?? loadingProblem` stops showing the loading
    // problem once the user types.
    setProblem(hasAngleBrackets(text) ? AngleBracketsMessage : '')
  }

  const save = () => {
    if (!title.trim()) return setProblem('The title is required.')
    if (hasAngleBrackets(title)) return setProblem(AngleBracketsMessage)
    void send(async () => {
      // The title goes on as typed, with its outer spaces; the trim above serves only the check
      // for an empty title.
      if (!isGlobal) await askRename(streamId, title)
    })
  }

  const submit = (event: FormEvent) => {
    // Without this the browser would submit the form itself and load the page anew. Submitting by
    // keyboard does not pass through the "Save" button, hence the second look at `canSave`.
    event.preventDefault()
    if (canSave) save()
  }

  const kind = isCategory ? 'Feed' : isTag ? 'Board' : 'Source'
  const loadingProblem = isGlobal
    ? 'Unfortunately, this cannot be renamed'
    : error
      ? 'There was a problem retrieving the title'
      : undefined
  return (
    <MobilePage
      actionsLeft={<Button importance="tertiary" label="Done" onClick={() => pageManager.askLeave()} />}
      actionsRight={
        <Button
          importance="tertiary"
          color="accent"
          disabled={!canSave}
          label="Save"
          loading={isSending}
          onClick={save}
        />
      }
      pageManager={pageManager}
      title={`Rename ${isEnterprise ? 'Team ' : ''}${kind}`}
    >
      {answer || error ? (
        <form className="CreatePage__form" onSubmit={submit}>
          <Field label="Title">
            <SearchInput
              error={problem ?? loadingProblem}
              readOnly={isSending}
              size="medium"
              value={title}
              onChange={type}
            />
          </Field>
        </form>
      ) : (
        <PageLoading asked={asked} />
      )}
    </MobilePage>
  )
}
