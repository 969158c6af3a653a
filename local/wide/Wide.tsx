/*
 * Lets the signed-in user browse articles in the wide layout. `Library` holds the chosen stream
 * and layout, and `ArticleList` loads the entries of that stream as rows that unfold in place. A
 * click on a title asks for a panel instead, and `useSidePeek` tells whether one is open: the list
 * is then hidden but stays mounted, and an entry is shown by `WholeArticle`. User, stream and
 * entry serve as keys, so a change of one of them starts the part below it afresh. Reading and
 * marking go through the services of `corvane`.
 */
import { QueryClientProvider } from '@tanstack/react-query'
import { Fragment, useEffect, useState, useSyncExternalStore } from 'react'
import { RootErrorBoundary } from '../../src/app/RootErrorBoundary'
import { useAnswer, useAsked, useServiceObserver } from '../../src/core/base/service-hooks'
import { useMobileTheme } from '../../src/core/device/use-mobile-theme'
import type { JSONEntry } from '../../src/model/entry/entry'
import { classifyStreamId, getAllCategoryId } from '../../src/model/stream/stream-id'
import { queryClient } from '../../src/services/queries/query-client'
import { closeSidePeek } from '../../src/services/queries/web-router'
import { Logo } from '../../src/ui/icons'
import { Button } from '../../src/ui/kit/base/Button'
import { ThemeScope } from '../../src/ui/kit/base/ThemeScope'
import { Loading } from '../../src/ui/kit/display/Loading'
import { CodeBlock } from '../../src/ui/kit/media/CodeBlock'
import { Select } from '../../src/ui/kit/menu/Select'
import { OverlayRoot } from '../../src/ui/kit/overlay/OverlayRoot'
import { PageLoading } from '../../src/ui/mobile/page/PageLoading'
import { PageScrollElementContext } from '../../src/ui/motion/page-scroll-element'
import { Article } from '../../src/views/wide/Article'
import { EntryMetadata } from '../../src/views/wide/metadata/EntryMetadata'
import { EntryTitleLink } from '../../src/views/wide/metadata/EntryTitleLink'
import { openEntrySheet } from '../../src/views/wide/open-sheet'
import { useSidePeek } from './router'
import './wide.css'

/** The articles of a folder or source in the wide layout. The same user is signed in to the phone app beside them. */
export function Wide() {
  // Reads the user again at every change of context. Without a user the page shows a note in place
  // of the library, and a different user gets a new `Library` through the key on the error
  // boundary.
  const userId = useSyncExternalStore(observeIdentity, () => corvane.getUserId())
  const isNight = useMobileTheme() === 'black'
  return (
    <ThemeScope theme={isNight ? 'night' : 'day'} className="Wide">
      <QueryClientProvider client={queryClient}>
        <OverlayRoot>
          <header className="Wide__bar">
            <Logo />
            <h1 className="Wide__heading">Tandro</h1>
            <Button
              importance="tertiary"
              onClick={() => corvane.service('mobileTheme').setTheme(isNight ? 'white' : 'black')}
            >
              {isNight ? 'Day' : 'Night'}
            </Button>
          </header>
          <RootErrorBoundary key={userId}>
            {userId ? <Library /> : <p className="Wide__note">Log in on the phone.</p>}
          </RootErrorBoundary>
        </OverlayRoot>
      </QueryClientProvider>
    </ThemeScope>
  )
}

/**
 * Stands outside the component to stay the same function between renders; `useSyncExternalStore`
 * subscribes anew whenever it is given another one.
 */
function observeIdentity(onContextChanged: () => void) {
  // Made once per subscription and kept for the clean-up, which has to pass the same object to
  // `unregisterObserver`. Strict mode subscribes twice in development, and this way each clean-up
  // names its own observer.
  const observer = { onContextChanged }
  corvane.registerObserver(observer)
  return () => corvane.unregisterObserver(observer)
}

/**
 * An entry of the first menu: all articles, a folder or a source. Without an `id` there is nothing
 * to load, and `Library` leaves the list out.
 */
interface Stream {
  id: string | undefined
  label: string
  subLabel?: string
}

/**
 * `as const` keeps the ids as literal types, from which the state in `Library` and the `layout`
 * prop of `ArticleList` take theirs. A layout added here is thus checked against what
 * `EntryMetadata` accepts.
 */
