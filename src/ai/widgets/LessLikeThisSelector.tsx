import type { JSONEntry } from '../../model/entry/entry'

interface LessLikeThisSelectorProps {
  entry: JSONEntry
  /** Closes the drawer that holds it. */
  onClose: () => void
}

/** Asks what is wrong with an article that the assistant has chosen. */
export function LessLikeThisSelector(_props: LessLikeThisSelectorProps) {
  return null
}
