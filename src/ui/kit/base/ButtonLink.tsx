/*
 * Offers only a few props of `Link`, with no address among them, and sends clicks and Enter to the
 * same `onClick`.
 */
import { type KeyboardEvent, type MouseEvent, memo } from 'react'
import { Link, type LinkProps } from './Link'

interface ButtonLinkProps
  extends Pick<
    LinkProps,
    | 'aria-label'
    | 'bold'
    | 'children'
    | 'className'
    | 'color'
    | 'onFocus'
    | 'ref'
    | 'style'
    | 'title'
    | 'underline'
  > {
  onClick: (event: MouseEvent<HTMLElement> | KeyboardEvent<HTMLElement>) => void
}

/** Looks like a link, within a text too, and acts like a button. */
export const ButtonLink = memo(function ButtonLink({ onClick, ...props }: ButtonLinkProps) {
  return (
    <Link
      {...props}
      role="button"
      tabIndex={0}
      onClick={(event) => {
        event.preventDefault()
        onClick(event)
      }}
      onKeyDown={(event) => {
        // The browser does not turn Enter into a click on an anchor without an address.
        if (event.key === 'Enter') onClick(event)
      }}
    />
  )
})
