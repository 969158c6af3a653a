/*
 * Draws the avatar and handle of a post's author, and nothing for an entry whose metadata has no
 * tweet. With a feedId the handle is a link that goes through openSource. Without one it stays
 * plain text, as there is no feed to open.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import { ButtonLink } from '../../../ui/kit/base/ButtonLink'
import { Avatar } from '../../../ui/kit/display/Avatar'
import './EntryMetadataTweet.css'
import { openSource } from './open-source'

/** Who has written a post. */
export function EntryMetadataTweet({ entry }: { entry: JSONEntry }) {
  const { feedId, metadata } = entry
  const { tweet } = metadata
  if (!tweet) return null
  const { authorHandle, icon } = tweet
  return (
    <span className="authors EntryMetadataTweet">
      {icon && <Avatar className="EntryMetadataTweet__avatar" size={20} url={icon} />}
      <span className="EntryMetadataTweet__handle">
        {feedId ? (
          <ButtonLink
            color="tertiary"
            underline="hover"
            onClick={(event) => {
              // Keeps the tap from reaching click handlers of the elements around the link.
              event.stopPropagation()
              openSource(feedId)
            }}
          >
            {authorHandle}
          </ButtonLink>
        ) : (
          authorHandle
        )}
      </span>
    </span>
  )
}
