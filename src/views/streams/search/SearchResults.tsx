/*
 * Draws the state of a search, which comes in as found, together with the choice and query behind
 * it. A failure with nothing to read replaces the whole view. Otherwise the status region, loading
 * view, list, error and end heading each have their own condition, so several can stand together,
 * such as a list with an error below it. Both kinds of failure lead back to askAgain, while the
 * list itself calls askMore when it needs a refill.
 */
import { usePreference } from '../../../core/base/service-hooks'
import { getErrorMessage } from '../../../model/error-message'
import { classifyStreamId } from '../../../model/stream/stream-id'
import type { PageManager } from '../../../navigation/page-manager'
import { Button } from '../../../ui/kit/base/Button'
import { StrongText, Text } from '../../../ui/kit/base/Text'
import { VisuallyHidden } from '../../../ui/kit/base/VisuallyHidden'
import { ErrorText } from '../../../ui/kit/form/ErrorText'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { useDisplayMode } from '../../../ui/mobile/use-display'
import { EntryListHeading } from '../EntryList'
import { StreamFailure } from '../StreamFailure'
import { StreamViewer } from '../StreamViewer'
import type { SearchChoice } from './SearchFields'
import type { FoundArticles } from './use-article-search'

interface SearchResultsProps {
  choice: SearchChoice
  found: FoundArticles
  pageManager: PageManager
  query: string
}

export function SearchResults({ choice, found, pageManager, query }: SearchResultsProps) {
  const displayMode = useDisplayMode()
  const [density] = usePreference('density.mobile')
  const [layout] = usePreference('entryOverviewSize.mobile')
  // The default makes isEmpty true both before the first page and after pages without articles.
  // Where the difference matters, found.entries is read instead: when it is missing, PageLoading
  // is shown and not the list.
  const { emptyPages, entries = [], error, hasAll, isLoading } = found
  const { items, ranked, time } = choice
  const isEmpty = entries.length === 0
  // While another request runs, the failure gives way to the loading view or the list. Once there
  // are articles, an error no longer comes here but is shown below them, so that they stay
  // readable.
  if (isEmpty && error && !isLoading) return <SearchFailure error={error} onReload={found.askAgain} />

  // An empty page is not yet the end. If it has a continuation, hasAll is false and the viewer is
  // drawn with an empty list, so that it can ask for more.
  const hasNothing = isEmpty && hasAll
  // The first item stands for the whole scope here, and in an empty scope the id is undefined.
  const { isEnterprise, isGlobal, isTag } = classifyStreamId(items[0]?.id)
  return (
    <>
      {/* It is there before the search is done: screen readers tell only what comes into it. */}
      <div role="status">
        {hasNothing && <NothingFound isLimited={time !== 'Forever'} query={query} />}
        {!isEmpty && (
          <VisuallyHidden excludeFromLayout>
            <span>Articles found</span>
          </VisuallyHidden>
        )}
      </div>
      {!found.entries && <PageLoading asked={{ ...found, isAsking: true }} />}
      {found.entries && !hasNothing && (
        <StreamViewer
          contextStream="search"
          density={density}
          displayMode={displayMode}
          emptyPages={emptyPages}
          entries={entries}
          hideAuthor
          hideBoardLabel={isTag && isEnterprise && !isGlobal}
          isLoadingEntries={isLoading}
          layout={layout}
          onRefillNeeded={found.askMore}
          pageManager={pageManager}
          showDateHeadings={ranked === 'newest'}
          title={ranked === 'engagement' ? 'Most popular' : 'Latest'}
        />
      )}
      {error && !isLoading && <StreamFailure onReload={found.askAgain} />}
      {hasAll && !isEmpty && <EntryListHeading light>End of search results</EntryListHeading>}
    </>
  )
}

function SearchFailure({ error, onReload }: { error: Error; onReload: () => void }) {
  const message = getErrorMessage(error)
  // This kind of failure is known only by words in the message, in exactly this spelling. It gets
  // no Reload button, since that would send the same query again.
  if (message.includes('advanced operators')) {
    return (
      <div role="alert">
        <ErrorText className="SearchResults__message">
          There is a problem with your query. If you are using advanced operators, please double check the
          syntax.
        </ErrorText>
      </div>
    )
  }
  return (
    <div role="alert" className="SearchResults__message">
      <ErrorText>Error: {message}</ErrorText>
      <Button importance="secondary" size="medium" label="Reload" onClick={onReload} />
    </div>
  )
}

function NothingFound({ isLimited, query }: { isLimited: boolean; query: string }) {
  return (
    <Text tagName="div" size="02" margin="both" className="SearchResults__message">
      <p>
        Sorry, we couldn't find any articles for <StrongText>{query}</StrongText>.
      </p>
      <p>Suggestions:</p>
      <ul>
        <li>Check that all the words are spelled correctly.</li>
        <li>Try a more general search term.</li>
        {isLimited && <li>Increase the date range.</li>}
      </ul>
    </Text>
  )
}
