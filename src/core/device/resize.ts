/*
 * Turns the window size and the safe-area insets into the layout values that the getters return.
 * `load`, `askRefresh` and the delayed `onResize` all end in `measure`, which replaces the whole
 * set at once, updates the page's classes and the tab bar variable, and then fires events. Mode
 * and orientation are announced only when they differ from the last announcement.
 */
import type { DisplayMode } from '../../model/display-mode'
import { Observable } from '../base/observable'

export type DisplayOrientation = 'landscape' | 'portrait'

/** The edges of the screen that the phone keeps for itself, in px. */
export interface SafeArea {
  top: number
  left: number
  bottom: number
  right: number
}

/**
 * The result of one measurement. It is replaced as a whole, so its values fit each other.
 */
interface Display {
  safeArea: SafeArea
  availableWidth: number
  availableHeight: number
  displayMode: DisplayMode
  displayOrientation: DisplayOrientation
  tabBarHeight: number
  fullEntryWidth: number
  fullEntryPadding: number
}

/** The phone tells that it turns before the page has its new size. */
const TURN_DURATION = 150
/**
 * In px, for the shorter side, with the top inset already taken off the height. 600 is still a
 * phone, in either orientation.
 */
const LEAST_TABLET_SIDE = 601
/**
 * In px, the widest that an article's text gets.
 */
const ENTRY_WIDTH = 640

interface ResizeEvents {
  onDisplayModeChanged: [displayMode: DisplayMode]
  onDisplayOrientationChanged: [displayOrientation: DisplayOrientation]
  /** After each measurement. */
  onDisplayResized: []
}

/** The size of the screen and what it leaves for reading, measured at the start and when the phone turns. */
export class Resize extends Observable<ResizeEvents> {
  /** Outlives `unload`, because the old screen is still up while the services start anew. */
  private display = unmeasured
  /**
   * What observers were last told. It is separate from `display` so that it can be emptied while
   * the sizes are kept.
   */
  private announced: Partial<Display> = {}
  private turnTimer?: ReturnType<typeof setTimeout>

  load(): void {
    // Makes the first measurement after each start announce mode and orientation, even if neither
    // has changed.
    this.announced = {}
    this.measure()
  }

  unload(): void {
    clearTimeout(this.turnTimer)
  }

  /**
   * Measures at once, without the delay for a turn.
   */
  async askRefresh(): Promise<void> {
    this.measure()
  }

  onResize(): void {
    // Each call starts the wait again, so several within 150 ms lead to one measurement, after the
    // last of them.
    clearTimeout(this.turnTimer)
    this.turnTimer = setTimeout(() => this.measure(), TURN_DURATION)
  }

  getAvailableWidth(): number {
    return this.display.availableWidth
  }

  getAvailableHeight(): number {
    return this.display.availableHeight
  }

  getDisplayMode(): DisplayMode {
    return this.display.displayMode
  }

  getDisplayOrientation(): DisplayOrientation {
    return this.display.displayOrientation
  }

  /** The width of an article's text. */
  getFullEntryWidth(): number {
    return this.display.fullEntryWidth
  }

  /** The room at each side of an article's text. */
  getFullEntryPadding(): number {
    return this.display.fullEntryPadding
  }

  getTabBarHeight(): number {
    return this.display.tabBarHeight
  }

  getSafeArea(): SafeArea {
    return this.display.safeArea
  }

  private measure() {
    this.display = measureDisplay()
    const { displayMode, displayOrientation, tabBarHeight } = this.display
    const previous = this.announced
    // Both fields are replaced before any event fires. Listeners then read new values from the
    // getters, and one that measures again does not set off the same announcement twice.
    this.announced = this.display

    document.documentElement.style.setProperty('--tabbar-height', `${tabBarHeight}px`)
    const classes = document.body.classList
    classes.toggle('display--phone', displayMode === 'phone')
    classes.toggle('display--tablet', displayMode === 'tablet')
    classes.toggle('landscape', displayOrientation === 'landscape')
    classes.toggle('portrait', displayOrientation === 'portrait')

    if (displayMode !== previous.displayMode) this.fire('onDisplayModeChanged', displayMode)
    if (displayOrientation !== previous.displayOrientation) {
      this.fire('onDisplayOrientationChanged', displayOrientation)
    }
    this.fire('onDisplayResized')
  }
}

/**
 * What the getters return before the first `load`: a phone held upright, with no room at all.
 */
const unmeasured: Display = {
  safeArea: { top: 0, left: 0, bottom: 0, right: 0 },
  availableWidth: 0,
  availableHeight: 0,
  displayMode: 'phone',
  displayOrientation: 'portrait',
  tabBarHeight: 0,
  fullEntryWidth: 0,
  fullEntryPadding: 0,
}

function measureDisplay(): Display {
  const safeArea = measureSafeArea()
  const availableWidth = innerWidth
  // Only the top inset is taken off. The bottom one affects the tab bar's height instead.
  const availableHeight = innerHeight - safeArea.top
  const isTablet = Math.min(availableWidth, availableHeight) >= LEAST_TABLET_SIDE
  const readingWidth = availableWidth - safeArea.left - safeArea.right
  const leastPadding = isTablet ? 40 : 16
  // What is left at each side of a full-width column, negative on narrow screens. At 1024 px
  // without insets it is 192, so the text gets its 640. At 400 px it is -120, so the padding falls
  // back to 16 and the text gets 400 - 32 = 368.
  const room = (readingWidth - ENTRY_WIDTH) / 2
  // A square screen counts as portrait. The tab bar gets 57 only if the height is above 650 and
  // there is no bottom inset.
  return {
    safeArea,
    availableWidth,
    availableHeight,
    displayMode: isTablet ? 'tablet' : 'phone',
    displayOrientation: availableWidth > availableHeight ? 'landscape' : 'portrait',
    tabBarHeight: availableHeight > 650 && safeArea.bottom === 0 ? 57 : 49,
    fullEntryWidth: room > leastPadding ? ENTRY_WIDTH : readingWidth - 2 * leastPadding,
    fullEntryPadding: Math.max(room, leastPadding),
  }
}

function measureSafeArea(): SafeArea {
  const root = getComputedStyle(document.documentElement)
  const inset = (side: keyof SafeArea) => {
    // A custom property that is not set reads as an empty string, which gives 0. So does a value
    // in another unit: '2em' is not converted.
    const value = root.getPropertyValue(`--inset-${side}`).trim()
    return value.endsWith('px') ? Number.parseFloat(value) : 0
  }
  return { top: inset('top'), left: inset('left'), bottom: inset('bottom'), right: inset('right') }
}
