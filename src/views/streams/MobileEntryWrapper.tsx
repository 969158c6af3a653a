import { memo } from 'react'
import type { JSONEntry } from '../../model/entry/entry'
import { MobileEntry, type MobileEntryProps } from './MobileEntry'

interface MobileEntryWrapperProps extends Omit<MobileEntryProps, 'entryId'> {
  /** The cloud may have sent another one in its place since the row was drawn. */
  entry: JSONEntry
}

/** Only these make a row look different while its list stays the same. */
const comparedProps = [
  'className',
  'density',
  'entry',
  'layout',
  'showKeywordMarker',
  'selected',
  'hideMeme',
  'hideBoardLabel',
] as const satisfies (keyof MobileEntryWrapperProps)[]

/** Keeps the rows of a long list as they are when the list is drawn anew; they follow their articles by themselves. */
export const MobileEntryWrapper = memo(
  function MobileEntryWrapper({ entry, ...row }: MobileEntryWrapperProps) {
    return <MobileEntry {...row} entryId={entry.id} />
  },
  (drawn, given) => comparedProps.every((name) => drawn[name] === given[name]),
)
