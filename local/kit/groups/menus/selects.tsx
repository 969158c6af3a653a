/*
 * Shows Select in its variants: by size, with glyphs, empty, disabled and as wide as its field.
 * Sample wraps Select and keeps the choice in its own state, so picking an item in one sample
 * leaves the others alone. Items come from orders, a plain list, or from sources, which mixes
 * options with a heading, a divider and long names.
 */
import { type ComponentProps, useState } from 'react'
import { Board, Feed, Folder, Icon, Refine } from '../../../../src/ui/icons'
import { Field } from '../../../../src/ui/kit/form/Field'
import { Select } from '../../../../src/ui/kit/menu/Select'
import { Samples } from '../../Samples'
import { longArabicName, longName } from '../../texts'

/**
 * Every field is optional because options and separators share one shape: an entry in the lists
 * below has a label, a dividerLabel or showDivider, never two of them.
 */
interface Source {
  label?: string
  subLabel?: string
  dividerLabel?: string
  showDivider?: boolean
}

const orders: Source[] = [{ label: 'Most relevant' }, { label: 'Newest' }, { label: 'Oldest' }]
const sources: Source[] = [
  { label: 'All feeds', subLabel: '12 sources' },
  { dividerLabel: 'Folders' },
  { label: 'Cities' },
  { label: 'Trams' },
  { showDivider: true },
  { label: longArabicName },
  { label: longName },
]
/**
 * Compares the visible label, so the text must match the entry in sources exactly: 'All feeds'
 * gets Feed, 'Cities' gets Folder.
 */
const getItemIcon = ({ label }: Source) => (label === 'All feeds' ? Feed : Folder)

/**
 * The order of the props matters. Those before the spread are defaults a caller may replace, even
 * with undefined, which is how the select inside the Field drops its aria-label. Those after it
 * always win, so the state stays in charge of the value.
 */
function Sample(props: Partial<ComponentProps<typeof Select<Source>>>) {
  // Takes the prop as the first choice and ignores later changes to it.
  const [value, setValue] = useState(props.value)
  return (
    <Select
      aria-label="Source"
      items={sources}
      {...props}
      value={value}
      onItemSelect={(item) => setValue(item?.label)}
    />
  )
}

export default function Selects() {
  return (
    <>
      <Samples name="Select" note="small, medium, large, xlarge">
        {(['small', 'medium', 'large', 'xlarge'] as const).map((size) => (
          <Sample key={size} items={orders} size={size} value="Newest" />
        ))}
      </Samples>
      <Samples name="Select" note="without a frame; with a glyph; with the glyph of the choice alone">
        <Sample borderless items={orders} prefix="Sorting by" size="small" value="Newest" />
        <Sample iconBefore={<Icon glyph={Refine} />} items={orders} value="Oldest" />
        <Sample getItemIcon={getItemIcon} showSelectedIcon value="Cities" />
      </Samples>
      <Samples name="Select" note="nothing chosen: a hint, a default; to clear; disabled">
        <Sample placeholder="Choose a source" />
        <Sample defaultLabel="Any source" iconComponent={Board} />
        <Sample clearable defaultLabel="Any source" value="Trams" />
        <Sample disabled value="Trams" />
      </Samples>
      <Samples name="Select" note="as wide as its field, with a long choice" layout="rows">
        <Field label="Source">
          <Sample aria-label={undefined} fullWidth getItemIcon={getItemIcon} size="large" value="Cities" />
        </Field>
        <Sample fullWidth value={longName} />
      </Samples>
    </>
  )
}
