import { Observable } from '../../../core/base/observable'
import { type FollowedFinger, followFinger } from '../../../ui/motion/follow-finger'
import { EdgeGestureZone } from '../../../ui/motion/gesture'
import { lockPageScroll, unlockPageScroll } from '../../../ui/motion/page-scroll'

/** A finger must pull further than this, in px, to open or to close. The open drawer stays in place until then. */
const PULL_DISTANCE = 30

interface LeftnavEvents {
  onOpenMobileLeftNav: []
  onCloseMobileLeftNav: []
  onLeftnavEditModeChanged: [isOn: boolean]
}

/** The left drawer: whether it is open, whether its list is being edited, and the finger that pulls it. */
export class MobileLeftnavService extends Observable<LeftnavEvents> {
  /** Filled by the drawer's views, and moved from here while a finger is down: a view would lag behind it. */
  _mobileLeftnavEl: HTMLElement | null = null
  _mobileLeftnavBackgroundEl: HTMLElement | null = null
  _mobileLeftnavListEl: HTMLElement | null = null

  private _open = false
  private _editMode = false

  private pull?: FollowedFinger
  private _pageElement?: Element | null

  load() {
    this._open = false
    this._editMode = false
    document.body.addEventListener('touchstart', this.onTouchStart)
    this.pull = followFinger(document.body, {
      canStart: (finger) => this.canBePulledBy(finger),
      begins: (direction, { event }) => {
        if (direction !== 'horizontal') return false
        // Only a page that is scrolling already needs the lock: on a long page it takes the first frames of the pull.
        if (!event.cancelable) this._pageElement = lockPageScroll(event.target as Element)
        return true
      },
      onMove: ({ dx }) => this.follow(dx),
      onRelease: ({ dx }) => {
        if (this._open && dx < -PULL_DISTANCE) this.close()
        else if (!this._open && dx > PULL_DISTANCE) this.open()
        this.rest()
      },
      onCancel: () => this.rest(),
    })
  }

  unload() {
    document.body.removeEventListener('touchstart', this.onTouchStart)
    this.pull?.stop()
  }

  open() {
    this._open = true
    this.fire('onOpenMobileLeftNav')
    this.pull?.letGo()
  }

  close() {
    this._open = false
    this._editMode = false
    this.fire('onCloseMobileLeftNav')
    this.fire('onLeftnavEditModeChanged', false)
    this.pull?.letGo()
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

  private onTouchStart = ({ target }: TouchEvent) => {
    if (this._open && target === this._mobileLeftnavBackgroundEl) this.close()
  }

  /** What lies over the page and the drawer, a sheet for one, keeps its touches to itself. */
  private canBePulledBy({ clientX, target }: Touch) {
    if (clientX < 0 || !corvane.service('tabsManager').isTabBarVisible()) return false
    const touched = target as Element
    const isInDrawer = this._mobileLeftnavEl?.contains(touched) ?? false
    if (this._open) return isInDrawer && !this._editMode
    // On its way out the drawer still covers the page.
    return clientX <= EdgeGestureZone && (isInDrawer || touched.closest('.TabsContainer') !== null)
  }

  private follow(dx: number) {
    // A page that comes over this one ends the pull.
    if (!corvane.service('tabsManager').isTabBarVisible()) {
      this.pull?.letGo()
      return
    }
    const list = this._mobileLeftnavListEl
    const background = this._mobileLeftnavBackgroundEl
    if (!list || !background) return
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

  /** The drawer goes on from where the finger left it, by its own transition. */
  private rest() {
    for (const element of [this._mobileLeftnavListEl, this._mobileLeftnavBackgroundEl]) {
      if (element) Object.assign(element.style, { transform: '', transition: '', overflowY: '', opacity: '' })
    }
    unlockPageScroll(this._pageElement)
    this._pageElement = undefined
  }
}
