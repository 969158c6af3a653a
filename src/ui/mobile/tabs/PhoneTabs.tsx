/*
 * Draws tabs whose active one is set by the caller. On a phone they become a strip with haptic
 * feedback, elsewhere the kit's tab list. The same buttons go either into a plain row with a
 * sliding marker or into a carousel, which is scrolled to the active tab when that changes.
 */
import type { ReactNode } from 'react'
import { hapticFeedback } from '../../../core/shell/shell'
import { classNames } from '../../kit/base/class-names'
import { followTabKeys, TabList } from '../../kit/form/TabList'
import { useDisplayMode } from '../use-display'
import { MobileCarousel } from './MobileCarousel'
import './PhoneTabs.css'

export interface PhoneTab {
  id: string
  label: ReactNode
}

/** Before the first tab and after the last one. */
const STRIP_MARGIN = 16

interface PhoneTabsProps {
  active?: string
  className?: string
  items: PhoneTab[]
  onChange: (id: string) => void
}

/** The tabs of a page: up to three share the width, more scroll sideways. */
export function PhoneTabs(props: PhoneTabsProps) {
  return useDisplayMode() === 'phone' ? <PhoneStrip {...props} /> : <TabList {...props} />
}

function PhoneStrip({ active, className, items, onChange }: PhoneTabsProps) {
  // It is -1 when no item matches: then no marker is drawn, and the first tab takes the tab key.
  const activePlace = items.findIndex(({ id }) => id === active)
  const list = {
    className: classNames('PhoneTabs border-bottom-secondary', className),
    onKeyDown: followTabKeys,
    role: 'tablist',
  }
  // `showInStrip` must stay one function outside the component: React then calls it when a tab
  // becomes active, not on every drawing, which would undo the user's own scrolling.
  const tabs = items.map(({ id, label }, place) => (
    <button
      key={`tab-${id}`}
      ref={place === activePlace ? showInStrip : undefined}
      type="button"
      role="tab"
      aria-selected={place === activePlace}
      // The tab key stops at one tab, the arrow keys go on from there.
      tabIndex={place === Math.max(activePlace, 0) ? 0 : -1}
      className={classNames('PhoneTabs__tab', place === activePlace && 'PhoneTabs__tab--active')}
      onClick={() => {
        hapticFeedback()
        // A tap on the active tab is felt but not reported.
        if (id !== active) onChange(id)
      }}
    >
      {label}
    </button>
  ))

  if (items.length > 3) {
    return (
      <MobileCarousel
        {...list}
        className={`PhoneTabs--carousel ${list.className}`}
        innerPadding={32}
        outerPadding={STRIP_MARGIN}
      >
        {tabs}
      </MobileCarousel>
    )
  }
  // The marker is as wide as one tab, and its shift is in per cent of its own width: the third of
  // three tabs gives 200%.
  return (
    <nav {...list}>
      {tabs}
      {activePlace >= 0 && (
        <div
          className="PhoneTabs__selector"
          style={{
            width: `${100 / items.length}%`,
            transform: `translate3d(${100 * activePlace}%, 0, 0)`,
          }}
        >
          <div className="PhoneTabs__selector-marker" />
        </div>
      )}
    </nav>
  )
}

/** Not by `scrollIntoView`, which would also move the page that comes in. */
function showInStrip(tab: HTMLElement | null) {
  // React passes null when the ref lets go of a tab, and the plain row has no carousel to scroll.
  const strip = tab?.closest('.PhoneTabs--carousel')
  if (!tab || !strip) return
  // The least scroll that shows the tab's right edge and margin: a tab 80 px wide at 300 in a
  // strip of 240 gives 300 + 80 + 16 - 240 = 156.
  const leftmost = tab.offsetLeft + tab.offsetWidth + STRIP_MARGIN - strip.clientWidth
  // Stays put if the tab is in view; the left edge wins when both can't fit.
  strip.scrollLeft = Math.min(tab.offsetLeft - STRIP_MARGIN, Math.max(strip.scrollLeft, leftmost))
}
