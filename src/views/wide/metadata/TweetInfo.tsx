/*
 * Shows the text of a post with its author and, where the data has them, a picture and a link that
 * opens in a new window. The `fullArticle` layout, which is the default, adds a heading and a
 * modifier class to the same markup.
 */
import type { Tweet } from '../../../model/entry/entry-metadata'
import type { EntryLayout } from '../../../model/preferences/entry-layouts'
import { Icon, OpenOutside } from '../../../ui/icons'
import { classNames } from '../../../ui/kit/base/class-names'
import { H5 } from '../../../ui/kit/base/Heading'
import { Link } from '../../../ui/kit/base/Link'
import { Avatar } from '../../../ui/kit/display/Avatar'
import './TweetInfo.css'

interface TweetInfoProps {
  layout?: EntryLayout
  tweet: Tweet
}

/** The social post that links to the article. */
export function TweetInfo({ layout = 'fullArticle', tweet }: TweetInfoProps) {
  const { authorHandle, authorName, content, icon, link } = tweet
  const isFull = layout === 'fullArticle'
  // An empty text counts as missing, too. A post with an author and a link but no content leaves
  // neither a heading nor an empty box.
  if (!content) return null
  return (
    <>
      {isFull && <H5 tagName="h2">Tweet</H5>}
      <div className={classNames('TweetInfo', isFull && 'TweetInfo--fullArticle')}>
        <div className="TweetInfo__author">
          {icon && <Avatar size={20} url={icon} />}
          <span>
            <b>{authorName}</b> {authorHandle}
          </span>
          {link && (
            <Link
              newWindow
              aria-label="Open the tweet"
              className="TweetInfo__icon touchable"
              href={link}
              onClick={(event) => event.stopPropagation()}
            >
              <Icon glyph={OpenOutside} color="secondary" tiny />
            </Link>
          )}
        </div>
        <div className="TweetInfo__content" dir="auto">
          {content}
        </div>
      </div>
    </>
  )
}
