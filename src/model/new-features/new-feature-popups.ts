import { toWebAddress } from '../address/web-address'
import { needed, type Reader, readRecordOf, readTableOf, readText, readWord } from '../field-readers'
import { formatDateTime } from '../time/dates'
import type { CampaignType } from './campaign-labels'

/** The campaigns of the website, by audience. */
export type CampaignSettings = Partial<Record<CampaignAudience, Campaign | null>>

export type CampaignAudience = 'universal' | 'everyone' | 'marketIntel' | 'threatIntel' | 'test'

interface Campaign {
  /** Replace the titles of `starFeature`, even when they are empty. */
  customTitle?: string | null
  customSubtitle?: string | null
  starFeature?: {
    id?: string
    type: CampaignType
    title?: string
    subTitle?: string
    href?: string
    illustrationUrl?: string
    /** A date as text. For an event, the day on which it takes place. */
    publishedAt: string
  }
}

const readDate: Reader<string> = (value) => {
  const text = readText(value)
  return text && !Number.isNaN(Date.parse(text)) ? text : undefined
}

export const readCampaigns = readTableOf(
  readRecordOf<Campaign>({
    customTitle: readText,
    customSubtitle: readText,
    starFeature: readRecordOf({
      id: readText,
      type: needed(readWord<CampaignType>),
      title: readText,
      subTitle: readText,
      href: readText,
      illustrationUrl: readText,
      publishedAt: needed(readDate),
    }),
  }),
)

export interface NewFeaturePopup {
  id: string
  type: CampaignType
  campaignTitle?: string
  header?: string
  description?: string
  href?: string
  illustrationUrl?: string
  publishedAt: string
}

export type NewFeaturePopups = Partial<Record<CampaignAudience, NewFeaturePopup>>

/** Returns null when there are no campaigns. */
export function toNewFeaturePopups(campaigns: CampaignSettings | null | undefined): NewFeaturePopups | null {
  const entries = Object.entries(campaigns ?? {})
  if (entries.length === 0) return null
  return Object.fromEntries(entries.map(([audience, campaign]) => [audience, toPopup(campaign)]))
}

function toPopup(campaign: Campaign | null): NewFeaturePopup | undefined {
  const { customSubtitle, customTitle, starFeature } = campaign ?? {}
  if (!starFeature?.id) return undefined
  const { id, type, title, subTitle, href, illustrationUrl, publishedAt } = starFeature
  const isEvent = type === 'event'
  // The website may announce types that this version of the app doesn't know.
  if (!isEvent && type !== 'post') return undefined
  const campaignTitle = customTitle ?? title
  return {
    id,
    type,
    campaignTitle,
    description: isEvent ? formatDateTime(new Date(publishedAt)) : (customSubtitle ?? subTitle),
    header: isEvent ? (customTitle ?? undefined) : campaignTitle,
    href: toWebAddress(href),
    illustrationUrl,
    publishedAt,
  }
}
