/*
 * Shows checkboxes, check marks and radio buttons in their states, sizes and longer forms. The
 * checkbox and the radio group take their value from outside, so two small wrappers hold it in
 * state and make the samples respond. Check marks and the radios that stand alone are fixed.
 */
import { type ComponentProps, useState } from 'react'
import { Checkbox } from '../../../../src/ui/kit/form/Checkbox'
import { CheckMark } from '../../../../src/ui/kit/form/CheckMark'
import { Radio } from '../../../../src/ui/kit/form/Radio'
import { RadioGroup } from '../../../../src/ui/kit/form/RadioGroup'
import { SearchInput } from '../../../../src/ui/kit/form/SearchInput'
import { Posed } from '../../Posed'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

const sizes = ['small', 'medium', 'large'] as const

/**
 * The checked prop is only the starting value; later changes to it are ignored. Left out it is
 * undefined, which the first change turns into true. The state and its handler come after the
 * spread, so they win over whatever was passed in.
 */
function Tickable(props: ComponentProps<typeof Checkbox>) {
  const [isChecked, setIsChecked] = useState(props.checked)
  return <Checkbox {...props} checked={isChecked} onChange={() => setIsChecked(!isChecked)} />
}

/**
 * The defaults for name and aria-label come before the spread, so a caller can replace them, while
 * the value and its handler come after it and can't be replaced. selected is taken out first,
 * because the group knows it as selectedValue.
 */
function Choice({
  selected,
  ...props
}: Partial<ComponentProps<typeof RadioGroup<string>>> & { selected: string }) {
  // Read on the first render only; from then on the group's onChange decides, with the value of
  // the chosen radio.
  const [value, setValue] = useState(selected)
  return <RadioGroup aria-label="View" name="view" {...props} selectedValue={value} onChange={setValue} />
}

/**
 * Inside a Choice a radio needs only its value, and the group's selectedValue picks the one that
 * is on: 'magazine' starts chosen, and 'cards' is disabled. The radios by size have no group
 * around them, so each says for itself that it is selected, and readOnly goes with that because
 * they have no handler. sub adds a second line, and checkedContent and selectedChild hold a field
 * that belongs to the chosen state, which is why those samples start out chosen.
 */
export default function Choices() {
  return (
    <>
      <Samples name="Checkbox" note="by state">
        <Tickable>Off</Tickable>
        <Tickable checked>On</Tickable>
        <Tickable indeterminate>Some</Tickable>
        <Posed as="focused">
          <Tickable checked>Focused</Tickable>
        </Posed>
        <Tickable disabled>Disabled</Tickable>
        <Tickable disabled checked>
          Disabled
        </Tickable>
      </Samples>
      <Samples name="Checkbox" note="by size">
        {sizes.map((size) => (
          <Tickable key={size} size={size} checked>
            {size}
          </Tickable>
        ))}
      </Samples>
      <Samples name="Checkbox" note="with more to say" layout="rows">
        <Tickable
          checked
          sub="They see it the next time they open the app."
          checkedContent={<SearchInput aria-label="Message" placeholder="Add a message" />}
        >
          Tell the team
        </Tickable>
        <Tickable sub={longName}>{longName}</Tickable>
        <Tickable>مدن تستيقظ على رائحة الخبز</Tickable>
      </Samples>
      <Samples name="CheckMark" note="tells in a list what is chosen">
        <CheckMark checked />
        <CheckMark />
      </Samples>
      <Samples name="RadioGroup, Radio" note="below each other and in a row" layout="rows">
        <Choice selected="magazine">
          <Radio value="titleOnly">Text-only</Radio>
          <Radio value="magazine" />
          <Radio value="cards" disabled />
        </Choice>
        <Choice selected="on" horizontal>
          <Radio value="off" />
          <Radio value="on" />
        </Choice>
      </Samples>
      <Samples name="Radio" note="by size; focused">
        {sizes.map((size) => (
          <Radio key={size} size={size} value={size} selected readOnly />
        ))}
        <Posed as="focused">
          <Radio value="focused" selected readOnly />
        </Posed>
      </Samples>
      <Samples name="Radio" note="with more to say" layout="rows">
        <Choice selected="long">
          <Radio
            value="long"
            sub="Also for articles that are saved already."
            selectedChild={<SearchInput placeholder="Days" />}
          >
            {longName}
          </Radio>
          <Radio value="team" sub="Everybody in the team">
            مدن تستيقظ على رائحة الخبز
          </Radio>
        </Choice>
      </Samples>
    </>
  )
}
