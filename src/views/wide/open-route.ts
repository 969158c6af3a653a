import { webRouter } from '../../services/queries/web-router'

/** For a button in a row that can be clicked itself: the row must not receive the click. */
export function apart(open: () => void) {
  return (event: Pick<Event, 'stopPropagation'>) => {
    event.stopPropagation()
    open()
  }
}

export function openSource(feedId: string) {
  webRouter.navigate({ to: '/subscription/$tabId/$feedId', params: { tabId: 'content', feedId } })
}

export function openBoard(boardId: string) {
  webRouter.navigate({ to: '/board/$tabId/$', params: { tabId: 'content', _splat: boardId } })
}

export function openReadLater() {
  webRouter.navigate({ to: '/saved' })
}
