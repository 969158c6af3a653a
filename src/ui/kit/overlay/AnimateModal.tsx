import { Children, createContext, type ReactNode, useMemo, useState } from 'react'

interface ModalPresence {
  isLeaving: boolean
  onLeft: () => void
}

/** Null outside an `AnimateModal`. */
export const ModalPresenceContext = createContext<ModalPresence | null>(null)

/** Stands where a modal comes and goes: one that its owner has taken away stays until it has faded out. */
export function AnimateModal({ children }: { children: ReactNode }) {
  const isPresent = Children.toArray(children).length > 0
  const [shown, setShown] = useState(children)
  if (isPresent && shown !== children) setShown(children)
  const presence = useMemo(() => ({ isLeaving: !isPresent, onLeft: () => setShown(null) }), [isPresent])
  return <ModalPresenceContext value={presence}>{isPresent ? children : shown}</ModalPresenceContext>
}
