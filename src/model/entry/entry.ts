/** An article, as lists and the reading view know it. */
export interface JSONEntry {
  id: string
  metadata: { isNewsletter?: boolean }
  /** The page that the article came from. */
  getBestLink(): string | undefined
}
