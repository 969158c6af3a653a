/*
 * Shows a ring that fills as the reader moves through a list, and on a click a drawer with the
 * time spent and the articles reviewed and read. `useReviewed` turns the navigo's focus events
 * into a count and a start time, from which the button derives the ring and the number left. The
 * drawer gets figures taken at the click, so later progress doesn't change them while it is open.
 */
import { useContext, useEffect, useState } from 'react'
import { formatDuration } from '../../../model/time/durations'
import type { PageManager } from '../../../navigation/page-manager'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'
import './StatsButton.css'
import { type Stat, StatsDrawer } from './StatsDrawer'

interface StatsButtonProps {
  /** How many articles there are to review, where somebody knows. */
  maxEntryCount?: number
  pageManager: PageManager
}

/** The ring is full after so many at the latest. */
const MOST_TO_REVIEW = 450

/** How much of a list its reader has reviewed. */
export function StatsButton({ maxEntryCount, pageManager }: StatsButtonProps) {
  const { reviewed, startLoadTime } = useReviewed(pageManager)
  // Doubles as the drawer's open state: undefined means closed.
  const [stats, setStats] = useState<Stat[]>()
  // Without a `maxEntryCount` this is 0 or less, which hides the number. 1200 articles with 100
  // reviewed leave 1100, shown as "1K+", while 999 is still written out.
  const left = (maxEntryCount ?? 0) - reviewed
  const unread = left > 999 ? '1K+' : left
  // Lies between 1 and 450; the lower bound avoids a division by zero for an empty list. 50
  // reviewed out of 200 fill 25 percent, and out of 1000 the goal is 450, so 225 fill half.
  const goal = Math.max(1, Math.min(maxEntryCount ?? MOST_TO_REVIEW, MOST_TO_REVIEW))
  const percent = Math.min(Math.round((reviewed / goal) * 100), 100)

  const openDrawer = () => {
    // Splits the text at its space, so that the number and its unit can go into the value and the
    // label.
    const [time = '', unit = ''] = formatDuration(Date.now() - startLoadTime).split(' ')
    const entries = pageManager.getNavigo().getEntries()
    const read = entries.filter((entry) => 'readTime' in entry && entry.isRead() && entry.readTime)
    setStats([
      { label: unit, value: time },
      { label: 'reviewed', value: reviewed },
      { label: 'read', value: read.length },
    ])
  }

  return (
    <>
      <button
        type="button"
        className="StatsButton"
        aria-label={left > 0 ? `Your progress: ${unread} left` : 'Your progress'}
        onClick={openDrawer}
      >
        <svg className="StatsButton__ring" viewBox="0 0 32 32" aria-hidden="true">
          <circle className="StatsButton__track" cx="16" cy="16" r="15" />
          <circle
            className="StatsButton__progress"
            cx="16"
            cy="16"
            r="15"
            pathLength="100"
            strokeDasharray={`${percent} 100`}
          />
        </svg>
        {left > 0 && <span className="StatsButton__unread">{unread}</span>}
      </button>
      {stats && <StatsDrawer data={stats} onClose={() => setStats(undefined)} />}
    </>
  )
}

/** Counts the articles that have passed the page's header, until the page loads anew. */
function useReviewed(pageManager: PageManager) {
  const pageElement = useContext(PageScrollElementContext)
  const navigo = pageManager.getNavigo()
  const [progress, setProgress] = useState(() => ({ reviewed: 0, startLoadTime: Date.now() }))

  // Needs the page's scroll element, and counts nothing until there is one. The observer is
  // registered before the tracking starts, so it can't miss an early event.
  useEffect(() => {
    if (!pageElement) return
    // A set, because the same article can be reported repeatedly: a and b, then b and c, make 3.
    const reviewedEntryIds = new Set<string>()
    const observer = {
      onNavigoFocusChanged(id?: string, idsAbove: string[] = []) {
        for (const reviewedId of idsAbove) reviewedEntryIds.add(reviewedId)
        if (id) reviewedEntryIds.add(id)
        setProgress((last) => ({ ...last, reviewed: reviewedEntryIds.size }))
      },
      onNavigoFocusReset() {
        // Has to be emptied together with the state, or the next focus event would bring the old
        // count back.
        reviewedEntryIds.clear()
        setProgress({ reviewed: 0, startLoadTime: Date.now() })
      },
    }
    navigo.registerObserver(observer)
    navigo.startFocusTracking(pageElement)
    // Runs on unmount and whenever the navigo or the scroll element changes, before the new ones
    // are observed.
    return () => {
      navigo.unregisterObserver(observer)
      navigo.stopFocusTracking()
    }
  }, [navigo, pageElement])
  return progress
}
