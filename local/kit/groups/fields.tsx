/*
 * Shows how form fields wrap their controls: a label above, a fieldset around radio buttons, a
 * label in line with a button, and then the bare labels and texts. Two pieces of state drive the
 * controls, which hold no value of their own here: each change goes up through a setter and comes
 * back down as a prop.
 */
import { useState } from 'react'
import { Button } from '../../../src/ui/kit/base/Button'
import { ContentBlock } from '../../../src/ui/kit/form/ContentBlock'
import { ErrorText } from '../../../src/ui/kit/form/ErrorText'
import { Field, FieldsetField, InlineField } from '../../../src/ui/kit/form/Field'
import { FormGroup } from '../../../src/ui/kit/form/FormGroup'
import { Label } from '../../../src/ui/kit/form/Label'
import { Radio } from '../../../src/ui/kit/form/Radio'
import { RadioGroup } from '../../../src/ui/kit/form/RadioGroup'
import { SearchInput } from '../../../src/ui/kit/form/SearchInput'
import { Samples } from '../Samples'

export default function Fields() {
  // Shared by the first two fields, so typing in one changes the other as well. The '6 of 40'
  // beside the second is a fixed text that fits the starting value, as 'Cities' has six letters.
  const [name, setName] = useState('Cities')
  // Must equal the `value` of one of the radios, 'smooth' or 'paged', for one to be marked; any
  // other string would leave the group without a choice.
  const [scrolling, setScrolling] = useState('smooth')
  return (
    <>
      <FormGroup>
        <Field label="Board name" required>
          <SearchInput value={name} onChange={setName} />
        </Field>
      </FormGroup>
      <FormGroup>
        <Field label="Title" sub="The people of your team see it above the folder." optional value="6 of 40">
          <SearchInput value={name} onChange={setName} />
        </Field>
      </FormGroup>
      <FormGroup>
        <FieldsetField label="Scrolling" sub="How would you like your list of articles to scroll?">
          <RadioGroup name="scrolling" selectedValue={scrolling} onChange={setScrolling}>
            <Radio value="smooth" />
            <Radio value="paged" />
          </RadioGroup>
        </FieldsetField>
      </FormGroup>
      <FormGroup>
        <InlineField label="Sort folders" sub="From A to Z, the team's folders after yours.">
          <Button importance="secondary" size="medium">
            Sort
          </Button>
        </InlineField>
      </FormGroup>
      <Samples label="label sizes, regular">
        {(['small', 'medium', 'large'] as const).map((size) => (
          <Label key={size} tagName="span" size={size}>
            {size}
          </Label>
        ))}
        <Label tagName="span" fontWeight="regular">
          regular
        </Label>
      </Samples>
      <ErrorText>The folder could not be saved.</ErrorText>
      <ContentBlock>Small print, such as who wrote an article and when it came in.</ContentBlock>
    </>
  )
}
