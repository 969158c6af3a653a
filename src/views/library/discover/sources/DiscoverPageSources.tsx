/*
 * Runs the tab that finds websites by name, topic or address. The typed text and the search are
 * separate states: typing as a rule only brings suggestions, while a submitted text, a tapped
 * suggestion or topic, or a route starts a search. An answer with feeds is drawn here, whereas one
 * with a route opens that page and resets this one. `drawBody` chooses the view from these states,
 * and its checks depend on their order.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useAsked, usePreference } from '../../../../core/base/service-hooks'
import { getUiLanguage } from '../../../../model/language/ui-languages'
import type { FoundTopic } from '../../../../model/library/discover-topic'
import { straightenDoubleQuotes } from '../../../../model/text/straighten-quotes'
import { Icon, Language } from '../../../../ui/icons'
import { Button } from '../../../../ui/kit/base/Button'
import { useDebouncedValue } from '../../../../ui/kit/base/use-debounced-value'
import { Loading } from '../../../../ui/kit/display/Loading'
import { LanguageDrawer } from '../../../../ui/mobile/drawer/LanguageDrawer'
import { PageLoading } from '../../../../ui/mobile/page/PageLoading'
import { DiscoverHeader } from '../DiscoverHeader'
import type { DiscoverTabProps, RouteSearch } from '../discover-tab'
import { FoundStatus } from '../FoundStatus'
import './DiscoverPageSources.css'
import { DiscoverRecentSearches } from './DiscoverRecentSearches'
import { MobileDiscoverAutocomplete } from './MobileDiscoverAutocomplete'
import { MobileDiscoverSearchResults } from './MobileDiscoverSearchResults'
import { MobileDiscoverTopics } from './MobileDiscoverTopics'
import { NothingFound } from './NothingFound'
import {
  askAboutTopic,
  askByName,
  askSimilar,
  askSimilarTo,
  askSubmitted,
  isSocialAddress,
  type SearchOutcome,
  toTopic,
} from './search-sources'
import { useTopicBrowser } from './use-topic-browser'

interface Search {
  /** Counts the searches, so that the same one can be started again. */
  turn: number
  /**
   * The closure holds the text, topic or feed and the language, so asking again after a failure
   * repeats exactly the same search.
   */
  ask: () => Promise<SearchOutcome | undefined>
}

/** In ms. Another tab only takes over an address when the user has finished typing it. */
const ADDRESS_REST = 800

