import {
  Children,
  createContext,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useEffect,
  useState,
} from 'react'

interface ModalPresence {
  /** Was there before the page was seen, so nothing came. */
  isInitial: boolean
  isLeaving: boolean
  onLeft: () => void
}

/** Null outside an `AnimateModal`. */
export const ModalPresenceContext = createContext<ModalPresence | null>(null)

/** Stands where modals come and go: one that its owner has taken away stays until it has faded out. */
export function AnimateModal({ children }: { children: ReactNode }) {
  const [isInitial, setIsInitial] = useState(true)
  useEffect(() => setIsInitial(false), [])

  const present = Children.toArray(children).filter(isValidElement)
  const isLeaving = (modal: ReactElement) => present.every(({ key }) => key !== modal.key)
  const [shown, setShown] = useState({ modals: present, children })
  if (shown.children !== children) {
    setShown({ modals: [...shown.modals.filter(isLeaving), ...present], children })
  }

  function remove(modal: ReactElement) {
    setShown(({ modals, ...rest }) => ({ modals: modals.filter(({ key }) => key !== modal.key), ...rest }))
  }

  return shown.modals.map((modal) => (
    <ModalPresenceContext
      key={modal.key}
      value={{ isInitial, isLeaving: isLeaving(modal), onLeft: () => remove(modal) }}
    >
      {modal}
    </ModalPresenceContext>
  ))
}
