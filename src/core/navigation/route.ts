/** What a route says: which page, and about what. */
export interface PageInfo {
  /** The page's name without its ending, as "entry" for `EntryPage`. */
  type: string
  key?: string
  language?: string
  parameters: Record<string, string>
  /** Where the page keeps its own preferences. */
  prefContext?: string
  streamId?: string
  uri: string
}

export function parseRoute(route: string): PageInfo {
  return { type: route, parameters: {}, uri: route }
}

/** The web link of a stream's page. */
export function streamPageUrl(streamId: string): string {
  return streamId
}
