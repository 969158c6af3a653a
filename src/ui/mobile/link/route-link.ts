import type { MouseEventHandler } from 'react'
import { buildQueryString } from '../../../model/address/query-string'
import { ProductWebOrigin } from '../../../model/stream/stream-id'

export interface RouteLinkProps {
  onClick?: MouseEventHandler<HTMLElement>
  params?: Record<string, string>
  search?: Record<string, string>
  /** Each segment that starts with "$" stands for a value of `params`, as in "/subscription/$tabId/$feedId"; a bare "$" is `_splat`. */
  to: `/${string}`
}

/** What makes a link open a page of the app. Its address is the one that the page has on the website. */
export function linkToRoute({ onClick, params = {}, search, to }: RouteLinkProps) {
  const path = to.replace(/\$(\w*)/g, (placeholder, name: string) =>
    encodeURIComponent(params[name || '_splat'] ?? placeholder),
  )
  const href = `${ProductWebOrigin}/i${path}${search ? `?${buildQueryString(search)}` : ''}`
  const open: MouseEventHandler<HTMLElement> = (event) => {
    onClick?.(event)
    event.preventDefault()
    void corvane.service('tabsManager').askOpenNewPage(href)
  }
  return { href, onClick: open }
}
