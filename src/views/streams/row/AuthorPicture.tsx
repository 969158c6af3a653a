/*
 * Draws a person's picture, described by the name or, where that is empty, the email.
 */
import type { EntryUser } from '../../../model/entry/entry-json'
import { Avatar } from '../../../ui/kit/display/Avatar'

export function AuthorPicture({ author }: { author: EntryUser }) {
  return <Avatar alt={author.name || author.email} className="item-picture" size={20} url={author.picture} />
}
