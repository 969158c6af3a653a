import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Tooltip } from '../overlay/Tooltip'
import styles from './TruncationTooltip.module.css'

/** One line of text; where it is cut, a tooltip has the whole of it. */
export function TruncationTooltip({ children }: { children: ReactNode }) {
  const lineRef = useRef<HTMLDivElement>(null)
  const [isTruncated, setIsTruncated] = useState(false)

  // Set up after every render: a new text leaves the element's size as it is, so the observer would not fire.
  useEffect(() => {
    const line = lineRef.current
    if (!line) return
    const observer = new ResizeObserver(() => setIsTruncated(line.scrollWidth > line.clientWidth))
    observer.observe(line)
    return () => observer.disconnect()
  })

  return (
    <Tooltip content={children} disabled={!isTruncated}>
      <div ref={lineRef} dir="auto" className={styles.line}>
        {children}
      </div>
    </Tooltip>
  )
}
