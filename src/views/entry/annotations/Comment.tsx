/*
 * Draws one note: the author's picture and name, its age, and the text in paragraphs. The text is
 * cut at blank lines, then by splitLongWords into pieces, and drawPiece marks the mentions in each
 * piece. The pieces share one budget, mentionsLeft, which is counted down while they are drawn, so
 * they have to be drawn in the order in which they are read.
 */
import { isToday } from 'date-fns'
import { Fragment, type ReactNode } from 'react'
import type { Annotation } from '../../../model/entry/entry-json'
import { formatRelativeDay } from '../../../model/time/dates'
import { countUnits, Durations } from '../../../model/time/durations'
import { Text } from '../../../ui/kit/base/Text'
import { useClock } from '../../../ui/kit/base/use-clock'
import { Avatar } from '../../../ui/kit/display/Avatar'
import { findWords } from '../../../ui/kit/display/find-words'
import { HighlightedText } from '../../../ui/kit/display/HighlightedText'
import { splitLongWords } from '../content/long-words'
import './Comment.css'
import { MOST_MENTIONS } from './mentions'

interface CommentProps {
  /** What can be done with it. */
  actions?: ReactNode
  note: Annotation
}

/** A note on an article. */
export function Comment({ actions, note }: CommentProps) {
  const { authorUser: user, comment = '', created, emailMentions = [], slackMentions = [] } = note
  const name = user?.name || user?.email
  // A note without an author id is nobody's own: two missing ids would otherwise be equal and read
  // as "You".
  const isOwn = user?.userId !== undefined && user.userId === corvane.getUserId()
  // Each paragraph is searched for all of them.
  const mentions = [...emailMentions.map((address) => `+${address}`), ...slackMentions].slice(
    0,
    MOST_MENTIONS,
  )
  // Starts anew with each render, as drawPiece uses it up while drawing.
  let mentionsLeft = MOST_MENTIONS
  const time = useClock(() => (created === undefined ? undefined : formatNoteTime(created)))
  return (
    <div className="Comment">
      <Avatar className="Comment__avatar" size={32} alt={name} url={user?.picture} />
      <div className="Comment__body">
        {actions}
        {name && (
          <Text tagName="span" size="02" bold color="primary" className="Comment__item-header">
            {isOwn ? 'You' : name}
          </Text>
        )}{' '}
        <Text tagName="span" size="04" color="tertiary" className="Comment__time">
          {time}
        </Text>
        <div className="Comment__text">
          {comment.split('\n\n').map((paragraph, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the paragraphs of a note keep their places
            <Fragment key={place}>
              {paragraph ? <div dir="auto">{splitLongWords(paragraph).map(drawPiece)}</div> : <br />}
            </Fragment>
          ))}
        </div>
      </div>
    </div>
  )

  function drawPiece(text: string, place: number) {
    const places = mentionsLeft > 0 ? findWords(text, mentions) : []
    // Beyond the budget the text stays plain: with 3 left and 5 places found, it is cut at the
    // start of the fourth, places[3]. With no place beyond the budget, nothing is cut off.
    const plainStart = places[mentionsLeft]?.[0] ?? text.length
    // May fall below zero, which ends the search for the pieces that follow.
    mentionsLeft -= places.length
    return (
      <Fragment key={place}>
        {place > 0 && <wbr />}
        <HighlightedText
          text={text.slice(0, plainStart)}
          words={places.length > 0 ? mentions : []}
          wordClassName="Comment__mention"
          wordTagName="bdi"
          wrapper="fragment"
        />
        {text.slice(plainStart)}
      </Fragment>
    )
  }
}

function formatNoteTime(created: number): string {
  // Calendar days come before hours: at 10:05, a note from 23:58 the evening before goes by its
  // day, not as ten hours old.
  if (!isToday(created)) return formatRelativeDay(created)
  // A time ahead of this clock gives a negative number and so reads "Now"; 125 minutes become 2
  // hours.
  const minutes = Math.floor((Date.now() - created) / Durations.minute)
  if (minutes < 1) return 'Now'
  return `${minutes < 60 ? countUnits(minutes, 'minute') : countUnits(Math.floor(minutes / 60), 'hour')} ago`
}
