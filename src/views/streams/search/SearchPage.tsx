/*
 * Turns typed text and filters into an article search and shows the results, or examples while the
 * text holds nothing to look for. The typed text becomes `query` on submit, `parseQuery` splits it
 * into layers, and these form the search together with the chosen filters. The serialized search
 * then decides when the page goes back to the top and when the results are mounted anew. The
 * page's address gives only the first values; later changes stay in the component's state.
 */
import { useEffect, useRef, useState } from 'react'
import { getAllFeedsSources } from '../../../model/ai/own-sources'
import { DefaultSearchOptions, SearchTimeRanges } from '../../../model/search/search-options'
import { type DateRange, DateRanges } from '../../../model/time/date-ranges'
import type { PageProps } from '../../../navigation/page-manager'
import type { PageInfo } from '../../../navigation/route'
import { Search } from '../../../ui/icons'
import { MobileInputHeader } from '../../../ui/mobile/header/MobileInputHeader'
import { PageHeaderPortal } from '../../../ui/mobile/header/PageHeaderPortal'
import { SwipeToClose } from '../../../ui/motion/SwipeToClose'
import { SignedOutPage } from '../SignedOutPage'
import { useListedEntries } from '../use-listed-entries'
import { useUserId } from '../use-user-id'
import { parseQuery } from './parse-query'
import { SearchExamples } from './SearchExamples'
import { type SearchChoice, SearchFields } from './SearchFields'
import './SearchPage.css'
import { SearchResults } from './SearchResults'
import { isAnnotatedScope, isSameScope } from './search-scope'
import { useArticleSearch } from './use-article-search'

/**
 * One array for all renders, since `?? []` would pass a new one each time and look like a change.
 */
const nothing: never[] = []

/** Finds articles by what is written in them. */
export function SearchPage(page: PageProps) {
  // The search and its hooks sit in a component of their own, so that none of them run without a
  // user.
  if (useUserId()) return <ArticleSearchPage {...page} />
  return (
    <SignedOutPage
      description="Log in to access Search."
      nextUri={page.pageInfo.uri}
      pageManager={page.pageManager}
      title="Search"
    />
  )
}

function ArticleSearchPage({ pageInfo, pageManager }: PageProps) {
  const { term = '' } = pageInfo.parameters
  const fieldRef = useRef<{ blur(): void }>(null)
  // `inputValue` follows each keystroke, `query` is what is searched for; they differ while the
  // reader types.
  const [inputValue, setInputValue] = useState(term)
  const [query, setQuery] = useState(term)
  const [isInputModeEnabled, setIsInputModeEnabled] = useState(term !== '')
  const [chosen, setChosen] = useState(() => readChoice(pageInfo))

  const isAnnotated = isAnnotatedScope(chosen.items)
  // An annotated scope is searched over all time and without an order. `chosen` keeps the reader's
  // own settings, which apply again once another scope is picked.
  const choice: SearchChoice = isAnnotated ? { ...chosen, time: DateRanges.forever } : chosen
  const layers = parseQuery(query)
  const search = {
    layers,
    source: { items: choice.items },
    ranked: isAnnotated ? undefined : choice.ranked,
    time: choice.time,
  }
  const found = useArticleSearch(search)
  useListedEntries({ contextStream: 'search', entries: found.entries ?? nothing, pageManager })

  // Built from the parsed layers rather than the text, so two spellings that parse alike count as
  // the same search.
  const searchKey = JSON.stringify(search)
  // biome-ignore lint/correctness/useExhaustiveDependencies: other articles begin at the top
  useEffect(() => pageManager.scrollToTop(), [pageManager, searchKey])

  // Sets both texts at once, for when there is nothing to submit: an example that was tapped, or
  // the emptied field.
  const look = (text: string) => {
    setInputValue(text)
    setQuery(text)
  }
  const submit = () => {
    fieldRef.current?.blur()
    // The same question would not be asked again by itself.
    if (inputValue === query && found.error) found.askAgain()
    setQuery(inputValue)
  }
  const change = (changes: Partial<SearchChoice>) =>
    setChosen((last) => {
      // A change of time or order brings no items, and the last ones stand in. A scope that is the
      // same as before keeps its old array too, so its identity changes only with the scope.
      const { items = last.items } = changes
      return { ...last, ...changes, items: isSameScope(items, last.items) ? last.items : items }
    })

  const page = (
    <>
      <PageHeaderPortal pageManager={pageManager}>
        <MobileInputHeader
          ref={fieldRef}
          defaultIcon={Search}
          isInputModeEnabled={isInputModeEnabled}
          onBackClick={() => {
            // Back leaves the input mode and empties the query, which brings the examples back;
            // the filters stay as they are.
            setIsInputModeEnabled(false)
            look('')
          }}
          onChange={setInputValue}
          onInputFocus={() => setIsInputModeEnabled(true)}
          onScrollBackToTop={() => void pageManager.askAnimateToTop()}
          onSubmit={submit}
          pageManager={pageManager}
          placeholder="Find specific articles in your Tandro"
          title="Search"
          value={inputValue}
        />
      </PageHeaderPortal>
      <div className="Page Page--white">
        <SearchFields {...chosen} onChange={change} />
        {layers.length > 0 ? (
          <SearchResults
            key={searchKey}
            choice={choice}
            found={found}
            pageManager={pageManager}
            query={query.trim()}
          />
        ) : (
          <SearchExamples
            onSelect={(example) => {
              setIsInputModeEnabled(true)
              look(example)
            }}
          />
        )}
      </div>
    </>
  )
  // Without a parent page there is nothing to uncover by a swipe, so the page is returned bare.
  if (!pageManager.hasParentPage()) return page
  return <SwipeToClose onClose={() => pageManager.askClose()}>{page}</SwipeToClose>
}

function readChoice({ parameters: { scope, time } }: PageInfo): SearchChoice {
  // The address carries only an id, which serves as the label too; `SearchFields` asks for the one
  // to show.
  return {
    items: scope ? [{ id: scope, label: scope, type: 'stream' }] : getAllFeedsSources(),
    ranked: DefaultSearchOptions.ranked,
    time: readTime(time),
  }
}

/** Takes the value or its name, as "Last7Days" or "week". */
function readTime(text: string | undefined): DateRange {
  // A name is first turned into its value; other text is taken as the value itself. Either way it
  // has to be among the ranges on offer, so a missing or unknown one gives the default.
  const named = Object.entries(DateRanges).find(([name]) => name === text)?.[1]
  const range = SearchTimeRanges.find(({ type }) => type === (named ?? text))
  return range?.type ?? DefaultSearchOptions.time
}
