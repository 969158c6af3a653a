import {
  Children,
  createContext,
  isValidElement,
  type Key,
  type ReactElement,
  type ReactNode,
  useEffect,
  useRef,
  useState,
} from 'react'

interface ModalPresence {
  /** Was there before the page was seen, so nothing came. */
  isInitial: boolean
  isLeaving: boolean
  onLeft: () => void
  /** Called by a modal that is there. Gives what to call when it isn't any more. */
  arrive: () => () => void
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

  /** What was taken away before it has drawn its modal has nothing to fade out. */
  const drawn = useRef(new Set<Key | null>())
  useEffect(() => {
    for (const modal of shown.modals) if (isLeaving(modal) && !drawn.current.has(modal.key)) remove(modal)
  })

  function arrive({ key }: ReactElement) {
    drawn.current.add(key)
    return () => drawn.current.delete(key)
  }

  return shown.modals.map((modal) => (
    <ModalPresenceContext
      key={modal.key}
      value={{
        isInitial,
        isLeaving: isLeaving(modal),
        onLeft: () => remove(modal),
        arrive: () => arrive(modal),
      }}
    >
      {modal}
    </ModalPresenceContext>
  ))
}
