import { needed, readKey, readLabel, readRecordOf, readText, readWord } from '../field-readers'

/** Where an AI feed or a search looks: in a stream, or in one of the cloud's own collections of publications. */
export interface SourceItem {
  type?: 'publicationBucket' | 'stream'
  /** "-" while there is no user or no team to whom the stream would belong. */
  id: string
  label?: string
  description?: string
  /** Only for publication buckets. */
  tier?: string
  /** Only for feeds. */
  visualUrl?: string
}

export const readSourceItem = readRecordOf<SourceItem>({
  type: readWord,
  id: needed(readKey),
  label: readLabel,
  description: readText,
  tier: readText,
  visualUrl: readText,
})

/** How sources are picked: all of the service's, a chosen list, the boards, or the annotated articles. */
export type RefineMode = 'allTandroMode' | 'customMode' | 'boardMode' | 'annotatedMode'

/** The field for which sources are chosen: threats or the market. */
export type IntelDomain = 'cybersecurity' | 'industryIntelligence'
