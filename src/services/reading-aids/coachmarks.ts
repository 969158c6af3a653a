import { hear } from '../../core/base/hear'
import { Observable } from '../../core/base/observable'
import { safeParseJson } from '../../model/text/parse-json'
import { type CoachmarkConfig, type CoachmarkSequence, coachmarkConfigs } from './coachmark-configs'

export type { CoachmarkConfig } from './coachmark-configs'

interface CoachmarksEvents {
  /**
   * The handle of the coachmark's target. `undefined` when none may be shown, null while coachmarks are switched off.
   */
  onActiveCoachmarkChanged: [handle: string | null | undefined]
  onCoachmarksReset: []
  onCloseCoachmarkPopovers: []
}

/** In ms. The targets of a page appear and disappear together, so the choice waits until all have done so. */
const PAUSE = 100

/** Remembers which coachmarks were shown, and decides which one may be shown now. New users see none at first. */
export class Coachmarks extends Observable<CoachmarksEvents> {
  /** The handles of the targets on the screen, by the coachmark's id. */
  private readonly targets = new Map<string, string>()
  private dismissed: string[] = []
  private configs = new Map<string, CoachmarkConfig>()
  private isEnabled = false
  private activeId?: string
  private timer?: ReturnType<typeof setTimeout>
  private stopHearing?: () => void

  load(): void {
    this.stopHearing = hear('preferences', {
      onPreferencesReady: () => this.startOver(),
      onPreferenceChanged: (name, value) => {
        if (name === 'dots.dismissed') this.takeDismissed(readList(value))
        if (name === 'greenDotsTutorial') this.switchTo(value === 'on')
      },
    })
  }

  unload(): void {
    this.stopHearing?.()
    clearTimeout(this.timer)
    this.isEnabled = false
    this.activeId = undefined
  }

  /** The coachmark's target is on the screen. The handle distinguishes several targets of the same coachmark. */
  registerCoachmark(id: string, handle: string): void {
    this.targets.set(id, handle)
    this.chooseSoon()
  }

  unregisterCoachmark(id: string, handle: string): void {
    if (this.targets.get(id) !== handle) return
    this.targets.delete(id)
    if (this.isActive(id)) this.activeId = undefined
    this.chooseSoon()
  }

  dismissCoachmark(id: string): void {
    this.dismiss([id])
  }

  /** Dismisses all steps of a tour. */
  dismissSequence(sequence: CoachmarkSequence): void {
    this.dismiss(listSteps(sequence).map(({ id }) => id))
  }

  getConfig(id: string): CoachmarkConfig | undefined {
    return this.configs.get(id)
  }

  isActive(id: string): boolean {
    return this.activeId === id
  }

  isDismissed(id: string): boolean {
    return this.dismissed.includes(id)
  }

  /** Closes the popovers. The dots stay. */
  async askClosePopovers(): Promise<void> {
    this.fire('onCloseCoachmarkPopovers')
  }

  /** Shows all coachmarks again. */
  reset(): void {
    this.save([])
  }

  private startOver() {
    const preferences = corvane.service('preferences')
    this.dismissed = readList(preferences.getPreference('dots.dismissed'))
    this.isEnabled = Boolean(corvane.getUserId()) && preferences.getPreference('greenDotsTutorial') === 'on'
    this.configs = numberSteps(this.dismissed)
    this.chooseSoon()
  }

  private dismiss(ids: string[]) {
    this.save([...new Set([...this.dismissed, ...ids])])
  }

  /** Only sets the preference: its event then updates the coachmarks, as after a change on another device. */
  private save(dismissed: string[]) {
    corvane.service('preferences').setPreference('dots.dismissed', JSON.stringify(dismissed))
  }

  private takeDismissed(dismissed: string[]) {
    this.dismissed = dismissed
    const isReset = dismissed.length === 0
    if (isReset || dismissed.some((id) => this.isActive(id))) this.activeId = undefined
    if (isReset) {
      this.configs = numberSteps(dismissed)
      this.fire('onCoachmarksReset')
    }
    this.chooseSoon()
  }

  private switchTo(isEnabled: boolean) {
    if (isEnabled === this.isEnabled) return
    this.isEnabled = isEnabled
    if (isEnabled) return this.chooseSoon()
    this.activeId = undefined
    this.fire('onActiveCoachmarkChanged', null)
  }

  private chooseSoon() {
    clearTimeout(this.timer)
    this.timer = setTimeout(() => this.choose(), PAUSE)
  }

  private choose() {
    if (!this.isEnabled || this.activeId) return
    const isNewcomer = corvane.service('profile').isAccountNewerThan7Days()
    const next = coachmarkConfigs.find(({ id }) => this.targets.has(id) && !this.isDismissed(id))
    this.activeId = isNewcomer ? undefined : next?.id
    this.fire('onActiveCoachmarkChanged', this.activeId && this.targets.get(this.activeId))
  }
}

function readList(value: unknown): string[] {
  const list = safeParseJson(String(value))
  return Array.isArray(list) ? list : []
}

/**
 * Numbers the steps of a tour. The numbers stay the same while the user goes through the tour. If only one step is
 * left, it has no number.
 */
function numberSteps(dismissed: string[]): Map<string, CoachmarkConfig> {
  const configs = new Map(coachmarkConfigs.map((config) => [config.id, config]))
  for (const sequence of ['brand-mentions-agent', 'credential-leaks-agent'] as const) {
    const steps = listSteps(sequence)
    const isOpen = ({ id }: CoachmarkConfig) => !dismissed.includes(id)
    const next = steps.findIndex(isOpen)
    const left = steps.filter((step, place) => place < next || isOpen(step))
    if (next < 0 || next === left.length - 1) continue
    for (const [place, step] of left.entries()) {
      configs.set(step.id, { ...step, step: place + 1, totalSteps: left.length })
    }
  }
  return configs
}

function listSteps(sequence: CoachmarkSequence): CoachmarkConfig[] {
  return coachmarkConfigs.filter((config) => config.sequence === sequence)
}
