import { type ReactNode, useEffect, useRef, useState } from 'react'

interface NearbyRowsProps {
  /** Rows. */
  children: ReactNode[]
  /** Drawn at once, because they stand where the reader looks. */
  isFirst: boolean
}

/** Some rows of a long list, which are only there while the drawer is scrolled to within a screen of them. */
export function NearbyRows({ children, isFirst }: NearbyRowsProps) {
  const blockRef = useRef<HTMLDivElement>(null)
  const [isNear, setIsNear] = useState(isFirst)

  useEffect(() => {
    const block = blockRef.current
    if (!block) return
    const observer = new IntersectionObserver(
      (entries) => setIsNear(entries.at(-1)?.isIntersecting ?? false),
      { root: block.closest('.MobileLeftnavList'), rootMargin: '100% 0px' },
    )
    observer.observe(block)
    return () => observer.disconnect()
  }, [])

  return (
    <div ref={blockRef} style={isNear ? undefined : { height: `calc(${children.length} * var(--touch))` }}>
      {isNear && children}
    </div>
  )
}
