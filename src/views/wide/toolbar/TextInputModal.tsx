/*
 * Shows a dialog with one text field and hands the trimmed text to `onSuccess`. It never closes
 * itself after that: the caller does so when its work is done, and can use `isLoading` to block
 * submitting meanwhile.
 */
import { type FormEvent, useId, useState } from 'react'
import { Button } from '../../../ui/kit/base/Button'
import { SearchInput } from '../../../ui/kit/form/SearchInput'
import { DialogCancelButton } from '../../../ui/kit/overlay/DialogCancelButton'
import { DialogModal } from '../../../ui/kit/overlay/DialogModal'

interface TextInputModalProps {
  buttonLabel: string
  heading: string
  hint?: string
  initialInput: string
  isLoading?: boolean
  onClose: () => void
  onSuccess: (text: string) => void
  question?: string
}

export function TextInputModal({
  buttonLabel,
  heading,
  hint,
  initialInput,
  isLoading = false,
  onClose,
  onSuccess,
  question,
}: TextInputModalProps) {
  // The submit button is passed separately from the form, so it needs this id to belong to it.
  const formId = useId()
  // `initialInput` counts only on the first render; later changes don't overwrite the typed text.
  const [text, setText] = useState(initialInput)
  const submit = (event: FormEvent) => {
    event.preventDefault()
    // Checked here too, not only on the button.
    if (text.trim() && !isLoading) onSuccess(text.trim())
  }
  return (
    <DialogModal
      title={heading}
      header={question}
      small
      onClose={onClose}
      primaryButton={
        <Button disabled={!text.trim()} form={formId} label={buttonLabel} loading={isLoading} type="submit" />
      }
      secondaryButton={<DialogCancelButton />}
    >
      <form id={formId} onSubmit={submit}>
        <SearchInput
          aria-label={question ?? heading}
          autoComplete="off"
          autoFocus
          hint={hint}
          value={text}
          onChange={setText}
        />
      </form>
    </DialogModal>
  )
}
