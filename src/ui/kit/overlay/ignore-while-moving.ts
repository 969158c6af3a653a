import type { SyntheticEvent } from 'react'

/**
 * For what comes over the page: a press while it moves was not meant for it,
 * like the second tap on the button that has opened it or on the row that has closed it.
 */
export function ignoreWhileMoving(event: SyntheticEvent) {
  if (event.currentTarget.getAnimations().length === 0) return
  event.preventDefault()
  event.stopPropagation()
}
