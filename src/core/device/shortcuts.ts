import { hasModifierKey } from '../../model/dom/has-modifier-key'
import { Observable } from '../base/observable'
import { ShortcutKeys } from './shortcut-keys'

const REPEAT_INTERVAL = 250
const SINGLE_PRESS_PAUSE = 550
const GOTO_DURATION = 2000

const shortcutKeys = new Set<string>(Object.values(ShortcutKeys))

/** These keys repeat their action while they are held down. */
const repeatingKeys = new Set(['j', 'k', 'ArrowRight', 'ArrowLeft', 'n', 'N', 'p', 'P'])

/** These two keys only do something while a view has claimed them. */
const keysForClaimantsOnly = new Set<string>([ShortcutKeys.powerSearch, ShortcutKeys.refresh])

const textInputs = 'input, textarea, [contenteditable="true"], [contenteditable=""], [role="textbox"]'

export interface ShortcutClaimant {
  onShortcutKey?(key: string): void
  /** The key was pressed while typing. */
  onShortcutKeyInInput?(key: string): void
}

interface ShortcutEvents {
  onShortcutKey: [key: string]
  onShortcutKeyInInput: [key: string]
}

/**
 * Handles the keys of a connected keyboard. The last view that has claimed a key gets it alone. A key that nobody has
 * claimed is fired to all observers.
 */
export class Shortcuts extends Observable<ShortcutEvents> {
  private claimants = new Map<string, ShortcutClaimant[]>()
  private heldKey?: string
  private lastStepAt = Number.NEGATIVE_INFINITY
  private lastSinglePressAt = Number.NEGATIVE_INFINITY
  /** Set after "g" was pressed, while the key for the target is awaited. */
  private gotoTimer?: ReturnType<typeof setTimeout>

  load(): void {
    addEventListener('keydown', this.onKeyDown, { capture: true })
    addEventListener('keyup', this.onKeyUp, { capture: true })
  }

  unload(): void {
    removeEventListener('keydown', this.onKeyDown, { capture: true })
    removeEventListener('keyup', this.onKeyUp, { capture: true })
    this.claimants.clear()
    this.heldKey = undefined
    this.forgetPresses()
    this.disarmGoto()
  }

  claim(claimant: ShortcutClaimant, key: string): void {
    if (!shortcutKeys.has(key)) {
      console.warn(`[shortcuts] The shortcut '${key}' is missing from ShortcutKeys and will not fire.`)
    }
    this.unclaim(claimant, key)
    this.claimants.set(key, [...(this.claimants.get(key) ?? []), claimant])
  }

  unclaim(claimant: ShortcutClaimant, key: string): void {
    const others = this.claimants.get(key)?.filter((other) => other !== claimant) ?? []
    if (others.length > 0) this.claimants.set(key, others)
    else this.claimants.delete(key)
  }

  private onKeyDown = (event: KeyboardEvent) => {
    const key = getKeyName(event)
    if (!shortcutKeys.has(key) || hasModifierKey(event)) return
    if (key !== ShortcutKeys.close && !areShortcutsEnabled()) return
    if (/^Arrow/.test(key) && event.target instanceof Element && usesArrows(event.target)) return

    const isTyping = event.target instanceof Element && event.target.matches(textInputs)
    if (!isTyping) event.preventDefault()
    if (this.isRepeatedTooSoon(key)) return
    if (key !== ShortcutKeys.close && isTakenByFocus()) return
    this.deliver(isTyping ? 'onShortcutKeyInInput' : 'onShortcutKey', key)
  }

  private onKeyUp = (event: KeyboardEvent) => {
    if (getKeyName(event) === this.heldKey) this.heldKey = undefined
    this.forgetPresses()
  }

  private isRepeatedTooSoon(key: string) {
    const now = performance.now()
    const isSameKey = key === this.heldKey
    this.heldKey = key
    if (repeatingKeys.has(key)) {
      if (now - this.lastStepAt < REPEAT_INTERVAL) return true
      this.lastStepAt = now
      return false
    }
    const pause = now - this.lastSinglePressAt
    this.lastSinglePressAt = now
    return isSameKey && pause < SINGLE_PRESS_PAUSE
  }

  private forgetPresses() {
    this.lastStepAt = Number.NEGATIVE_INFINITY
    this.lastSinglePressAt = Number.NEGATIVE_INFINITY
  }

  private deliver(event: keyof ShortcutClaimant, key: string) {
    if (event === 'onShortcutKey' && this.isTakenByGoto(key)) return
    const claimant = this.claimants.get(key)?.at(-1)
    if (claimant) claimant[event]?.(key)
    else if (event === 'onShortcutKeyInInput' || !keysForClaimantsOnly.has(key)) this.fire(event, key)
  }

  /**
   * On the website, "g" and another key open a page. This app has no such pages, but still has to ignore the second
   * key.
   */
  private isTakenByGoto(key: string) {
    if (this.gotoTimer !== undefined) {
      this.disarmGoto()
      return true
    }
    if (key !== ShortcutKeys.armGoto) return false
    this.gotoTimer = setTimeout(() => this.disarmGoto(), GOTO_DURATION)
    return true
  }

  private disarmGoto() {
    clearTimeout(this.gotoTimer)
    this.gotoTimer = undefined
  }
}

/** Whether the focused element uses letters itself, for example to find a row. */
function isTakenByFocus() {
  return document.activeElement?.getAttribute('class')?.includes('ui__shortcutOverride')
}

/** Whether the element uses the arrow keys itself: tabs, players, and wide tables or code that scroll. */
function usesArrows(target: Element): boolean {
  const region = target.closest('[role="region"]')
  return (
    target.matches('[role="tab"], audio, video') || Boolean(region && region.scrollWidth > region.clientWidth)
  )
}

function areShortcutsEnabled() {
  return corvane.service('preferences').getPreference('enableKeyboardShortcuts') !== 'no'
}

/** With Caps Lock on, a letter that is typed without Shift still counts as lower case. */
function getKeyName({ key, shiftKey }: KeyboardEvent) {
  // When the browser fills in a form, its key events have no `key`.
  return key?.length === 1 && !shiftKey ? key.toLowerCase() : key
}
