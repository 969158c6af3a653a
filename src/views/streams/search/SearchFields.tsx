/*
 * Shows the current search filters as a row of buttons and reports each change to the parent,
 * which owns the values. The scope is chosen on a page of its own, time and order in drawers, but
 * all of them end in `onChange` with just the field that changed. The only state kept here is
 * which drawer is open.
 */
import { useState } from 'react'
import { useAsked } from '../../../core/base/service-hooks'
import type { SourceItem } from '../../../model/ai/source-item'
import { type SearchSort, SearchSortOptions, SearchTimeRanges } from '../../../model/search/search-options'
import type { DateRange } from '../../../model/time/date-ranges'
import { Expand, Icon } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { SelectDrawer } from '../../../ui/mobile/drawer/SelectDrawer'
import './SearchFields.css'
import { askScopeLabel, isAnnotatedScope } from './search-scope'

/** Where to search, how far back, and what comes first. */
export interface SearchChoice {
  items: SourceItem[]
  ranked: SearchSort
  time: DateRange
}

/**
 * The values come in whole and go out in part, so the parent has to merge each change into what it
 * has.
 */
interface SearchFieldsProps extends SearchChoice {
  onChange: (changes: Partial<SearchChoice>) => void
}

/**
 * The drawers take pairs of label and value, while the two lists name their values `type` and
 * `id`.
 */
const timeOptions = SearchTimeRanges.map(({ label, type }) => ({ label, value: type }))
const sortOptions = SearchSortOptions.map(({ id, label }) => ({ label, value: id }))

export function SearchFields({ items, onChange, ranked, time }: SearchFieldsProps) {
  // One state for both drawers, so that they cannot be open together.
  const [openField, setOpenField] = useState<'ranked' | 'time'>()
  // A string compares by its content: a new array with the same ids in the same order gives the
  // same text.
  const ids = items.map(({ id }) => id).join()
  const { answer, error } = useAsked(() => askScopeLabel(items), {}, ids)
  // A label that has already come wins over an error; "Loading..." stands only while there is
  // neither.
  const scopeLabel = answer ?? (error ? 'Unknown' : 'Loading...')

  const openScopes = () => {
    // The scope page answers through this callback, which goes along in its props.
    const onScopeSelect = ({ sourceItems }: { sourceItems: SourceItem[] }) => onChange({ items: sourceItems })
    const options = { helperPage: true, props: { onScopeSelect } }
    void corvane.service('tabsManager').askOpenNewPage('searchScope', options)
  }
  // The choice holds only the value, so the label for the button is looked up among the options.
  const chosenTime = timeOptions.find(({ value }) => value === time)
  const chosenSort = sortOptions.find(({ value }) => value === ranked)

  return (
    <div className="SearchFields">
      <FieldButton label={scopeLabel} onClick={openScopes} />
      {!isAnnotatedScope(items) && (
        <>
          <FieldButton label={chosenTime?.label} onClick={() => setOpenField('time')} />
          <FieldButton label={`Sort by ${chosenSort?.label}`} onClick={() => setOpenField('ranked')} />
        </>
      )}
      {openField === 'time' && (
        <SelectDrawer
          aria-label="Time"
          options={timeOptions}
          selectedValue={time}
          onChange={(chosen) => onChange({ time: chosen })}
          onCloseDrawer={() => setOpenField(undefined)}
        />
      )}
      {openField === 'ranked' && (
        <SelectDrawer
          title="Sort by"
          options={sortOptions}
          selectedValue={ranked}
          onChange={(chosen) => onChange({ ranked: chosen })}
          onCloseDrawer={() => setOpenField(undefined)}
        />
      )}
    </div>
  )
}

function FieldButton({ label, onClick }: { label?: string; onClick: () => void }) {
  return (
    <Button
      ellipsis
      importance="tertiary"
      size="small"
      label={label}
      iconEnd={<Icon glyph={Expand} color="tertiary" tiny />}
      onClick={onClick}
    />
  )
}
