/*
 * Shows the framed search input in its types, states and sizes, and the frameless Input once. The
 * SearchInput samples go through a small wrapper that gives each its own state, so they can be
 * typed in without affecting one another. Input gets only a defaultValue, so no state here follows
 * its text.
 */
import { useState } from 'react'
import { Icon, Search } from '../../../../src/ui/icons'
import { Input } from '../../../../src/ui/kit/form/Input'
import { SearchInput, type SearchInputProps } from '../../../../src/ui/kit/form/SearchInput'
import { Posed } from '../../Posed'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

const sizes = ['small', 'medium', 'large', 'xlarge'] as const
/**
 * One element serves several samples; React elements are immutable, so it can appear in many
 * places at once.
 */
const magnifier = <Icon glyph={Search} color="tertiary" />

/**
 * Takes value out of the props under another name, so that it serves as the starting text and is
 * not in the rest that is spread below. Without a value the text starts empty.
 */
function Sample({ value: firstValue = '', ...props }: SearchInputProps) {
  // useState reads its argument on the first render only, so a later change of the value prop
  // would not reach a mounted sample.
  const [value, setValue] = useState(firstValue)
  // The order of the props matters: aria-label stands before the spread, so a caller can replace
  // it, while value, onChange and onClear stand after it, so the local state always wins over
  // handlers passed in.
  return <SearchInput aria-label="Name" {...props} value={value} onChange={setValue} onClear={setValue} />
}

export default function Inputs() {
  return (
    <>
      <Samples name="SearchInput" note="of the type search: empty, focused, disabled" layout="rows">
        <Sample type="search" placeholder="Search" elementsBefore={magnifier} />
        <Posed as="focused">
          <Sample type="search" value="tram" elementsBefore={magnifier} />
        </Posed>
        <Sample type="search" placeholder="All feeds" elementsBefore={magnifier} disabled />
      </Samples>
      <Samples name="SearchInput" note="for other texts: empty, filled, loading, disabled" layout="rows">
        <Sample placeholder="Name of the folder" />
        <Sample value="Cities" />
        <Sample value="Cities" loading />
        <Sample value="Cities" disabled />
      </Samples>
      <Samples name="SearchInput" note="with an error, marked only, with a hint" layout="rows">
        <Sample value="Citys" error="This name is taken" />
        <Sample value="Cities <3" error />
        <Sample value="Cities" hint="Your team sees it above the folder." />
      </Samples>
      <Samples name="SearchInput" note="small, medium, large, xlarge" layout="rows">
        {sizes.map((size) => (
          <Sample key={size} size={size} value="Cities" elementsBefore={magnifier} />
        ))}
      </Samples>
      <Samples name="SearchInput" note="with long texts, in Arabic, with a number" layout="rows">
        <Sample
          value={longName}
          error="Avoid using < or >, and names that are longer than the place where they have to stand"
          hint="The people of your team see this name above the folder, in its menu and in the search."
        />
        <Sample value="مدن تستيقظ على رائحة الخبز" />
        <Sample type="number" value="12" />
      </Samples>
      <Samples name="Input" note="the same without a frame, for a place that has one" layout="rows">
        <Input aria-label="Title" defaultValue="Cities" />
      </Samples>
    </>
  )
}
