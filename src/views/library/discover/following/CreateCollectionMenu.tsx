/*
 * A form that creates a folder and hands it to `onSubmit`. `useName` holds the text and its error,
 * and both the field and the suggestions change the name through its `type`. `create` saves the
 * folder, waits for the owner to handle it and then ends the loading state. A name that is taken
 * is reported at the field, other failures in a toast.
 */
import { type FormEvent, useEffect, useRef, useState } from 'react'
import { HttpError } from '../../../../core/base/http'
import type { CollectionJson } from '../../../../model/library/collection'
import { OwnerKinds } from '../../../../model/library/feed-kinds'
import { normalizeText } from '../../../../model/text/diacritics'
import { Add } from '../../../../ui/icons'
import { Button } from '../../../../ui/kit/base/Button'
import { ButtonRow } from '../../../../ui/kit/base/ButtonRow'
import { Field, FieldsetField } from '../../../../ui/kit/form/Field'
import { Radio } from '../../../../ui/kit/form/Radio'
import { RadioGroup } from '../../../../ui/kit/form/RadioGroup'
import { SearchInput } from '../../../../ui/kit/form/SearchInput'
import { useName } from '../../arranging/use-name'
import { PickRow } from '../../shared/PickRow'
import { RowsHeading } from '../../shared/RowsHeading'
import './CreateCollectionMenu.css'

interface CreateCollectionMenuProps {
  initialName?: string
  nameSuggestions?: string[]
  onCancel: () => void
  /**
   * Called with the folder after it was saved. If it rejects, this form reports the error.
   */
  onSubmit: (folder: CollectionJson) => Promise<void> | void
}

/** Creates a folder without leaving the menu of folders. */
export function CreateCollectionMenu({
  initialName,
  nameSuggestions = [],
  onCancel,
  onSubmit,
}: CreateCollectionMenuProps) {
  const isEditor = corvane.hasEditorBusinessAccess()
  const { error, isUsable, name, setError, type } = useName(initialName)
  // Editors start with a team folder and can switch. Others don't see the choice, so theirs stays
  // personal.
  const [access, setAccess] = useState(isEditor ? OwnerKinds.team : OwnerKinds.personal)
  const [isSending, setIsSending] = useState(false)
  // A name can be usable by its form and still be refused when it is saved. The error set then
  // blocks another try until it is cleared.
  const canCreate = isUsable && !error
  const fieldRef = useRef<HTMLInputElement>(null)
  // Runs once, after the field was mounted. Focusing would otherwise scroll the field into view
  // and could move the page behind the menu.
  useEffect(() => fieldRef.current?.focus({ preventScroll: true }), [])

  const start = normalizeText(name)
  // With "des" typed, "Design" is suggested; once "design" is typed it isn't, as nothing is left
  // to complete. An empty name lets every suggestion that isn't empty itself through.
  const suggestions = nameSuggestions.filter((suggestion) => {
    const text = normalizeText(suggestion)
    return text.startsWith(start) && text !== start
  })

  async function create(event: FormEvent) {
    // Otherwise the browser would submit the form itself and load a new page.
    event.preventDefault()
    // The form can be submitted with the Enter key too, so a second submit while the first is on
    // its way is stopped here.
    if (!canCreate || isSending) return
    setIsSending(true)
    const folders = corvane.service(
      access === OwnerKinds.team ? 'enterprisecollections' : 'personalcollections',
    )
    try {
      await onSubmit(await folders.askSave({ label: name }, { silently: true }))
    } catch (error) {
      // Only this failure can be solved by typing another name, so it belongs at the field.
      const isTaken = error instanceof HttpError && error.errorMessage === 'duplicate label'
      if (isTaken) setError('A collection with that name already exists.')
      else corvane.service('toast').showError(error)
    }
    // Reached after success and failure alike, since the errors were caught above.
    setIsSending(false)
  }

  return (
    <form className="CreateCollectionMenu" onSubmit={create}>
      <Field label="Folder name">
        <SearchInput
          elementRef={fieldRef}
          error={error}
          placeholder={`e.g. ${nameSuggestions[0] ?? 'Design Systems'}`}
          value={name}
          onChange={type}
          onClear={type}
        />
      </Field>
      {suggestions.length > 0 && (
        <div className="CreateCollectionMenu__suggestions">
          <RowsHeading>Suggestions</RowsHeading>
          {suggestions.map((suggestion) => (
            <PickRow key={suggestion} glyph={Add} label={suggestion} onClick={() => type(suggestion)} />
          ))}
        </div>
      )}
      {isEditor && (
        <FieldsetField label="Access">
          <RadioGroup name="access" horizontal selectedValue={access} onChange={setAccess}>
            <Radio value={OwnerKinds.team}>Team</Radio>
            <Radio value={OwnerKinds.personal}>Personal</Radio>
          </RadioGroup>
        </FieldsetField>
      )}
      <ButtonRow>
        <Button type="submit" size="medium" disabled={!canCreate} label="Create" loading={isSending} />
        <Button size="medium" importance="secondary" label="Cancel" onClick={onCancel} />
      </ButtonRow>
    </form>
  )
}
