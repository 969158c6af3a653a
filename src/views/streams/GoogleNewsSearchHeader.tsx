/*
 * Recognises a Google News search that the reader does not follow yet, and renders the sentence
 * that describes its articles by language and keyword. A true answer from the check also narrows
 * the stream to a feed, which is the type the header takes.
 */
import { LanguageNames } from '../../model/language/language-names'
import type { Feed } from '../../model/library/feed'
import { isGoogleNewsSearchFeed } from '../../model/library/google-news'
import { isFeedSource, type StreamInfo } from '../../model/stream/stream-source'
import { StrongText, Text } from '../../ui/kit/base/Text'
import './GoogleNewsSearchHeader.css'

/** Whether somebody looks at what a keyword alert would bring. */
export function isGoogleNewsPreview(streamInfo: StreamInfo, isSubscribed: boolean): streamInfo is Feed {
  return (
    !isSubscribed &&
    isFeedSource(streamInfo) &&
    isGoogleNewsSearchFeed(streamInfo.id) &&
    Boolean(streamInfo.googleNewsKeyword && streamInfo.googleNewsLanguage)
  )
}

/** Says what the articles have in common. */
export function GoogleNewsSearchHeader({ feed }: { feed: Feed }) {
  const language = LanguageNames[feed.googleNewsLanguage ?? '']
  return (
    <Text size="02" color="tertiary" className="GoogleNewsSearchHeader">
      {language} articles about <StrongText>{quoteKeyword(feed)}</StrongText> that Google News finds
    </Text>
  )
}

/**
 * A keyword that already starts with a quote stays as it is: tides becomes "tides", while "tides"
 * is not quoted twice.
 */
export function quoteKeyword({ googleNewsKeyword = '' }: Feed): string {
  return googleNewsKeyword.startsWith('"') ? googleNewsKeyword : `"${googleNewsKeyword}"`
}
