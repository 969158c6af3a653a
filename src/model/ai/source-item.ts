/** Where an AI feed or a search looks: in a stream, or in one of the cloud's own collections of publications. */
export interface SourceItem {
  type: 'publicationBucket' | 'stream'
  /** A stream's is "-" while it can't be told: nobody is signed in, or there is no team. */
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
