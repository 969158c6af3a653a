/*
 * Shows the multi-line text field: growing with its text, with a button, with an error, disabled,
 * read-only and in three sizes. Each sample goes through a wrapper that holds its text, so typing
 * in one leaves the others alone. The submit buttons have no handler and save nothing.
 */
import { type ComponentProps, useState } from 'react'
import { Button } from '../../../../src/ui/kit/base/Button'
import { TextAreaField } from '../../../../src/ui/kit/form/TextAreaField'
import { Samples } from '../../Samples'

/**
 * A longer text, used where a sample should show more than a word or two: beside the loading
 * button, read-only and by size.
 */
const note =
  'The bakers say the last tram is always warm. I would like to know who decided that it waits for them, and for how long it has done so.'

/**
 * The value prop is only the starting text, empty if left out. It is kept out of the spread props,
 * and the state takes its place.
 */
function Sample({ value: firstValue = '', ...props }: ComponentProps<typeof TextAreaField>) {
  const [value, setValue] = useState(firstValue)
  // A caller can override the aria-label, which stands before the spread, but not value or
  // onChange, which stand after it.
  return <TextAreaField aria-label="Note" {...props} value={value} onChange={setValue} />
}

export default function TextAreas() {
  return (
    <>
      <Samples name="TextAreaField" note="three rows, then up to five, then it scrolls" layout="rows">
        <Sample
          extraRows={2}
          placeholder="What is this folder for?"
          hint="Your team sees it above the folder."
        />
      </Samples>
      <Samples name="TextAreaField" note="of one row and with a button" layout="rows">
        <Sample
          rows={1}
          extraRows={4}
          placeholder="Add a note"
          submitButton={<Button size="small">Save</Button>}
        />
        <Sample
          rows={1}
          extraRows={4}
          value={note}
          submitButton={
            <Button size="small" loading>
              Save
            </Button>
          }
        />
      </Samples>
      <Samples name="TextAreaField" note="with an error, disabled, only to read" layout="rows">
        <Sample rows={1} value="Cities <3" error="Avoid using < or >" />
        <Sample rows={1} value="Cities" disabled />
        <Sample rows={3} value={note} readOnly />
      </Samples>
      <Samples name="TextAreaField" note="small, medium, large" layout="rows">
        {(['small', 'medium', 'large'] as const).map((size) => (
          <Sample key={size} size={size} rows={2} value={note} />
        ))}
      </Samples>
    </>
  )
}
