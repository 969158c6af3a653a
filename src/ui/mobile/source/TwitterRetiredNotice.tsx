/*
 * Shows a warning in one of two forms: on a feed's page it depends on whether the user's Twitter
 * account is connected, and where feeds are added it is a fixed text. The outer component asks the
 * integrations service and draws nothing until the question is over. It then hands the answer to
 * the feed's form, which picks between help and an offer to reconnect.
 */
import { useAsked } from '../../../core/base/service-hooks'
import {
  TwitterIntegrationFaqUrl,
  TwitterIntegrationUpdateUrl,
  TwitterSetupHelpUrl,
} from '../../../model/library/twitter'
import { ButtonLink } from '../../kit/base/ButtonLink'
import { Flex } from '../../kit/base/Flex'
import { Link } from '../../kit/base/Link'
import { StrongText } from '../../kit/base/Text'
import { InlineMessage } from '../../kit/display/InlineMessage'

interface TwitterRetiredNoticeProps {
  className?: string
  /** On the page of a Twitter feed; else it stands where feeds are added. */
  isFeed?: boolean
}

/** Why Twitter brings nothing new, and what can be done about it. */
export function TwitterRetiredNotice({ className, isFeed = false }: TwitterRetiredNoticeProps) {
  // Asked once for both forms, so the fixed text also appears only after the answer.
  const { answer: isConnected, isAsking } = useAsked(
    () => corvane.service('integrations').askIsConnected('twitter'),
    {},
    '',
  )
  // Without this, a connected user would briefly be offered to reconnect, because a missing answer
  // counts as not connected.
  if (isAsking) return null
  return (
    <InlineMessage align="start" background color="warning" className={className}>
      <Flex direction="column" align="start" gap="m">
        {isFeed ? <FeedNotice isConnected={isConnected} /> : <AddNotice />}
      </Flex>
    </InlineMessage>
  )
}

/**
 * The default covers an answer that is still undefined when the asking has ended: the user is then
 * offered to reconnect. The connected form has a help link and no button.
 */
function FeedNotice({ isConnected = false }) {
  return (
    <div>
      <StrongText>This feed is not pulling new tweets. </StrongText>
      {isConnected ? (
        <>
          <Link newWindow color="secondary" href={TwitterIntegrationFaqUrl}>
            Learn how to reactivate the feed
          </Link>
          .
        </>
      ) : (
        <>
          You can now{' '}
          <ButtonLink
            color="secondary"
            onClick={() => void corvane.service('tabsManager').askOpenNewPage('integrations')}
          >
            reconnect to Twitter
          </ButtonLink>
          . This integration requires a separate subscription to the Twitter API v2 at the Basic tier or
          above.{' '}
          <Link newWindow color="secondary" href={TwitterSetupHelpUrl}>
            See tutorial
          </Link>
          .
        </>
      )}
    </div>
  )
}

/**
 * The two blocks are children of the column in `TwitterRetiredNotice`, which sets the gap between
 * them; hence a fragment and no wrapper of their own.
 */
function AddNotice() {
  return (
    <>
      <div>
        Twitter has discontinued the programming interface through which you could follow tweets in Tandro. As
        a result, we had to retire the current Twitter integration and you cannot follow new Twitter feeds
        anymore.
      </div>
      <div>
        For more details, please see our{' '}
        <Link newWindow color="secondary" href={TwitterIntegrationUpdateUrl}>
          update regarding the Tandro Twitter integration
        </Link>
        .
      </div>
    </>
  )
}
