/*
 * Renders labelled form fields and the small texts around them, each in a named Samples block. The
 * component holds two pieces of state and passes them down as controlled values: one text that two
 * search inputs share, and one choice for the radio group. A change in a control calls the setter,
 * and the next render hands the new value back to the controls that read it. The buttons, labels
 * and error text are static.
 */
import { useState } from 'react'
import { Button } from '../../../../src/ui/kit/base/Button'
import { ContentBlock } from '../../../../src/ui/kit/form/ContentBlock'
import { ErrorText } from '../../../../src/ui/kit/form/ErrorText'
import { Field, FieldsetField, InlineField } from '../../../../src/ui/kit/form/Field'
import { FormGroup } from '../../../../src/ui/kit/form/FormGroup'
import { Label, SubLabel } from '../../../../src/ui/kit/form/Label'
import { Radio } from '../../../../src/ui/kit/form/Radio'
import { RadioGroup } from '../../../../src/ui/kit/form/RadioGroup'
import { SearchInput } from '../../../../src/ui/kit/form/SearchInput'
import { Samples } from '../../Samples'

export default function Fields() {
  // Both Field samples read and write this one text, so typing in either input changes the other
  // too. The second also shows its length as the field's value: "Cities" gives "6 of 40". The 40
  // is only part of that text; nothing here stops a longer name.
  const [name, setName] = useState('Cities')
  // Has to equal the value of one of the Radio elements, "smooth" or "paged", for the group to
  // start with a choice.
  const [scrolling, setScrolling] = useState('smooth')
  return (
    <>
      <Samples name="Field" note="in a FormGroup, which keeps them apart" layout="rows">
        <div>
          <FormGroup>
            <Field label="Board name" required>
              <SearchInput value={name} onChange={setName} />
            </Field>
          </FormGroup>
          <Field
            label="Title"
            sub="The people of your team see it above the folder."
            optional
            value={`${name.length} of 40`}
          >
            <SearchInput value={name} onChange={setName} />
          </Field>
        </div>
      </Samples>
      <Samples name="FieldsetField" note="for a group of controls" layout="rows">
        <FieldsetField label="Scrolling" sub="How would you like your list of articles to scroll?">
          <RadioGroup name="scrolling" selectedValue={scrolling} onChange={setScrolling}>
            <Radio value="smooth" />
            <Radio value="paged" />
          </RadioGroup>
        </FieldsetField>
      </Samples>
      <Samples name="InlineField" layout="rows">
        <InlineField label="Sort folders" sub="From A to Z, the team's folders after yours.">
          <Button importance="secondary" size="medium">
            Sort
          </Button>
        </InlineField>
      </Samples>
      <Samples name="Label, SubLabel" note="small, medium, large; regular">
        {(['small', 'medium', 'large'] as const).map((size) => (
          <span key={size}>
            <Label tagName="span" size={size}>
              {size}
            </Label>
            <SubLabel tagName="span" size={size}>
              More about it
            </SubLabel>
          </span>
        ))}
        <Label tagName="span" fontWeight="regular">
          regular
        </Label>
      </Samples>
      <Samples name="ContentBlock" layout="rows">
        <ContentBlock>Small print, such as who wrote an article.</ContentBlock>
      </Samples>
      <Samples name="ErrorText" note="keeps room around it" layout="rows">
        <ErrorText>The folder could not be saved.</ErrorText>
      </Samples>
    </>
  )
}