/** Finds websites by name, topic or address. */
export function DiscoverPageSources({ initialSearch, pageManager, ...header }: DiscoverTabProps) {
  const fieldRef = useRef<{ blur(): void }>(null)
  // Kept outside `search`, because `type` clears that state and the count must go on. A search
  // from the route has turn 0, and the first one from `look` has turn 1.
  const lastTurn = useRef(0)
  const [, setLanguage] = usePreference('language')
  const language = getUiLanguage()
  const [isLanguageDrawerOpen, setIsLanguageDrawerOpen] = useState(false)
  const [isSearchEnabled, setIsSearchEnabled] = useState(initialSearch !== undefined)
  const [typed, setTyped] = useState(() => describeRouteSearch(initialSearch))
  const [search, setSearch] = useState<Search | undefined>(() => readRouteSearch(initialSearch, language))
  // The turn is the key, so the same text submitted twice, as turns 1 and 2, is asked twice.
  // Without a search nothing is requested.
  const outcome = useAsked(async () => search?.ask(), {}, `${search?.turn}`)
  const { answer } = outcome
  const found = answer && 'feeds' in answer ? answer : undefined
  const route = answer && 'route' in answer ? answer.route : undefined
  // The query that comes with the found feeds, if there is one, takes the place of the typed text
  // in the field. The next key clears the search and with it this replacement.
  const query = found?.query ?? typed
  const sought = straightenDoubleQuotes(query)
  const browser = useTopicBrowser(language)

  // Resets this tab only after the other page was opened, so the loading sign stays until then and
  // the topics don't flash up. As an effect event it needn't be a dependency, and the effect runs
  // only when the route changes.
  const leaveFor = useEffectEvent(async (page: string) => {
    await corvane.service('tabsManager').askOpenPage(page)
    leaveSearch()
  })
  useEffect(() => {
    if (route) void leaveFor(route)
  }, [route])

  const rested = useDebouncedValue(typed, ADDRESS_REST)
  const leaveForAddress = useEffectEvent(() => {
    // The address of a social service is looked up without Enter. A search that has already begun,
    // for instance from the route, is left alone.
    if (!search && isSocialAddress(rested)) look(rested, () => askByName(rested, language))
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: checks each text once, when the user stops typing
  useEffect(() => leaveForAddress(), [rested])

  // Starts each search except the one from the route. The new turn is what makes `useAsked` ask.
  function look(text: string, ask: Search['ask']) {
    fieldRef.current?.blur()
    pageManager.scrollToTop()
    setIsSearchEnabled(true)
    setTyped(text)
    lastTurn.current += 1
    setSearch({ turn: lastTurn.current, ask })
  }

  const lookForTopic = (topic: FoundTopic) =>
    look(`#${topic.label ?? topic.id}`, () => askAboutTopic(topic, language))

  // Dropping the search also drops its results, so the page returns to suggestions, or to recent
  // searches when the field is empty.
  function type(text: string) {
    setTyped(text)
    setSearch(undefined)
  }

  function submit() {
    const text = query.trim()
    // A lone "#" names no topic, so it is ignored like an empty field.
    if (!text || text === '#') return
    // Recorded before the search is asked, so a search that fails or finds nothing is remembered
    // too.
    corvane.service('preferences').recordSearch(sought.trim())
    look(text, () => askSubmitted(text, language))
  }

  function leaveSearch() {
    pageManager.scrollToTop()
    setIsSearchEnabled(false)
    type('')
  }

  return (
    <>
      <DiscoverHeader
        {...header}
        ref={fieldRef}
        actionsRight={
          <Button
            importance="tertiary"
            title="Language"
            iconStart={<Icon glyph={Language} color="secondary" />}
            onClick={() => setIsLanguageDrawerOpen(true)}
          />
        }
        isInputModeEnabled={isSearchEnabled}
        onBackClick={leaveSearch}
        onChange={type}
        onInputFocus={() => setIsSearchEnabled(true)}
        onSubmit={submit}
        pageManager={pageManager}
        placeholder="Type a name, topic, or paste a URL"
        title="Follow sources"
        value={query}
      />
      <div className="Page Page--white DiscoverPage DiscoverPageSources">
        {drawBody()}
        <FoundStatus count={found?.feeds.length} />
      </div>
      {isLanguageDrawerOpen && (
        <LanguageDrawer
          selected={language}
          onChange={setLanguage}
          onCloseDrawer={() => setIsLanguageDrawerOpen(false)}
        />
      )}
    </>
  )

  function drawBody() {
    // Has to come first: the answer is already there, but the other page is still opening.
    if (route) return <Loading pageCentered />
    // Without a search `useAsked` still runs, with nothing to ask, and its state must not cover
    // the suggestions or topics.
    if (search && (outcome.isAsking || outcome.error))
      return <PageLoading key={search.turn} asked={outcome} />
    // Compares with 0 on purpose: when there is no answer with feeds the length is undefined, and
    // the checks go on.
    if (found?.feeds.length === 0) return <NothingFound language={language} query={sought} />
    if (found) {
      return (
        <MobileDiscoverSearchResults
          found={found}
          language={language}
          onTopicSearch={(name) => lookForTopic(toTopic(name))}
        />
      )
    }
    // From here on there are no results to draw. A closed field shows the topics, an open one with
    // text the suggestions, and an open empty one the recent searches.
    if (!isSearchEnabled) {
      return <MobileDiscoverTopics {...browser} onTopicClick={(label) => lookForTopic(toTopic(label))} />
    }
    if (query) {
      return (
        <MobileDiscoverAutocomplete
          language={language}
          onFeedSearch={(feed) => look(feed.title, () => askSimilar(feed, language))}
          onTopicSearch={lookForTopic}
          query={sought}
        />
      )
    }
    // The "#" tells the two kinds of recorded searches apart: "#design" is asked as a topic,
    // "design" as a name.
    return (
      <DiscoverRecentSearches
        onSearchClick={(text) =>
          text.startsWith('#') ? lookForTopic(toTopic(text)) : look(text, () => askByName(text, language))
        }
      />
    )
  }
}

/**
 * The text that the field starts with. A topic "design" becomes "#design", the form that
 * `lookForTopic` also shows, and without a route the field is empty.
 */
function describeRouteSearch({ mode, query }: Partial<RouteSearch> = {}): string {
  return mode === 'topic' ? `#${query}` : (query ?? '')
}

/**
 * Only prepares the search. The request is sent when `useAsked` calls the closure that was picked
 * for the mode.
 */
function readRouteSearch(route: RouteSearch | undefined, language: string): Search | undefined {
  if (!route) return undefined
  const { mode, query } = route
  const asks = {
    search: () => askByName(query, language),
    source: () => askSimilarTo(query, language),
    topic: () => askAboutTopic(toTopic(query), language),
  }
  return { turn: 0, ask: asks[mode] }
}
