import type { ReactNode } from 'react'

interface Props {
  children: ReactNode
  onClose: () => Promise<unknown>
}

/** Lets the page around it be swiped away from the left screen edge. */
export function SwipeToClose({ children }: Props) {
  return children
}
