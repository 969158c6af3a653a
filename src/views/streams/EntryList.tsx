/*
 * Renders articles as rows, with date headings, a prompt and a loading sign among them. One pass
 * over the entries compares each day's heading with the one before, and from that decides both
 * where a heading goes and which rows get a line above. The place of the prompt is worked out
 * beforehand as an index into the same list. Options that this component doesn't use itself pass
 * through to each row.
 */
import { Fragment, type ReactNode } from 'react'
import { computeOnce } from '../../model/compute-once'
import type { DisplayMode } from '../../model/display-mode'
import type { JSONEntry } from '../../model/entry/entry'
import { getEntryDateHeading, getListedDate } from '../../model/entry/entry-labels'
import type { StreamPrompt } from '../../model/stream/stream-prompt'
import { classNames } from '../../ui/kit/base/class-names'
import { H5 } from '../../ui/kit/base/Heading'
import { useClock } from '../../ui/kit/base/use-clock'
import { Loading } from '../../ui/kit/display/Loading'
import './EntryList.css'
import type { EntryRowOptions } from './MobileEntry'
import { MobileEntryWrapper } from './MobileEntryWrapper'
import { EntryListPrompt } from './prompts/EntryListPrompt'
import { findPromptIndex } from './prompts/prompt-place'
import { useSwipeDiscovery } from './use-swipe-discovery'

interface EntryListProps extends EntryRowOptions {
  entries?: readonly JSONEntry[]
  className?: string
  displayMode?: DisplayMode
  selectedEntryId?: string
  /** More articles are on their way. */
  isLoading?: boolean
  showDateHeadings?: boolean
  prompt?: StreamPrompt
  /** The first row may show how rows slide. */
  swipeDiscovery?: boolean
}

/** Articles as rows, and what stands between them. */
export function EntryList({
  className,
  displayMode,
  entries = [],
  isLoading = false,
  layout = 'magazine',
  prompt,
  selectedEntryId,
  showDateHeadings = false,
  swipeDiscovery = false,
  ...row
}: EntryListProps) {
  // At midnight the headings change: "Today" becomes "Yesterday".
  useClock(() => new Date().toDateString())
  // An empty list has no first entry, so the hook then gets undefined for the id.
  const demoEntryId = useSwipeDiscovery(swipeDiscovery, entries[0]?.id)
  // Without a prompt this is undefined, which equals no index and no length, so neither place
  // below draws anything.
  const promptIndex = prompt && findPromptIndex(prompt, entries.length, { displayMode, layout })
  const promptRow = prompt && <EntryListPrompt layout={layout} prompt={prompt} streamId={row.streamId} />
  // In a long list many articles share a day, and its name takes a while.
  const headings = new Map<string, string>()
  // Starts undefined, so the first real heading always counts as new. With headings switched off
  // each heading is undefined as well, and no row ever starts a day.
  let lastHeading: string | undefined
  // Relies on map going from first to last, as each row needs the heading before it. Entries are
  // expected in order of date: a day that comes up again after another one gets a second heading.
  // The passed-on options are spread first, so the props set below them win.
  const rows = entries.map((entry, index) => {
    const heading = showDateHeadings
      ? computeOnce(headings, getListedDate(entry).toDateString(), () => getEntryDateHeading(entry))
      : undefined
    // For the headings Today, Today, Yesterday this gives true, false, true: the first and third
    // rows get a heading, and only the second gets a line.
    const isNewDay = heading !== lastHeading
    lastHeading = heading
    return (
      <Fragment key={entry.id}>
        {isNewDay && <EntryListHeading>{heading}</EntryListHeading>}
        {index === promptIndex && promptRow}
        <MobileEntryWrapper
          {...row}
          // The first row below a date heading has no line above it.
          className={index > 0 && !isNewDay ? 'MobileEntry--lined' : undefined}
          demo={entry.id === demoEntryId}
          entry={entry}
          layout={layout}
          selected={entry.id === selectedEntryId}
        />
      </Fragment>
    )
  })

  // The loop places a prompt in front of the row with its index, which can't reach the end. With 5
  // entries an index of 5 is drawn here, after the last row; with none, an index of 0 is.
  return (
    <div className={classNames('list-entries', `list-entries--layout-${layout}`, className)}>
      {rows}
      {promptIndex === entries.length && promptRow}
      {isLoading && (
        <div className="MobileEntryList__loading">
          <Loading details="articles" />
        </div>
      )}
    </div>
  )
}

export function EntryListHeading({ children, light }: { children: ReactNode; light?: boolean }) {
  return (
    <H5 tagName="h2" margin="none" light={light} className="EntryList__heading">
      {children}
    </H5>
  )
}
