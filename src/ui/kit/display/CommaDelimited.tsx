/*
 * Joins its children into one phrase, cutting the list at a limit and ending it with a tail for
 * the rest. The tail counts as a part like the others, so the separator and the conjunction are
 * worked out after it is added.
 */
import { Children, type ReactNode, useState } from 'react'
import { ButtonLink } from '../base/ButtonLink'

interface CommaDelimitedProps {
  children?: ReactNode
  conjunction?: string
  /** The tail becomes a button that shows all. */
  expandable?: boolean
  limit?: number
  showLimitCount?: boolean
}

/** "A, B, and C", or "A, B, and 3 more". */
export function CommaDelimited({
  children,
  conjunction = 'and',
  expandable = false,
  limit = Number.POSITIVE_INFINITY,
  showLimitCount = false,
}: CommaDelimitedProps) {
  const [isExpanded, setIsExpanded] = useState(false)
  // Drops null, undefined and booleans, so they neither count towards the limit nor leave a stray
  // comma.
  const all = Children.toArray(children)
  // Without the lower bound of 0, a negative limit would make slice count from the end.
  const shown = isExpanded ? all : all.slice(0, Math.max(limit, 0))
  if (shown.length === 0) return null

  const parts = [...shown]
  if (shown.length < all.length) {
    const tail = showLimitCount ? `${all.length - shown.length} more` : 'more'
    parts.push(
      expandable ? (
        <ButtonLink key="more" onClick={() => setIsExpanded(true)}>
          {tail}
        </ButtonLink>
      ) : (
        tail
      ),
    )
  }
  // Two parts read "A and B"; from three on, a comma also stands before the conjunction.
  const separator = parts.length > 2 ? ', ' : ' '
  return parts.flatMap((part, index) => {
    if (index === 0) return [part]
    return [separator, index === parts.length - 1 && `${conjunction} `, part]
  })
}
