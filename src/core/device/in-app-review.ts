import { safeParseJson } from '../../model/text/parse-json'
import { Durations } from '../../model/time/durations'
import { clientVersion } from '../base/client'
import { Observable } from '../base/observable'
import { askStoreReview } from '../shell/shell'

const FOUR_MONTHS = 4 * Durations.month

/** How the last prompt is stored. */
interface ReviewDetails {
  lastShownTime?: number
  lastVersionPromptedForReview?: string
}

/** Asks for a review in the phone's store: once per version, not twice in four months, nobody in their first week. */
export class InAppReviewService extends Observable {
  showInAppReview(delay = 1000): void {
    const preferences = corvane.service('preferences')
    if (preferences.getPreference('showInAppReviewPref') === 'no') return
    if (corvane.service('profile').isAccountNewerThan7Days()) return

    const details = parseDetails(preferences.getPreference('inAppReviewDetailsPref'))
    const { lastShownTime, lastVersionPromptedForReview } = details
    const isDue =
      !lastShownTime ||
      (lastVersionPromptedForReview !== clientVersion && Date.now() - lastShownTime > FOUR_MONTHS)
    if (!isDue) return

    const shown = { lastShownTime: Date.now(), lastVersionPromptedForReview: clientVersion }
    preferences.setPreference('inAppReviewDetailsPref', JSON.stringify(shown))
    setTimeout(() => {
      askStoreReview().catch((error) => console.error('[in-app review] the store did not answer', error))
    }, delay)
  }
}

/** What cannot be read counts as no prompt yet: it must not fail the work that the prompt follows. */
function parseDetails(stored: string): ReviewDetails {
  return safeParseJson(stored) ?? {}
}
