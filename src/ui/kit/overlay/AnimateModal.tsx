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
  /** It was there when the page was first drawn, and appears without an animation. */
  isInitial: boolean
  isLeaving: boolean
  onLeft: () => void
  /** Called when a modal is mounted. Returns what to call when it is unmounted. */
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

  /** The children that have mounted a modal. Others have nothing to fade out when they are taken away. */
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
