/*
 * Checks in a browser how the field components tie labels to controls: accessible names and
 * descriptions, focus on a tap, group names and the spoken value of a slider. The last test
 * concerns layout instead, namely that controls widen within a row.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { Flex } from '../base/Flex'
import { Field, FieldsetField, InlineField } from './Field'
import { Label } from './Label'
import { SearchInput } from './SearchInput'
import { StepSlider } from './StepSlider'
import { TextAreaField } from './TextAreaField'

/**
 * One element can serve every case, because the fields clone it with their props and leave the
 * original alone.
 */
const input = <input />

// Case, field, expected name, expected description. A second line without a label becomes the
// name, so the description is then empty. Hidden labels still count for both, and a field marked
// both required and optional is announced as required.
test.each([
  [
    'a label and a line below it',
    <Field key="" label="Title" sub="Two words">
      {input}
    </Field>,
    'Title',
    'Two words',
  ],
  [
    'a line only',
    <Field key="" sub="Two words">
      {input}
    </Field>,
    'Two words',
    '',
  ],
  [
    'hidden labels',
    <Field key="" label="Title" sub="Two words" hideLabels>
      {input}
    </Field>,
    'Title',
    'Two words',
  ],
  [
    'a required field',
    <Field key="" label="Title" required optional>
      {input}
    </Field>,
    'Title Required',
    '',
  ],
  [
    'a label with a word of its own',
    <Field key="" label={<Label required>Title</Label>}>
      {input}
    </Field>,
    'Title Required',
    '',
  ],
  [
    'one row',
    <InlineField key="" label="Title" sub="Two words">
      {input}
    </InlineField>,
    'Title',
    'Two words',
  ],
])('%s: what the control is called', async (_, field, name, description) => {
  await render(field)
  const control = page.getByRole('textbox')
  await expect.element(control).toHaveAccessibleName(name)
  await expect.element(control).toHaveAccessibleDescription(description)
})

// The second field's control brings its own id, which useLabels keeps in place of a generated one;
// the line must then point at "own" for the tap to work.
test('a tap on the label leads into the field, on a line without a label too', async () => {
  await render(
    <>
      <Field label="Title">
        <SearchInput />
      </Field>
      <InlineField sub="Two words">
        <SearchInput id="own" />
      </InlineField>
    </>,
  )
  await page.getByText('Title').click()
  await expect.element(page.getByRole('textbox', { name: 'Title' })).toHaveFocus()
  await page.getByText('Two words').click()
  await expect.element(page.getByRole('textbox', { name: 'Two words' })).toHaveFocus()
})

// The name comes from aria-labelledby on the fieldset, which points at the label's id, since a
// hidden legend would not name the group.
test('a group keeps its name when its labels are hidden', async () => {
  await render(
    <FieldsetField label="Scrolling" hideLabels>
      <div role="radiogroup" />
    </FieldsetField>,
  )
  await expect.element(page.getByRole('group', { name: 'Scrolling' })).toBeInTheDocument()
})

// With forInputRange the value is used twice: shown beside the label and set as the slider's
// aria-valuetext. Without it, the value would only be shown.
test('a slider is read by its text, not by its number', async () => {
  await render(
    <Field label="Text size" value="Large" forInputRange>
      <input type="range" />
    </Field>,
  )
  await expect
    .element(page.getByRole('slider', { name: 'Text size' }))
    .toHaveAttribute('aria-valuetext', 'Large')
  await expect.element(page.getByText('Large')).toBeVisible()
})

test.each([
  ['slider', <StepSlider key="" aria-label="Text size" value={2} onChange={() => {}} />],
  ['text area', <TextAreaField key="" aria-label="Note" />],
])('in a row a %s takes what room there is', async (_, control) => {
  const { container } = await render(<Flex>{control}</Flex>)
  // Either control has just one element that matches, and its inner width is measured in pixels.
  expect(container.querySelector('input, textarea')?.clientWidth).toBeGreaterThan(300)
})
