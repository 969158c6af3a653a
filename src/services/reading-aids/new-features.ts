import { hear } from '../../core/base/hear'
import { holdAccount } from '../../core/base/in-order'
import { Observable } from '../../core/base/observable'
import { settings } from '../../core/base/settings'
import { pageRoute } from '../../model/address/page-route'
import type { JSONEntry } from '../../model/entry/entry'
import { readRecordOf } from '../../model/field-readers'
import { RestrictedTopicAudiences } from '../../model/library/topic-audiences'
import {
  type NewFeaturePopup,
  type NewFeaturePopups,
  readCampaigns,
  toNewFeaturePopups,
} from '../../model/new-features/new-feature-popups'
import { blogFeedId } from '../../model/product-site'
import { sleep } from '../../model/time/sleep'

interface NewFeaturesEvents {
  /** There is a new announcement, or the user has seen the last one. */
  onStarFeatureEntryChanged: []
}

/** An announcement: a new feature with an article about it, or a live event. */
export interface StarFeatureInfo extends Omit<NewFeaturePopup, 'publishedAt'> {
  onClick?: () => Promise<void>
}

export type Audience = 'marketIntel' | 'threatIntel'

/** In ms. Announcements wait for this long, so that the first articles are loaded before them. */
const PAUSE = 3000
const NEWEST_POSTS = 20

/** Announces what is new in Tandro, one thing at a time, until the user has seen it. */
export class NewFeatures extends Observable<NewFeaturesEvents> {
  private starFeature?: NewFeaturePopup
  private starFeatureEntry?: JSONEntry
  private userAudience?: Audience
  /** Loaded once per page, even if another user signs in. */
  private campaigns?: Promise<NewFeaturePopups | null>
  private stopHearing?: () => void

  load(): void {
    this.stopHearing = hear('preferences', {
      onPreferenceChanged: (name) => {
        if (name === 'newFeaturesLastClickTime' && this.starFeature) this.fire('onStarFeatureEntryChanged')
      },
    })
  }

  unload(): void {
    this.stopHearing?.()
    this.starFeature = undefined
    this.starFeatureEntry = undefined
  }

  onUserIdentified(): void {
    this.findStarFeature().catch((error) => console.warn('[newfeatures] nothing is announced', error))
  }

  showStarFeaturePopup(): boolean {
    const { starFeature, starFeatureEntry } = this
    if (!corvane.getUserId() || !starFeature || corvane.service('profile').isAccountNewerThan7Days())
      return false
    if (starFeature.type === 'post' && !starFeatureEntry) return false
    const preferences = corvane.service('preferences')
    const lastSeen = Number(preferences.getPreference('newFeaturesLastClickTime'))
    return lastSeen < getTime(starFeature) || preferences.hasCustomization('TEST_STAR_FEATURE')
  }

  getStarFeatureInfo(): StarFeatureInfo | undefined {
    if (!this.starFeature) return undefined
    const { publishedAt, ...info } = this.starFeature
    if (info.type === 'event') return info
    // Opens the article in the app, and not its page in the browser.
    const illustrationUrl = this.starFeatureEntry?.getFeaturedVisual()?.url
    return { ...info, href: undefined, illustrationUrl, onClick: this.openStarFeatureEntry }
  }

  /** A property, so that it can be passed on without its object. */
  openStarFeatureEntry = async (): Promise<void> => {
    this.updateNewFeaturesLastClickTime()
    if (!this.starFeatureEntry) return
    await corvane.service('tabsManager').askOpenNewPage(pageRoute('entry', this.starFeatureEntry.id))
  }

  /** Marks the current announcement and all older ones as seen. */
  updateNewFeaturesLastClickTime(): void {
    if (!this.starFeature) return
    corvane.service('preferences').setPreference('newFeaturesLastClickTime', getTime(this.starFeature))
  }

  getUserAudience(): Audience | undefined {
    return this.userAudience
  }

  private async findStarFeature() {
    const checkAccount = holdAccount()
    await sleep(PAUSE)
    checkAccount()
    this.campaigns ??= fetchCampaigns()
    const [campaigns, audience] = await Promise.all([this.campaigns, askAudience()])
    const feature = chooseFeature(campaigns, audience)
    if (!feature) return
    const entry = feature.type === 'post' ? await askPost(feature.id) : undefined
    checkAccount()
    this.userAudience = audience
    this.starFeature = feature
    this.starFeatureEntry = entry
    this.fire('onStarFeatureEntryChanged')
  }
}

const readConfig = readRecordOf({ starFeatureSettings: readCampaigns })

/** Sent without the user's token, because the website is not part of the cloud. */
async function fetchCampaigns(): Promise<NewFeaturePopups | null> {
  try {
    const answer = await fetch(`${settings.authBase}/_next/config.json`, { credentials: 'omit' })
    if (!answer.ok) throw new Error(`${answer.status} ${answer.statusText}`)
    const config = readConfig(await answer.json())
    return toNewFeaturePopups(config?.starFeatureSettings)
  } catch (error) {
    console.warn('Could not fetch marketing site config:', error)
    return null
  }
}

async function askAudience(): Promise<Audience> {
  const { isMarketIntelAccount, isThreatIntelAccount } = corvane.getAccountFeatures()
  if (isThreatIntelAccount) return 'threatIntel'
  if (isMarketIntelAccount) return 'marketIntel'
  const feeds = corvane.service('feeds')
  const isInSecurity = await feeds.askIsFollowingTargetedFeeds(RestrictedTopicAudiences.cybersecurity)
  return isInSecurity ? 'threatIntel' : 'marketIntel'
}

/** The newest campaign for the user, or the universal one if it exists. */
function chooseFeature(campaigns: NewFeaturePopups | null, audience: Audience): NewFeaturePopup | undefined {
  if (!campaigns || campaigns.universal) return campaigns?.universal
  const isOurTeam = corvane.getEnterpriseId() === 'tandro'
  return [campaigns.everyone, campaigns[audience], isOurTeam ? campaigns.test : undefined]
    .filter((feature) => feature !== undefined)
    .sort((a, b) => getTime(b) - getTime(a))[0]
}

async function askPost(id: string): Promise<JSONEntry | undefined> {
  const { entries } = await corvane.service('reader').askMoreEntries(blogFeedId, {}, NEWEST_POSTS)
  return entries.find(({ jsonInfo }) => jsonInfo.originId === id)
}

function getTime({ publishedAt }: NewFeaturePopup): number {
  return new Date(publishedAt).getTime()
}
