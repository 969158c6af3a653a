/*
 * Shows text areas in their sizes and states, with a hint, a button or an error. The text area
 * gets its value from outside, so each sample goes through a small wrapper that keeps the typed
 * text.
 */
import { type ComponentProps, useState } from 'react'
import { Button } from '../../../src/ui/kit/base/Button'
import { Field } from '../../../src/ui/kit/form/Field'
import { TextAreaField } from '../../../src/ui/kit/form/TextAreaField'
import { Samples } from '../Samples'

/**
 * Long enough to need several rows, for the samples that start with text in them.
 */
const note =
  'The bakers say the last tram is always warm. I would like to know who decided that it waits for them, and for how long it has done so.'

/**
 * The value given here is only the first one; later typing lives in the state, and a changed prop
 * would not replace it. Value and onChange stand after the spread, so a caller's onChange has no
 * effect, whereas a caller's aria-label wins over "Note".
 */
function Sample({ value: firstValue = '', ...props }: ComponentProps<typeof TextAreaField>) {
  const [value, setValue] = useState(firstValue)
  return (
    <div style={{ flex: '1 0 100%' }}>
      <TextAreaField aria-label="Note" {...props} value={value} onChange={setValue} />
    </div>
  )
}

export default function TextAreas() {
  return (
    <>
      <Field label="Description" sub="Three rows, then up to five, then it scrolls.">
        <Sample
          extraRows={2}
          placeholder="What is this folder for?"
          hint="Your team sees it above the folder."
        />
      </Field>
      <br />
      <Samples label="one row and a button; more text moves the button">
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
      <Samples label="small, large">
        <Sample size="small" rows={2} value={note} />
        <Sample size="large" rows={2} value={note} />
      </Samples>
      <Samples label="error, disabled, read-only">
        <Sample rows={1} value="Cities <3" error="Avoid using < or >" />
        <Sample rows={1} value="Cities" disabled />
        <Sample rows={2} value={note} readOnly />
      </Samples>
    </>
  )
}
