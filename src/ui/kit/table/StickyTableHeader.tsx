/*
 * Renders the header row, and a second copy of it while the page is scrolled to within the table.
 * `useIsSticky` decides when by measuring on scroll, and the side scroller supplies the offsets
 * that keep the copy in line with the columns below.
 */
import { type CSSProperties, type RefObject, useContext, useEffect, useRef, useState } from 'react'
import { type SideScroll, useSideScroller } from '../layout/use-side-scroller'
import { TableScrollContext } from './header-context'
import styles from './StickyTableHeader.module.css'
import { TableHeaderRow, type TableHeaderRowProps } from './TableHeaderRow'
import { tableRoles } from './table-roles'

/**
 * Stays in sight while the page scrolls the table away. In what scrolls sideways nothing sticks to the page, so a
 * second row is fixed over the first.
 */
export function StickyTableHeader(props: TableHeaderRowProps) {
  const headerRef = useRef<HTMLTableSectionElement>(null)
  const { isPastContentStart, minWidth, paddingLeft, scrollLeft, sideScrollerElement } = useSideScroller()
  const { offsetTop } = useContext(TableScrollContext)
  const isSticky = useIsSticky(headerRef, sideScrollerElement)
  // The copy does not scroll sideways by itself, so it is shifted by hand. With `scrollLeft` 120
  // and `paddingLeft` 20, the row moves by -120px and a pinned cell by 100px plus its own offset.
  const place = {
    top: offsetTop,
    minWidth,
    '--table-sticky-header-translate': `${-scrollLeft}px`,
    '--table-sticky-header-pinned-cell-translate': isPastContentStart
      ? `calc(var(--table-pinned-offset) + ${scrollLeft - paddingLeft}px)`
      : '0px',
  } as CSSProperties

  // Both rows show the same columns, so the covered one gives up dragging while the copy is there.
  return (
    <thead {...tableRoles.rowGroup} ref={headerRef}>
      <TableHeaderRow
        {...props}
        className={isSticky ? styles.covered : undefined}
        draggable={props.draggable && !isSticky}
      />
      {isSticky && <TableHeaderRow {...props} className={styles.sticky} style={place} />}
    </thead>
  )
}

/** Whether the page is scrolled past the header, and not yet past the table. */
function useIsSticky(
  headerRef: RefObject<HTMLElement | null>,
  sideScrollerElement: SideScroll['sideScrollerElement'],
) {
  const { offsetTop, scrollElement } = useContext(TableScrollContext)
  const [isSticky, setIsSticky] = useState(false)

  // With an offset of 50 and a header 40 high, the copy appears once the header's bottom is at 50
  // or above, and goes when the table's bottom reaches 90, where it would no longer fit. Nothing
  // is measured before the first scroll.
  useEffect(() => {
    const page = scrollElement.current
    if (!page) return
    const measure = () => {
      const header = headerRef.current?.getBoundingClientRect()
      const table = sideScrollerElement.current?.getBoundingClientRect()
      if (header && table) setIsSticky(header.bottom <= offsetTop && table.bottom - header.height > offsetTop)
    }
    page.addEventListener('scroll', measure, { passive: true })
    return () => page.removeEventListener('scroll', measure)
  }, [headerRef, offsetTop, scrollElement, sideScrollerElement])

  return isSticky
}
