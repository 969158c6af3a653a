/*
 * A form for choosing the versions of a product: all, a range, or one version with a comparison.
 * While it is edited, the state is a `VersionChoice`, which can hold half-filled fields.
 * `readVersions` makes it from the saved versions, and `toVersions` turns it back on each render,
 * giving undefined as long as it can't be applied. That one result both enables the Apply button
 * and is what `submit` hands over, so the two can't disagree.
 */
import { type FormEvent, useId, useState } from 'react'
import type { ProductVersions } from '../../../model/ai/layer'
import { Back, Icon } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { ButtonRow } from '../../../ui/kit/base/ButtonRow'
import { Flex } from '../../../ui/kit/base/Flex'
import { H4 } from '../../../ui/kit/base/Heading'
import { InlineField } from '../../../ui/kit/form/Field'
import { SearchInput } from '../../../ui/kit/form/SearchInput'
import { ToggleButton } from '../../../ui/kit/form/ToggleButton'
import { ToggleGroup } from '../../../ui/kit/form/ToggleGroup'
import './ProductVersionPicker.css'
import {
  changeMode,
  nextComparison,
  type ProductVersionMode,
  readVersions,
  toVersions,
  type VersionChoice,
  type VersionComparison,
} from './version-choice'

interface ProductVersionPickerProps {
  /**
   * Without this callback no back button is drawn; the same goes for `onCancelClick` and its
   * button.
   */
  onBackClick?: () => void
  onCancelClick?: () => void
  onSelect: (versions: ProductVersions) => void
  versionDetails?: ProductVersions
}

/**
 * In the order in which the buttons are shown.
 */
const modes: readonly { label: string; mode: ProductVersionMode }[] = [
  { label: 'All versions', mode: 'all' },
  { label: 'Range', mode: 'range' },
  { label: 'Single version', mode: 'single' },
]

/**
 * The sign is what the button shows, and the name is what screen readers hear. The record type
 * demands an entry for each comparison, so a new one can't be forgotten here.
 */
const comparisons: Readonly<Record<VersionComparison, { name: string; sign: string }>> = {
  gte: { name: 'Greater than or equal to', sign: '≥' },
  lt: { name: 'Less than', sign: '<' },
  eq: { name: 'Equal to', sign: '=' },
}

export function ProductVersionPicker({
  onBackClick,
  onCancelClick,
  onSelect,
  versionDetails,
}: ProductVersionPickerProps) {
  // Connects the form to its heading, which gives the form its accessible name even when several
  // pickers are on the page.
  const titleId = useId()
  // The saved versions are read only on the first render. A later change of `versionDetails` does
  // not overwrite what the user is typing; to start from new versions the picker has to be mounted
  // again.
  const [choice, setChoice] = useState(() => readVersions(versionDetails))
  const versions = toVersions(choice)

  // Runs for the Apply button and for Enter in a field, so both take the same path.
  function submit(event: FormEvent) {
    // Without this the browser would send the form itself and load a page.
    event.preventDefault()
    // React also bubbles the event to the surrounding form of the rule, which must not be submitted.
    event.stopPropagation()
    // `versions` belongs to the latest render. With the range 1.0 to 3.0 and "4.0" typed into the
    // second field, it is `{ versionRange: { gte: '1.0', lt: '4.0' } }`.
    if (versions) onSelect(versions)
  }

  return (
    <form aria-labelledby={titleId} className="ProductVersionPicker" onSubmit={submit}>
      <Flex gap="xs">
        {onBackClick && (
          <Button
            aria-label="Back"
            iconStart={<Icon glyph={Back} />}
            importance="tertiary"
            size="small"
            onClick={onBackClick}
          />
        )}
        <H4
          id={titleId}
          className="ProductVersionPicker__title"
          color="secondary"
          light
          margin="none"
          tagName="h2"
        >
          Product versions
        </H4>
      </Flex>
      <ToggleGroup
        aria-label="Product version mode"
        segmented
        selectedValue={choice.mode}
        onChange={(mode: ProductVersionMode) => setChoice(changeMode(choice, mode))}
      >
        {modes.map(({ label, mode }) => (
          <ToggleButton key={mode} size="medium" value={mode}>
            {label}
          </ToggleButton>
        ))}
      </ToggleGroup>
      <VersionFields choice={choice} onChange={setChoice} />
      <ButtonRow fullWidth justify="end">
        {onCancelClick && (
          <Button importance="secondary" size="small" onClick={onCancelClick}>
            Cancel
          </Button>
        )}
        <Button disabled={!versions} size="small" type="submit">
          Apply
        </Button>
      </ButtonRow>
    </form>
  )
}

interface VersionFieldsProps {
  choice: VersionChoice
  onChange: (choice: VersionChoice) => void
}

/**
 * Holds no state: each edit sends a full new choice to the picker, which renders the fields again
 * from it. The checks of `mode` also narrow the type, so each branch can read only the fields that
 * its mode has.
 */
function VersionFields({ choice, onChange }: VersionFieldsProps) {
  if (choice.mode === 'all') return null
  if (choice.mode === 'range') {
    // Each field copies the choice and replaces its own end, so typing in one keeps the other.
    return (
      <Flex aria-label="Version range" gap="s" role="group">
        <VersionField label="From v" value={choice.from} onChange={(from) => onChange({ ...choice, from })} />
        <VersionField
          label="to v"
          placeholder="3.0"
          value={choice.to}
          onChange={(to) => onChange({ ...choice, to })}
        />
      </Flex>
    )
  }
  // Only the single mode is left here. The button goes round the comparisons, from ≥ to < to = and
  // back to ≥, and keeps the typed version.
  const { name, sign } = comparisons[choice.kind]
  return (
    <Flex gap="s">
      <Button
        aria-label={`Change comparison operator, currently ${name}`}
        importance="secondary"
        size="medium"
        onClick={() => onChange({ ...choice, kind: nextComparison(choice.kind) })}
      >
        {sign}
      </Button>
      <VersionField label="v" value={choice.value} onChange={(value) => onChange({ ...choice, value })} />
    </Flex>
  )
}

interface VersionFieldProps {
  label: string
  onChange: (version: string) => void
  /**
   * Only a hint. An untouched field still has an empty value, which is not replaced by this text.
   */
  placeholder?: string
  value: string
}

/**
 * `field` carries `value` and `onChange`. It is spread first, so the fixed settings below can't be
 * overridden by it.
 */
function VersionField({ placeholder = '0.1', label, ...field }: VersionFieldProps) {
  return (
    <InlineField gap="xs" label={label}>
      <SearchInput
        {...field}
        autoCapitalize="off"
        autoComplete="off"
        className="ProductVersionPicker__version"
        placeholder={placeholder}
        size="medium"
      />
    </InlineField>
  )
}
