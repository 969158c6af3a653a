import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'

/** A hint: a dot on something new, and what it says. */
export interface CoachmarkConfig {
  id: string
  title: string
  description: string
  /** Waits this long before it shows, in milliseconds. */
  delay?: number
  pulse: boolean
  /** It speaks by itself as soon as it shows. */
  autoActivate: boolean
  corner: 'top-left' | 'top-right' | 'bottom-left' | 'bottom-right'
  tooltipSide: 'top' | 'bottom' | 'left'
  xOffset?: string
  yOffset?: string
  zIndex?: number
  /** The tour that it is a step of. */
  sequence?: string
  step?: number
  totalSteps?: number
}

interface CoachmarksEvents {
  /** By the handle of its target; null while coachmarks are switched off. */
  onActiveCoachmarkChanged: [handle: unknown]
  onCoachmarksReset: []
  onCloseCoachmarkPopovers: []
}

/** Which hints were shown, and which may show now. */
export class Coachmarks extends Observable<CoachmarksEvents> {
  /** What it belongs to is on the screen. The handle tells two of them apart. */
  registerCoachmark(id: string, handle: string): void {
    unbuilt(id, handle)
  }

  unregisterCoachmark(id: string, handle: string): void {
    unbuilt(id, handle)
  }

  dismissCoachmark(id: string): void {
    unbuilt(id)
  }

  /** All steps of a tour. */
  dismissSequence(sequence: string): void {
    unbuilt(sequence)
  }

  getConfig(id: string): CoachmarkConfig | undefined {
    return unbuilt(id)
  }

  isActive(id: string): boolean {
    return unbuilt(id) ?? false
  }

  isDismissed(id: string): boolean {
    return unbuilt(id) ?? false
  }

  /** Their dots stay. */
  async askClosePopovers(): Promise<void> {
    this.fire('onCloseCoachmarkPopovers')
  }

  /** All show again. */
  reset(): void {
    unbuilt()
  }
}
