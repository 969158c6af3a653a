import { Observable } from '../../../core/base/observable'
import { classifyGesture, EdgeGestureZone, nonPassiveListenerOptions } from '../../../ui/motion/gesture'
import { lockPageScroll, unlockPageScroll } from '../../../ui/motion/page-scroll'

/** A finger must pull further than this, in px, to open or to close. The open drawer stays in place until then. */
const PULL_DISTANCE = 30

/**
 * The left drawer: whether it is open, whether its list is being edited, and the finger that pulls it.
 * Fires `onOpenMobileLeftNav`, `onCloseMobileLeftNav`, and `onLeftnavEditModeChanged` with the new mode.
 */
export class MobileLeftnavService extends Observable {
  /** Filled by the drawer's views, and moved from here while a finger is down: a view would lag behind it. */
  _mobileLeftnavEl: HTMLElement | null = null
  _mobileLeftnavBackgroundEl: HTMLElement | null = null
  _mobileLeftnavListEl: HTMLElement | null = null

  private _open = false
  private _editMode = false

  private touchStartX = 0
  private touchStartY = 0
  /** Ends listening to the finger that may pull the drawer. */
  private tracking = new AbortController()
  /** How far to the right a finger has pulled; nothing while none does. */
  private _gestureDeltaX?: number
  private _pageElement?: Element | null

  load() {
    this._open = false
    this._editMode = false
    document.body.addEventListener('touchstart', this._onTouchStart)
  }

  unload() {
    document.body.removeEventListener('touchstart', this._onTouchStart)
    this._cleanUpTouchEnd()
  }

  open() {
    this._open = true
    this.fire('onOpenMobileLeftNav')
    this._cleanUpTouchEnd()
  }

  close() {
    this._open = false
    this._editMode = false
    this.fire('onCloseMobileLeftNav')
    this.fire('onLeftnavEditModeChanged', false)
    this._cleanUpTouchEnd()
  }

  toggleEdit() {
    this._editMode = !this._editMode
    this.fire('onLeftnavEditModeChanged', this._editMode)
  }

  isOpen(): boolean {
    return this._open
  }

  isEditModeOn(): boolean {
    return this._editMode
  }

  private _onTouchStart = (event: TouchEvent) => {
    if (this._open && event.target === this._mobileLeftnavBackgroundEl) this.close()
    // A second finger ends what the first one began.
    this._cleanUpTouchEnd()
    const finger = event.targetTouches[0]
    if (!finger || event.touches.length > 1 || !this.canBePulledBy(finger)) return
    this.touchStartX = finger.clientX
    this.touchStartY = finger.clientY
    this.tracking = new AbortController()
    const { signal } = this.tracking
    document.body.addEventListener('touchmove', this._onTouchMove, { ...nonPassiveListenerOptions, signal })
    document.body.addEventListener('touchend', this._onTouchEnd, { signal })
    document.body.addEventListener('touchcancel', () => this._cleanUpTouchEnd(), { signal })
  }

  /** What lies over the page and the drawer, a sheet for one, keeps its touches to itself. */
  private canBePulledBy({ clientX, target }: Touch) {
    if (clientX < 0 || !corvane.service('tabsManager').isTabBarVisible()) return false
    const touched = target as Element
    const isInDrawer = this._mobileLeftnavEl?.contains(touched)
    if (this._open) return isInDrawer && !this._editMode
    // On its way out the drawer still covers the page.
    return clientX <= EdgeGestureZone && (isInDrawer || touched.closest('.TabsContainer'))
  }

  private _onTouchMove = (event: TouchEvent) => {
    const finger = event.targetTouches[0]
    if (!finger || event.touches.length > 1 || !corvane.service('tabsManager').isTabBarVisible()) {
      this._cleanUpTouchEnd()
      return
    }
    const dx = finger.clientX - this.touchStartX
    if (this._gestureDeltaX === undefined) {
      const direction = classifyGesture(dx, finger.clientY - this.touchStartY)
      if (direction === 'tooEarly') return
      if (direction !== 'horizontal') {
        this._cleanUpTouchEnd()
        return
      }
      // Only a page that scrolls already goes on by itself. Locking a long one costs the first frames of the pull.
      if (!event.cancelable) this._pageElement = lockPageScroll(finger.target as Element)
    }
    this._updateTouchFollow(dx)
    claim(event)
  }

  private _updateTouchFollow(dx: number) {
    const list = this._mobileLeftnavListEl
    const background = this._mobileLeftnavBackgroundEl
    if (!list || !background) return
    this._gestureDeltaX = dx
    const { width } = list.getBoundingClientRect()
    const offset = Math.min(0, this._open ? dx + PULL_DISTANCE : dx - width)
    const opacity = (1 + offset / width) / 2
    Object.assign(list.style, {
      transform: `translate(${offset}px)`,
      transition: 'none',
      overflowY: 'hidden',
    })
    Object.assign(background.style, { opacity, transition: 'none' })
  }

  private _onTouchEnd = (event: TouchEvent) => {
    const dx = this._gestureDeltaX ?? 0
    if (this._open && dx < -PULL_DISTANCE) this.close()
    else if (!this._open && dx > PULL_DISTANCE) this.open()
    else {
      this._cleanUpTouchEnd()
      return
    }
    // No click follows on whatever is under the finger by now.
    claim(event)
  }

  private _cleanUpTouchEnd() {
    this.tracking.abort()
    this._stopTouchFollow()
    unlockPageScroll(this._pageElement)
    this._pageElement = undefined
  }

  /** The drawer goes on from where the finger left it, by its own transition. */
  private _stopTouchFollow() {
    this._gestureDeltaX = undefined
    for (const element of [this._mobileLeftnavListEl, this._mobileLeftnavBackgroundEl]) {
      if (element) Object.assign(element.style, { transform: '', transition: '', overflowY: '', opacity: '' })
    }
  }
}

function claim(event: TouchEvent) {
  if (event.cancelable) event.preventDefault()
  event.stopPropagation()
}
