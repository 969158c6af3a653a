import type { JSONEntry } from '../../../model/entry/entry'
import { StrongText } from '../../../ui/kit/base/Text'

/** Explains that a board holds a copy of the article already, before the user saves it all the same. */
export function DuplicateExplanation({ entry }: { entry: JSONEntry }) {
  return (
    <>
      Tandro AI thinks that the article you are trying to save is a duplicate of an article already in this
      board. Do you want to save it anyway?
      <br />
      <br />
      The potential duplicate is: <StrongText>{entry.getTitle()}</StrongText>
    </>
  )
}