const layouts = [
  { id: 'magazine', label: 'Magazine' },
  { id: 'titleOnly', label: 'Titles only' },
  { id: 'cards', label: 'Cards' },
] as const

/**
 * Shows either the panel that is open or the list with its two menus. The list is hidden by an
 * attribute and not unmounted, so the articles unfolded in it, and what has been hidden from it,
 * are still so after "Back to the list".
 */
function Library() {
  const [stream, setStream] = useState<Stream>({ id: getAllCategoryId(), label: 'All articles' })
  const [layout, setLayout] = useState<(typeof layouts)[number]>(layouts[0])
  // State and not a ref: the element exists only after the first render, and setting it renders
  // again, which hands it to the readers of the context. Until then they get null.
  const [scroller, setScroller] = useState<HTMLElement | null>(null)
  // Until the folders have arrived, the menu offers "All articles" alone.
  const streams = useAnswer(askStreams, {}, '') ?? []
  const sheet = useSidePeek()
  // Set for the panel of an entry, which is shown as an article. For another kind of panel it is
  // undefined, and the panel's data is shown as JSON.
  const entryId = sheet?.sidePeekId === 'entry' ? String(sheet.sidePeekProps.id) : undefined
  const isListHidden = Boolean(sheet)
  // An open coachmark would stay on the screen after its article has gone.
  useEffect(() => {
    if (isListHidden) void corvane.service('coachmarks').askClosePopovers()
  }, [isListHidden])
  return (
    <div ref={setScroller} className="Wide__scroller">
      <PageScrollElementContext value={scroller}>
        {sheet && (
          <Button importance="secondary" onClick={() => closeSidePeek()}>
            Back to the list
          </Button>
        )}
        {entryId && <WholeArticle key={entryId} entryId={entryId} />}
        {sheet && !entryId && (
          <CodeBlock code={JSON.stringify(sheet, null, 2)} modalTitle="A panel of the website" />
        )}
        <div hidden={isListHidden}>
          <div className="Wide__choices">
            <Select
              aria-label="Folder or source"
              items={[{ id: getAllCategoryId(), label: 'All articles' }, ...streams]}
              value={stream.label}
              onItemSelect={(item) => item && setStream(item)}
            />
            <Select
              aria-label="Layout"
              items={[...layouts]}
              value={layout.label}
              onItemSelect={(item) => item && setLayout(item)}
            />
          </div>
          {stream.id && (
            <ArticleList
              key={stream.id}
              layout={layout.id}
              streamId={stream.id}
              onSourceClick={(id) =>
                setStream(streams.find((source) => source.id === id) ?? { id, label: id })
              }
            />
          )}
        </div>
      </PageScrollElementContext>
    </div>
  )
}

/**
 * Flattens the folders into one menu, each followed by its sources. A folder "News" with two feeds
 * gives three items: "News", then both feeds with "News" as their `subLabel`. A feed that is in
 * two folders is listed twice under the same id, and a lookup by id finds the first.
 */
async function askStreams(): Promise<Stream[]> {
  const folders = await corvane.service('collections').askListCollections()
  return folders.flatMap(({ id, label, feeds }) => [
    { id, label },
    ...feeds.map((feed) => ({ id: feed.id, label: feed.title, subLabel: label })),
  ])
}

/** Beside the phone, not in the middle of the window. */
const loading = <Loading />

interface ArticleListProps {
  layout: (typeof layouts)[number]['id']
  streamId: string
  /**
   * Gets the id of a source, which `Library` looks up among the streams. One that is not listed
   * there is opened too, with its id as the label.
   */
  onSourceClick: (feedId: string) => void
}

/**
 * `Library` gives it the stream's id as key, so another stream starts with nothing unfolded or
 * hidden. The layout is not part of the key: changing it leaves the open articles open.
 */
