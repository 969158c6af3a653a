import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { CampaignType } from '../../model/new-features/campaign-labels'

interface NewFeaturesEvents {
  onStarFeatureEntryChanged: []
}

/** What is announced: a new feature with an article about it, or a live event. */
export interface StarFeatureInfo {
  id: string
  type: CampaignType
  campaignTitle?: string
  header?: string
  description?: string
  illustrationUrl?: string
  href?: string
  /** Opens the article. */
  onClick?: () => Promise<void>
}

/** For whom something is announced. */
export type Audience = 'everyone' | 'marketIntel' | 'threatIntel' | 'test'

/** What is new in Tandro, shown once. */
export class NewFeatures extends Observable<NewFeaturesEvents> {
  showStarFeaturePopup(): boolean {
    return unbuilt() ?? false
  }

  getStarFeatureInfo(): StarFeatureInfo | undefined {
    return unbuilt()
  }

  getUserAudience(): Audience | undefined {
    return unbuilt()
  }

  /** What is announced counts as seen. */
  updateNewFeaturesLastClickTime(): void {
    unbuilt()
  }
}
