/*
 * Credits the author of a Bluesky or Twitter post that shared the article, quotes its content
 * where there is some, and links to it.
 */
import type { BlueskyPost, Tweet } from '../../../../model/entry/entry-metadata'
import { LinkButton } from '../../../../ui/kit/base/LinkButton'
import { StrongText } from '../../../../ui/kit/base/Text'
import { StackablePrompt } from '../../../../ui/kit/display/StackablePrompt'
import './SocialPostStackablePrompt.css'

/**
 * `type` is not derived from `post`: it picks the prompt's look and the button's label, so both
 * must speak of the same network.
 */
interface SocialPostStackablePromptProps {
  post: BlueskyPost | Tweet
  type: 'bluesky' | 'twitter'
}

/** The post by which the article was shared. */
export function SocialPostStackablePrompt({ post, type }: SocialPostStackablePromptProps) {
  return (
    <StackablePrompt
      type={type}
      buttons={[
        <LinkButton
          key="post"
          importance="secondary"
          size="small"
          href={post.link}
          newWindow
          label={type === 'twitter' ? 'View Tweet' : 'View Bluesky Post'}
        />,
      ]}
    >
      Curated by <StrongText>{post.authorName}</StrongText> {post.authorHandle}
      {post.content && <div className="SocialPostStackablePrompt__content">{post.content}</div>}
    </StackablePrompt>
  )
}
