import { settings } from '../../core/base/settings'

/** A campaign announces a new feature, in a post of our blog, or a live event. */
export type CampaignType = 'post' | 'event'

export function getNewFeatureButtonLabel(type: CampaignType) {
  return type === 'event' ? 'Register' : 'Read more'
}

export function getNewFeatureKindLabel(type: CampaignType) {
  return type === 'event' ? settings.eventSeries : "What's new"
}
