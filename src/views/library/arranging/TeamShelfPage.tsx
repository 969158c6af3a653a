/*
 * Draws the form shared by the pages that create a team folder or a team board. It keeps the title
 * and description itself, while the caller supplies the wording, the choice of what to copy and
 * `askMake`, which does the creating. `create` checks the title and runs `askMake` through `send`,
 * whose `isSending` makes the page wait.
 */
import { useState } from 'react'
import type { PageProps } from '../../../navigation/page-manager'
import { Field, FieldsetField } from '../../../ui/kit/form/Field'
import { FormGroup } from '../../../ui/kit/form/FormGroup'
import { SearchInput } from '../../../ui/kit/form/SearchInput'
import { TextAreaField } from '../../../ui/kit/form/TextAreaField'
import { MobileSelect } from '../../../ui/mobile/form/MobileSelect'
import { CreatePage } from './CreatePage'
import { useName } from './use-name'
import { useSending } from './use-sending'

interface TeamShelfPageProps extends Pick<PageProps, 'pageManager'> {
  /** Called with the trimmed texts. */
  askMake: (draft: { label: string; description: string; subscribed: true }) => Promise<unknown>
  /**
   * Only shown in the select. It is not part of the draft, so `askMake` has to know from the
   * caller what to copy.
   */
  copied?: string
  copyLabel: string
  descriptionPlaceholder: string
  /**
   * Called on a tap on the select; the caller then passes the choice back as `copied`.
   */
  onPickCopied: () => void
  title: string
}

/** Creates a folder or a board for the team, empty or as a copy of a personal one. */
export function TeamShelfPage({
  askMake,
  copied,
  copyLabel,
  descriptionPlaceholder,
  onPickCopied,
  pageManager,
  title,
}: TeamShelfPageProps) {
  const { error, name, setError, type } = useName()
  const [description, setDescription] = useState('')
  const { isSending, send } = useSending(pageManager)

  const create = () => {
    if (!name) return setError("The 'Title' field is required.")
    // An untouched description is sent as ''. `subscribed` is fixed to true by the type of the
    // draft.
    void send(() => askMake({ label: name.trim(), description: description.trim(), subscribed: true }))
  }

  return (
    <CreatePage isWaiting={isSending} pageManager={pageManager} title={title} onCreate={create}>
      <FormGroup>
        <Field label="Title">
          <SearchInput error={error} placeholder="e.g. Tech" value={name} onChange={type} />
        </Field>
      </FormGroup>
      <FormGroup>
        <FieldsetField label={copyLabel}>
          <MobileSelect selectedValue={copied} onClick={onPickCopied} />
        </FieldsetField>
      </FormGroup>
      <FormGroup>
        <Field label="Description">
          <TextAreaField placeholder={descriptionPlaceholder} value={description} onChange={setDescription} />
        </Field>
      </FormGroup>
    </CreatePage>
  )
}
