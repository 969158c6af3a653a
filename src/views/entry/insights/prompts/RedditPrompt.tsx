/*
 * Tells in which subreddit and by whom an article was shared, with a button that opens the
 * conversation in a new window.
 */
import type { RedditPost } from '../../../../model/entry/entry-metadata'
import { LinkButton } from '../../../../ui/kit/base/LinkButton'
import { StrongText } from '../../../../ui/kit/base/Text'
import { StackablePrompt } from '../../../../ui/kit/display/StackablePrompt'

/** Where people talk about the article. */
export function RedditPrompt({ redditPost }: { redditPost: RedditPost }) {
  const { commentsLink, subredditName, userName } = redditPost
  // The sentence is built around the subreddit, so without its name, or with an empty one, the
  // whole prompt is left out.
  if (!subredditName) return null
  return (
    <StackablePrompt
      type="reddit"
      buttons={[
        <LinkButton
          key="conversation"
          importance="secondary"
          size="small"
          href={commentsLink}
          newWindow
          label="View conversation"
        />,
      ]}
    >
      Shared in <StrongText>{subredditName}</StrongText> by <StrongText>{userName}</StrongText>
    </StackablePrompt>
  )
}
