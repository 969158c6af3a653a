/*
 * Shows SearchInput by type, state and size, and with long and right-to-left texts. Each field
 * goes through Sample, which holds its text, so it can be edited without affecting the others.
 */
import { useState } from 'react'
import { Icon, Search } from '../../../src/ui/icons'
import { SearchInput, type SearchInputProps } from '../../../src/ui/kit/form/SearchInput'
import { Samples } from '../Samples'
import { longName } from '../texts'

/**
 * `as const` keeps the four literals in the type, so `size` is one of them and not just any
 * string.
 */
const sizes = ['small', 'medium', 'large', 'xlarge'] as const
const magnifier = <Icon glyph={Search} color="tertiary" />

/**
 * The `value` given is only the starting text; later changes to that prop are ignored. Props
 * spread before `value`, `onChange` and `onClear` cannot replace these three, whereas a caller can
 * replace the "Name" label, which comes first. What SearchInput passes to `onClear` becomes the
 * new text.
 */
function Sample({ value: firstValue = '', ...props }: SearchInputProps) {
  const [value, setValue] = useState(firstValue)
  // As a flex item the wrapper asks for the full width and may not shrink, so in a wrapping row
  // each field gets a line to itself.
  return (
    <div style={{ flex: '1 0 100%' }}>
      <SearchInput aria-label="Name" {...props} value={value} onChange={setValue} onClear={setValue} />
    </div>
  )
}

export default function Inputs() {
  return (
    <>
      <Samples label="search">
        <Sample type="search" placeholder="Search" elementsBefore={magnifier} />
        <Sample type="search" value="tram" elementsBefore={magnifier} />
      </Samples>
      <Samples label="with an error, marked only, disabled">
        <Sample value="Citys" error="This name is taken" />
        <Sample value="Cities <3" error />
        <Sample placeholder="All feeds" disabled />
        <Sample value="Cities" disabled />
      </Samples>
      {sizes.map((size) => (
        <Samples key={size} label={`${size}, loading`}>
          <Sample size={size} value="Cities" elementsBefore={magnifier} />
          <Sample size={size} value="Cities" loading />
        </Samples>
      ))}
      <Samples label="with a hint and long texts">
        <Sample
          value={longName}
          error="Avoid using < or >, and names that are longer than the place where they have to stand"
          hint="The people of your team see this name above the folder, in its menu and in the search."
        />
        <Sample value="مدن تستيقظ على رائحة الخبز" hint="A number beside it: 12" />
        <Sample type="number" value="12" />
      </Samples>
    </>
  )
}
