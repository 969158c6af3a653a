/** Where an AI feed or a search looks: in a stream, or in one of the cloud's own collections of publications. */
export interface SourceItem {
  type: 'publicationBucket' | 'stream'
  /** For a stream that depends on the user or the team, "-" while there is none. */
  id: string
  label?: string
  description?: string
  /** Of a publication bucket. */
  tier?: string
  /** Of a feed. */
  visualUrl?: string
}

/** How sources are picked: all of the service's, a chosen list, the boards, or the annotated articles. */
export type RefineMode = 'allTandroMode' | 'customMode' | 'boardMode' | 'annotatedMode'

/** What sources are chosen for: threats, or the market. */
export type IntelDomain = 'cybersecurity' | 'industryIntelligence'