function ArticleList({ layout, streamId, onSourceClick }: ArticleListProps) {
  const asked = useAsked(() => corvane.service('reader').askMoreEntries(streamId, {}, 100), {}, streamId)
  // In the order of opening, since the last one counts as the selected article. After opening a
  // and then b, b is selected; closing b selects a again.
  const [openIds, setOpenIds] = useState<string[]>([])
  // While a panel covers the list, no article in it may count as selected, although its rows are
  // still mounted.
  const isHidden = useSidePeek() !== undefined
  const [hiddenIds, setHiddenIds] = useState<string[]>([])
  // Buried entries are remembered here and filtered out below, as the loaded answer is not
  // changed. The updater form keeps them all when several are buried before the next render.
  useServiceObserver('reader', { onEntryBuried: (id) => setHiddenIds((others) => [...others, id]) })
  const { isAiFeed, isFeed } = classifyStreamId(streamId)
  // Hooks belong above this return, or their number would change once the answer is there.
  if (!asked.answer) return <PageLoading asked={asked}>{loading}</PageLoading>

  // Folds or unfolds a row. With a and b open, toggling a leaves `others` as [b], shorter than
  // before, so a was open and gets closed. Toggling c leaves both, so c is appended and marked as
  // read. Closing marks nothing.
  const toggle = (entry: JSONEntry) => {
    const others = openIds.filter((id) => id !== entry.id)
    if (others.length < openIds.length) return setOpenIds(others)
    setOpenIds([...others, entry.id])
    markAsRead(entry, streamId)
  }
  const entries = asked.answer.entries.filter(({ id }) => !hiddenIds.includes(id))
  return entries.map((entry) => (
    <Fragment key={entry.id}>
      <div className="WideRow">
        <EntryTitleLink
          ellipsis={layout === 'titleOnly'}
          entry={entry}
          selected={openIds.includes(entry.id)}
          onClick={(event) => {
            // Keeps the browser from following the click itself, so that the entry opens in a
            // panel of this page.
            event.preventDefault()
            openEntrySheet(entry.id)
          }}
        >
          {entry.getTitle() || 'Untitled'}
        </EntryTitleLink>
        <EntryMetadata
          contextStream={streamId}
          entry={entry}
          hideAiFeedMetadata={isAiFeed}
          hideSourceTitle={isFeed}
          layout={layout}
          showKeywordMarker={!isFeed}
          showSecondarySourceMarker={!isFeed}
          onSourceClick={onSourceClick}
        />
        <button
          type="button"
          className="WideRow__toggle"
          aria-expanded={openIds.includes(entry.id)}
          aria-label={`Read here: ${entry.getTitle()}`}
          onClick={() => toggle(entry)}
        />
      </div>
      {openIds.includes(entry.id) && (
        <>
          <DebugButton entryId={entry.id} />
          {/* The other articles stay, and the notes that are being written on them. */}
          <RootErrorBoundary>
            <Article
              contextStream={streamId}
              entry={entry}
              isInlined
              isSelected={!isHidden && openIds.at(-1) === entry.id}
              onKeepUnread={() => keepUnread(entry)}
            />
          </RootErrorBoundary>
        </>
      )}
    </Fragment>
  ))
}

/**
 * Looks the entry up by its id, because a panel carries no loaded entry and may show one that is
 * not in the list. Unlike a row that unfolds, it does not call `markAsRead`, and it passes no
 * context stream to the article.
 */
function WholeArticle({ entryId }: { entryId: string }) {
  const asked = useAsked(() => corvane.service('reader').askLookupEntry(entryId), {}, entryId)
  const { answer: entry } = asked
  if (!entry) return <PageLoading asked={asked}>{loading}</PageLoading>
  return (
    <>
      <DebugButton entryId={entryId} />
      <RootErrorBoundary>
        <Article entry={entry} onKeepUnread={() => keepUnread(entry)} />
      </RootErrorBoundary>
    </>
  )
}

function DebugButton({ entryId }: { entryId: string }) {
  return (
    <Button importance="tertiary" size="small" onClick={() => corvane.service('reader').debugEntry(entryId)}>
      As the cloud sends it
    </Button>
  )
}

/**
 * Nobody waits for the result, so an article unfolds without waiting for the mark. The stream goes
 * along to tell where the entry was read.
 */
function markAsRead(entry: JSONEntry, contextStream: string) {
  void corvane.service('reader').askMarkEntryAsRead(entry.id, { contextStream, entry })
}

/**
 * Serves the rows and the whole article alike. The service takes a list of ids, here of one.
 */
function keepUnread(entry: JSONEntry) {
  corvane.service('reader').askKeepEntriesAsUnread([entry.id])
}
