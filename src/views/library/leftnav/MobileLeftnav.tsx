import { type RefObject, useEffect, useRef, useState } from 'react'
import { useServiceObserver } from '../../../core/base/service-hooks'
import { ShortcutKeys } from '../../../core/device/shortcut-keys'
import { classNames } from '../../../ui/kit/base/class-names'
import { useExit } from '../../../ui/kit/overlay/use-exit'
import { doesAnythingFloat } from '../../../ui/kit/overlay/what-floats'
import { LeftnavDragAndDropHost } from './drag/LeftnavDragAndDropHost'
import { LeftnavSheets } from './LeftnavSheets'
import './MobileLeftnav.css'
import { MobileLeftnavList } from './MobileLeftnavList'
import { useLeftnavEditMode } from './use-leftnav-edit-mode'

/** The left drawer. Closed it is still there, out of reach, so that a finger can pull it in. */
export function MobileLeftnav() {
  const rootRef = useRef<HTMLDivElement>(null)
  const backgroundRef = useRef<HTMLButtonElement>(null)
  const [state, setState] = useState(() => (corvane.service('mobileleftnav').isOpen() ? 'open' : 'closed'))
  const isEditing = useLeftnavEditMode()

  useEffect(() => {
    const leftnav = corvane.service('mobileleftnav')
    leftnav._mobileLeftnavEl = rootRef.current
    leftnav._mobileLeftnavBackgroundEl = backgroundRef.current
    // A slow phone takes its time to draw the drawer. Somebody may have asked for it meanwhile.
    if (leftnav.isOpen()) setState('open')
  }, [])

  useServiceObserver('mobileleftnav', {
    onOpenMobileLeftNav: () => setState('open'),
    // The event also comes while the drawer is closed: then there is nothing to animate.
    onCloseMobileLeftNav: () => setState((state) => (state === 'open' ? 'closing' : state)),
  })
  useExit(state === 'closing', backgroundRef, () => setState('closed'))
  useServiceObserver('shortcuts', closeKeyObserver)
  useFocusInside(state === 'open')
  useFocusOutside(state !== 'open', rootRef)

  return (
    <div
      ref={rootRef}
      className={classNames(
        'MobileLeftnav',
        state !== 'closed' && `MobileLeftnav--${state}`,
        isEditing && 'MobileLeftnav--edit',
      )}
      aria-hidden={state === 'closed'}
    >
      <button
        ref={backgroundRef}
        type="button"
        aria-label="Close"
        className="MobileLeftnav__background"
        // The keyboard closes the drawer by Escape.
        tabIndex={-1}
        // The drawer has closed on `touchstart`. The click that follows would hit the page below.
        onTouchEnd={(event) => event.cancelable && event.preventDefault()}
        onClick={() => corvane.service('mobileleftnav').close()}
      />
      <LeftnavSheets>
        <LeftnavDragAndDropHost>
          <MobileLeftnavList />
        </LeftnavDragAndDropHost>
      </LeftnavSheets>
    </div>
  )
}

const closeKeyObserver = {
  onShortcutKey(key: string) {
    const leftnav = corvane.service('mobileleftnav')
    // A sheet over the drawer closes first.
    if (key === ShortcutKeys.close && leftnav.isOpen() && !doesAnythingFloat()) leftnav.close()
  },
}

/** Keeps the keyboard and screen readers in the open drawer, and then brings them back to where they were. */
function useFocusInside(isOpen: boolean) {
  useEffect(() => {
    const page = document.querySelector('.TabsContainer')
    const panel = corvane.service('mobileleftnav')._mobileLeftnavListEl
    if (!isOpen || !page || !panel) return
    const openedFrom = document.activeElement
    const focusPanel = () => panel.focus({ preventScroll: true })
    focusPanel()
    // `inert` would do both, but on a long page the drawer then starts a tenth of a second late.
    page.addEventListener('focusin', focusPanel)
    page.setAttribute('aria-hidden', 'true')
    return () => {
      page.removeEventListener('focusin', focusPanel)
      page.removeAttribute('aria-hidden')
      if (openedFrom instanceof HTMLElement) openedFrom.focus({ preventScroll: true })
    }
  }, [isOpen])
}

/** The focus never stays in a closed drawer, whatever has moved it there: switches, for one, send no keys. */
function useFocusOutside(isClosed: boolean, rootRef: RefObject<HTMLElement | null>) {
  useEffect(() => {
    const root = rootRef.current
    if (!isClosed || !root) return
    const leave = () => {
      if (root.contains(document.activeElement)) (document.activeElement as HTMLElement).blur()
    }
    leave()
    root.addEventListener('focusin', leave)
    return () => root.removeEventListener('focusin', leave)
  }, [isClosed, rootRef])
}
