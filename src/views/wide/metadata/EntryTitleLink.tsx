import type { MouseEvent, ReactNode } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { classNames } from '../../../ui/kit/base/class-names'
import { Link } from '../../../ui/kit/base/Link'
import './EntryTitleLink.css'

interface EntryTitleLinkProps {
  children: ReactNode
  /** Cuts the title off after one line. */
  ellipsis?: boolean
  entry: JSONEntry
  /** Has to call `preventDefault` where the article opens in the app instead of in a new page. */
  onClick?: (event: MouseEvent) => void
  selected?: boolean
}

/** The title of an article in a list, with a link to its web page. */
export function EntryTitleLink({
  children,
  ellipsis = false,
  entry,
  onClick,
  selected = false,
}: EntryTitleLinkProps) {
  return (
    <Link
      newWindow
      className={classNames(
        'EntryTitleLink',
        ellipsis && 'EntryTitleLink--ellipsis',
        selected && 'EntryTitleLink--selected',
      )}
      href={entry.getBestLink()}
      underline="never"
      onClick={onClick}
    >
      {children}
    </Link>
  )
}
