/*
 * Explains an empty search result. A query that looks like a domain gets the notice about a
 * missing RSS feed, which the autocomplete shows too; other text gets an offer to open a Keyword
 * Alert for it.
 */
import { pageRoute } from '../../../../model/address/page-route'
import { looksLikeDomain } from '../../../../model/address/url-in-text'
import { buildGoogleNewsFeedId } from '../../../../model/library/google-news'
import { StrongText, Text } from '../../../../ui/kit/base/Text'
import { EmptyStateWithActions } from '../../../../ui/mobile/page/EmptyStateWithActions'

interface NothingFoundProps {
  language: string
  query: string
}

export function NothingFound({ language, query }: NothingFoundProps) {
  // Comes first because a keyword alert for a website address would not answer what the user asked
  // for.
  if (looksLikeDomain(query)) return <NoFeedNotice query={query} />
  // Drops one leading "#", so "#security" and "security" lead to the same alert.
  const alertId = buildGoogleNewsFeedId(query.replace(/^#/, ''), language) ?? ''
  const openAlert = () =>
    void corvane.service('tabsManager').askOpenNewPage(pageRoute('subscription', alertId))
  return (
    <EmptyStateWithActions
      description="No feeds were found for this query."
      actions={[{ label: 'Try a Keyword Alert', onClick: openAlert }]}
    />
  )
}

/** Shown for a website for which the cloud knows no feed. */
export function NoFeedNotice({ query }: { query: string }) {
  return (
    <Text tagName="div" size="02" className="DiscoverPageSources__notice">
      <p>
        We were not able to find an RSS feed for <StrongText>{query}</StrongText>.
      </p>
      <p>Please contact the website and ask them if they offer a valid RSS feed.</p>
    </Text>
  )
}
