/** A source that can be followed. */
export interface Feed {
  id: string
  title?: string
  uri?: string
  iconUrl?: string
  visualUrl?: string
  favicon?: string
  fallbackIconUrl?: string
}
