import { hear } from '../../core/base/hear'
import { Observable } from '../../core/base/observable'
import { safeParseJson } from '../../model/text/parse-json'
import { type CoachmarkConfig, type CoachmarkSequence, coachmarkConfigs } from './coachmark-configs'

export type { CoachmarkConfig } from './coachmark-configs'

interface CoachmarksEvents {
  /** The handle of its target. `undefined` when none may show, null while coachmarks are switched off. */
  onActiveCoachmarkChanged: [handle: string | null | undefined]
  onCoachmarksReset: []
  onCloseCoachmarkPopovers: []
}

/** In ms. The targets of a page come and go at the same time, and one choice is enough for all. */
const PAUSE = 100

/** Which hints were shown, and which may show now: one at a time, and none to who has just signed up. */
export class Coachmarks extends Observable<CoachmarksEvents> {
  /** The handles of those that are on the screen, by the coachmark's id. */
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

  /** What it belongs to is on the screen. The handle tells two of them apart. */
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

  /** All steps of a tour. */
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

  /** Their dots stay. */
  async askClosePopovers(): Promise<void> {
    this.fire('onCloseCoachmarkPopovers')
  }

  /** All show again. */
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

  /** The preference then tells what has changed, here as on every other device. */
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
 * Tells the steps of a tour their numbers, which then stay while they are taken. A tour of which a single step is left
 * has none.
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
