import type { JSONEntry } from '../../../model/entry/entry'
import { StrongText } from '../../../ui/kit/base/Text'

/** For the question whether an article is to be saved beside a copy of it. */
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
