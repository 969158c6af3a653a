import { H5 } from '../../../ui/kit/base/Heading'
import { Comment } from './Comment'
import './NotesList.css'
import { useNotes } from './use-notes'

/** What the team has noted on an article. */
export function NotesList({ entryId }: { entryId: string }) {
  const notes = useNotes(entryId)
  if (notes.length === 0) return null
  return (
    <section className="NotesList">
      <H5 tagName="h2" light margin="none" className="NotesList__heading">
        Notes
      </H5>
      {notes.map(({ id, authorUser, comment, created, emailMentions, slackMentions }) => (
        <Comment
          key={id}
          created={created}
          currentUserId={corvane.getUserId()}
          user={authorUser}
          text={comment}
          emailMentions={emailMentions}
          slackMentions={slackMentions}
        />
      ))}
    </section>
  )
}
