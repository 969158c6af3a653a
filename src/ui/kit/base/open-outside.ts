import type { MouseEvent } from 'react'
import { isOpenable } from '../../../model/address/web-address'

/**
 * The app is the only page of its web view, and following a link would replace it:
 * an address outside opens in the reader's browser or mail app instead.
 */
export function openOutside(event: MouseEvent<HTMLElement>) {
  const link = event.currentTarget
  if (event.defaultPrevented || !(link instanceof HTMLAnchorElement)) return
  if (!link.href || link.origin === location.origin) return
  event.preventDefault()
  void corvane.service('tabsManager').askOpenExternalUrl(link.href)
}

/** Links come from feeds too. One that would run a script leads nowhere. */
export function keepOpenable(href: string | undefined): string | undefined {
  return href !== undefined && isOpenable(href) ? href : undefined
}
