/*
 * Draws an invitation to follow the stream at the end of its list. The kind of stream, read from
 * its id, decides the button: feeds go through followFeed, while tags and collections of a team
 * are subscribed to through their service.
 */
import { classifyStreamId } from '../../model/stream/stream-id'
import { Button } from '../../ui/kit/base/Button'
import { StrongText, Text } from '../../ui/kit/base/Text'
import { FollowStreamButton } from './FollowStreamButton'
import { followFeed } from './follow-feed'
import './header/MobileStreamFooter.css'

interface FollowFooterProps {
  streamId: string
  title?: string
}

/** Ends the list of a stream that somebody only looks at. */
export function FollowFooter({ streamId, title }: FollowFooterProps) {
  // An undefined or empty title draws nothing, as the sentence is built around it.
  if (!title) return null
  return (
    <div className="MobileStreamFooter">
      <Text align="center" color="tertiary">
        Get <StrongText>{title}</StrongText> delivered to your Tandro
      </Text>
      {classifyStreamId(streamId).isFeed ? (
        <Button fullWidth label="Follow" onClick={() => followFeed(streamId)} />
      ) : (
        <FollowStreamButton askFollow={() => askFollowOfTeam(streamId)} />
      )}
    </div>
  )
}

/**
 * Whatever is not a tag is treated as a collection, so feeds must be sorted out before, as the
 * footer does.
 */
function askFollowOfTeam(streamId: string): Promise<unknown> {
  return classifyStreamId(streamId).isTag
    ? corvane.service('enterprisetags').askSubscribeTag(streamId)
    : corvane.service('enterprisecollections').askSubscribeCollection(streamId)
}
