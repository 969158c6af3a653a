/*
 * Suggests topics, feeds and keyword alerts while the user types. The query is first debounced,
 * then sent to the discover service, and the answer is copied into state so that the old rows can
 * outlive it for a while. An error or an empty list is handled before any row is drawn. A pressed
 * row is recorded as a recent search and then either calls back to the parent or, for a keyword
 * alert, opens its page.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { useAsked } from '../../../../core/base/service-hooks'
import { pageRoute } from '../../../../model/address/page-route'
import { looksLikeDomain } from '../../../../model/address/url-in-text'
import type { FoundTopic } from '../../../../model/library/discover-topic'
import type { Feed } from '../../../../model/library/feed'
import { Feed as FeedGlyph, Icon, Topic } from '../../../../ui/icons'
import { useDebouncedValue } from '../../../../ui/kit/base/use-debounced-value'
import { HighlightedText } from '../../../../ui/kit/display/HighlightedText'
import { Thumbnail } from '../../../../ui/kit/media/Thumbnail'
import { MobileMenuItem } from '../../../../ui/mobile/menu/MobileMenuItem'
import { PageLoading } from '../../../../ui/mobile/page/PageLoading'
import { RowsHeading } from '../../shared/RowsHeading'
import { NoFeedNotice } from './NothingFound'

interface MobileDiscoverAutocompleteProps {
  language: string
  onFeedSearch: (feed: Feed) => void
  onTopicSearch: (topic: FoundTopic) => void
  query: string
}

const SUGGESTIONS = 8
const TYPING_REST = 200
const STALE_AFTER = 3000

/** Suggestions for the text that is being typed. */
export function MobileDiscoverAutocomplete({
  language,
  onFeedSearch,
  onTopicSearch,
  query,
}: MobileDiscoverAutocompleteProps) {
  // Follows the query once typing has rested for 200 ms. Requests use this value, while
  // highlighting and the notice below use the newer query.
  const words = useDebouncedValue(query, TYPING_REST)
  const asked = useAsked(
    () => corvane.service('discover').askAutocomplete(words, SUGGESTIONS, language),
    {},
    words,
  )
  const { answer, error, isAsking } = asked
  // The last suggestions stay until there are new ones, but not so long that they seem to belong to the new text.
  const [shown, setShown] = useState(answer)
  // Setting state while rendering makes React render again at once, before the old rows reach the
  // screen. The comparison ends the loop, since the second pass finds both values equal.
  if (answer && answer !== shown) setShown(answer)
  useEffect(() => {
    // The timer starts when the answer becomes undefined and is cancelled if a new one arrives
    // within 3000 ms. As only the answer is a dependency, typing on without an answer does not
    // restart it.
    if (answer) return
    const timer = setTimeout(() => setShown(undefined), STALE_AFTER)
    return () => clearTimeout(timer)
  }, [answer])

  if (error) return <PageLoading asked={asked} />
  const { topics = [], feeds = [], keywordAlerts = [] } = shown ?? {}
  if (topics.length + feeds.length + keywordAlerts.length === 0) {
    // While the words lag behind the query, no request for the new text has started yet, so
    // isAsking is forced to true to show loading instead of a premature empty result.
    if (isAsking || words !== query) return <PageLoading key={words} asked={{ ...asked, isAsking: true }} />
    return looksLikeDomain(query) && <NoFeedNotice query={query} />
  }

  // The recorded text may differ from the visible one: a topic shown as "Security" is recorded as
  // "#Security". For highlighting, the query is split at spaces and "#", so "#cyber news" gives
  // "cyber" and "news"; match returns null when nothing is left, hence the empty list.
  const drawRow = (id: string, text: string, visual: ReactNode, onClick: () => void, search = text) => (
    <MobileMenuItem
      key={id}
      onClick={() => {
        corvane.service('preferences').recordSearch(search)
        onClick()
      }}
    >
      {visual}
      <HighlightedText text={text} words={query.match(/[^\s#]+/g) ?? []} />
    </MobileMenuItem>
  )
  const drawPicture = ({ visualUrl }: Feed) => (
    <Thumbnail
      className="MobileDiscoverAutocomplete__visual"
      placeholderIcon={<Icon glyph={FeedGlyph} color="accent" />}
      url={visualUrl}
    />
  )
  return (
    <div className="MobileDiscoverAutocomplete">
      {topics.length > 0 && <RowsHeading>Topics</RowsHeading>}
      {topics.map((topic) => {
        const name = topic.label ?? topic.id
        const sign = <Icon glyph={Topic} color="tertiary" />
        return drawRow(topic.id, name, sign, () => onTopicSearch(topic), `#${name}`)
      })}
      {feeds.length > 0 && <RowsHeading>Feeds</RowsHeading>}
      {feeds.map((feed) => drawRow(feed.id, feed.title, drawPicture(feed), () => onFeedSearch(feed)))}
      {keywordAlerts.length > 0 && <RowsHeading>Keyword Alerts</RowsHeading>}
      {keywordAlerts.map((feed) =>
        drawRow(feed.id, feed.defaultTitle ?? '', drawPicture(feed), () =>
          corvane.service('tabsManager').askOpenNewPage(pageRoute('subscription', feed.id)),
        ),
      )}
    </div>
  )
}
