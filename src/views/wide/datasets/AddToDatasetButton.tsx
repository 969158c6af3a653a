import type { JSONEntry } from '../../../model/entry/entry'

/** Files an article as an example for a topic of the AI. */
export function AddToDatasetButton(_props: { entry: JSONEntry }) {
  return null
}
