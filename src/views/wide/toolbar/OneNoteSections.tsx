interface OneNoteSectionsProps {
  entryId: string
  /** As HTML; without it the whole article is saved. */
  selection?: string
  /** The article has been saved. */
  onSelect: () => void
}

/** Where in OneNote an article is to be saved. */
export function OneNoteSections(_props: OneNoteSectionsProps) {
  return null
}
