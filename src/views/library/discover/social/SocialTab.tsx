/*
 * Runs the search tab that Reddit and Twitter share. Typed text becomes a query once the service
 * is connected and the text has either rested or been submitted. The query is the key of a
 * request, whose state decides between progress, an error, a message that nothing was found, and
 * the feeds. While the field is closed the examples are shown, and a tap on one takes the same
 * path as a submitted text.
 */
import type { LucideIcon } from 'lucide-react'
import { type ComponentProps, type ReactNode, useRef, useState } from 'react'
import { useAsked } from '../../../../core/base/service-hooks'
import type { Feed } from '../../../../model/library/feed'
import { straightenDoubleQuotes } from '../../../../model/text/straighten-quotes'
import { Button } from '../../../../ui/kit/base/Button'
import { Text } from '../../../../ui/kit/base/Text'
import { useDebouncedValue } from '../../../../ui/kit/base/use-debounced-value'
import { IconCard } from '../../../../ui/kit/display/IconCard'
import { MobilePageMessage } from '../../../../ui/mobile/page/MobilePageMessage'
import { PageLoading } from '../../../../ui/mobile/page/PageLoading'
import { RowsHeading } from '../../shared/RowsHeading'
import { DiscoverHeader } from '../DiscoverHeader'
import type { DiscoverTabProps } from '../discover-tab'
import { FoundSources } from '../FoundSources'
import { FoundStatus } from '../FoundStatus'
import { ExampleCardGrid } from './ExampleCardGrid'
import './SocialTab.css'

export interface SocialExample {
  glyph: LucideIcon
  label: string
  /** The search that a tap starts. */
  query: string
}

export interface SocialService {
  id: 'reddit' | 'twitter'
  askFeeds: (query: string) => Promise<Feed[]>
  columns: ComponentProps<typeof ExampleCardGrid>['columns']
  learnMore: string
  nothingFound: string
  placeholder: string
  /** Prefixes such as "#". Typed alone, they don't start a search. */
  signs: string[]
  tutorialUrl: string
  /** In ms. How long after the last key the search starts. */
  typingRest: number
}

interface SocialTabProps extends DiscoverTabProps {
  examples: SocialExample[]
  /** Shown while the service is not connected. */
  prompt: ReactNode
  service: SocialService
}

/** Searches a social service for something to follow. */
export function SocialTab({
  examples,
  initialSearch,
  pageManager,
  prompt,
  service,
  ...header
}: SocialTabProps) {
  const fieldRef = useRef<{ blur(): void }>(null)
  // A route in another mode, such as a topic, leaves the field empty and closed.
  const routeQuery = initialSearch?.mode === 'search' ? initialSearch.query : ''
  const [isSearchEnabled, setIsSearchEnabled] = useState(routeQuery !== '')
  const [typed, setTyped] = useState(routeQuery)
  // The text of the last explicit search, until the next change in the field. It lets that text
  // skip the rest.
  const [submitted, setSubmitted] = useState<string>()
  const rested = useDebouncedValue(typed, service.typingRest)

  // The event makes the connection be asked again, so the search replaces the prompt as soon as
  // the service is connected.
  const connection = useAsked(
    () => corvane.service('integrations').askIsConnected(service.id),
    { integrations: ['onIntegrationConnectionChanged'] },
    '',
  )
  const isConnected = connection.answer === true
  // With a rest of 800 ms, "r/netsec" is not due right after its last key, because `rested` still
  // lags behind. Enter sets `submitted` to the same text and makes it due at once.
  const isDue = isConnected && (typed === rested || typed === submitted)
  // Trimmed because the result is a key: "tide" and "tide " count as the same search.
  const text = straightenDoubleQuotes(typed).trim()
  const query = isDue && !service.signs.includes(text) ? text : ''
  // An empty query gives an empty list without asking the service.
  const search = useAsked(async () => (query ? service.askFeeds(query) : []), {}, query)

  function type(text: string) {
    setTyped(text)
    setSubmitted(undefined)
  }

  // Setting both states to the same text is what makes the search start without a rest. Leaving
  // the field also puts away the keyboard of a phone.
  function look(text: string) {
    fieldRef.current?.blur()
    pageManager.scrollToTop()
    setIsSearchEnabled(true)
    setTyped(text)
    setSubmitted(text)
  }

  function submit() {
    // `useAsked` does not repeat a failed request for the same text.
    if (search.error) search.askAgain()
    look(typed)
  }

  function leaveSearch() {
    pageManager.scrollToTop()
    setIsSearchEnabled(false)
    type('')
  }

  // Spread into the header only when the service is connected. Spreading `false` adds no props, so
  // the header has no search field before that.
  const field = {
    isInputModeEnabled: isSearchEnabled,
    onBackClick: leaveSearch,
    onChange: type,
    onInputFocus: () => setIsSearchEnabled(true),
    onSubmit: submit,
    placeholder: service.placeholder,
    value: typed,
  }
  return (
    <>
      <DiscoverHeader
        {...header}
        {...(isConnected && field)}
        ref={fieldRef}
        pageManager={pageManager}
        title="Add content"
      />
      <div className={`Page ${isConnected ? 'Page--white' : 'Page--white-padded'} DiscoverPage`}>
        {isConnected ? drawSearch() : drawConnection()}
        <FoundStatus count={query ? search.answer?.length : undefined} />
      </div>
    </>
  )

  function drawConnection() {
    // The prompt waits for a definite answer, so that connected users don't see it while the
    // connection is being asked.
    return connection.answer === undefined ? <PageLoading asked={connection} /> : prompt
  }

  function drawSearch() {
    if (!isSearchEnabled) return drawExamples()
    // The field is open but nothing is due, for instance while the user types or after a lone "#"
    // on Twitter.
    if (!query) return null
    const { answer, error, isAsking } = search
    // Comes before the check for an empty answer, so that a search under way isn't reported as one
    // that found nothing.
    if (isAsking || error) return <PageLoading key={query} asked={search} />
    if (!answer?.length) return <MobilePageMessage>{service.nothingFound}</MobilePageMessage>
    return <FoundSources feeds={answer} />
  }

  function drawExamples() {
    return (
      <>
        <RowsHeading>Examples</RowsHeading>
        <ExampleCardGrid
          className="SocialTab__examples"
          cards={examples.map(({ glyph, label, query }) => (
            <IconCard key={label} icon={glyph} label={label} onClick={() => look(query)} />
          ))}
          columns={service.columns}
        />
        <div className="SocialTab__more">
          <Text size="02">{service.learnMore}</Text>
          <Button importance="secondary" label="Read tutorial" onClick={() => openTutorial(service)} />
        </div>
      </>
    )
  }
}

export function openTutorial({ tutorialUrl }: SocialService) {
  void corvane.service('tabsManager').askOpenExternalUrl(tutorialUrl)
}
