/*
 * Shows one note with its author and the people mentioned in it, and counts the rest. It also
 * holds the limit of letters that the highlights and the summary of a row share.
 */
import pluralize from 'pluralize'
import type { JSONEntry } from '../../../model/entry/entry'
import { truncate } from '../../../model/text/shorten'
import { Highlighter } from '../../../ui/kit/display/Highlighter'
import { AuthorPicture } from './AuthorPicture'

/** More than two lines hold. A whole book would keep the browser busy for minutes. */
export const ROW_LETTERS = 1000

/** The first note on the article, and how many more there are. */
export function EntryNotes({ entry }: { entry: JSONEntry }) {
  // A note needs both an author and a text to be shown or counted. An annotation with a comment
  // and a highlight counts here and in `EntryHighlights` too.
  const notes = entry.listAnnotations().filter(({ authorUser, comment }) => authorUser && comment)
  const [first, ...others] = notes
  if (!first?.authorUser) return null
  // Either list of mentions may be absent. An email address is looked for in the text with a plus
  // before it, a Slack mention just as it is listed.
  const { authorUser, comment, emailMentions = [], slackMentions = [] } = first
  return (
    <div className="list-note">
      <div className="item-note">
        <AuthorPicture author={authorUser} />
        <div className="item-content">
          <div className="item-header">{authorUser.name}</div>
          <div dir="auto" className="item-description">
            <Highlighter
              className="MobileEntry__note"
              text={truncate(comment ?? '', ROW_LETTERS)}
              wordClassName="mention"
              wordTagName="bdi"
              words={[...emailMentions.map((address) => `+${address}`), ...slackMentions]}
            />
          </div>
        </div>
      </div>
      {others.length > 0 && <div className="item-more">+{pluralize('note', others.length, true)}</div>}
    </div>
  )
}
