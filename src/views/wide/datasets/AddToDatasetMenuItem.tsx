interface AddToDatasetMenuItemProps {
  entityId: string
  entityLabel: string
  entryId: string
  /** After a choice. Under this name the menu around takes it for a row. */
  onClick: () => void
}

/** Tells the AI whether an article is about something that it names. */
export function AddToDatasetMenuItem(_props: AddToDatasetMenuItemProps) {
  return null
}
