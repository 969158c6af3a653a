import { useContext, useEffect, useState } from 'react'
import { Observable } from '../../../core/base/observable'
import type { JSONEntry } from '../../../model/entry/entry'
import type { PageManager } from '../../../navigation/page-manager'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'
import { ArticleBody } from '../../entry/content/ArticleBody'

interface ArticleTextProps {
  entry: JSONEntry
  shouldHighlightAllMitreAttacks: boolean
}

/** What a publisher wrote. */
export function ArticleText({ entry, shouldHighlightAllMitreAttacks }: ArticleTextProps) {
  return (
    <ArticleBody
      key={String(shouldHighlightAllMitreAttacks)}
      entry={entry}
      pageManager={useScrollingPage()}
      shouldHighlightAllMitreAttacks={shouldHighlightAllMitreAttacks}
    />
  )
}

/** The text asks its page for nothing but its scrolling, and here is no page. */
function useScrollingPage() {
  const scroller = useContext(PageScrollElementContext)
  const [page] = useState(() => new Observable() as PageManager)
  useEffect(() => {
    if (!scroller) return
    const tell = () => {
      const { clientHeight, scrollHeight, scrollTop } = scroller
      page.fire('onPageScroll', scrollTop, clientHeight, scrollHeight)
    }
    scroller.addEventListener('scroll', tell)
    return () => scroller.removeEventListener('scroll', tell)
  }, [page, scroller])
  return page
}
