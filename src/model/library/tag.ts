/** A board of saved articles. */
export interface Tag {
  id: string
  label: string
  uri: string
}
