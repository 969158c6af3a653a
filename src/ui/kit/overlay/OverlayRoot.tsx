import { FloatingTree } from '@floating-ui/react'
import { createContext, type ReactNode, type RefObject, useContext, useEffect, useState } from 'react'
import { ignoreStrayTaps } from './ignore-stray-taps'

const ROOT_ID = 'root'

/** Around the whole app: the one tree of everything that floats, and the place in the document where it is drawn. */
export function OverlayRoot({ children }: { children: ReactNode }) {
  useEffect(ignoreStrayTaps, [])
  return (
    <FloatingTree>
      {children}
      <div id={ROOT_ID} />
    </FloatingTree>
  )
}

export function findOverlayRoot() {
  return document.getElementById(ROOT_ID) ?? document.body
}

/** The panel of the modal around. */
export const ModalPanelContext = createContext<RefObject<HTMLElement | null> | null>(null)

/** Where a popover is drawn: what a modal opens stays within the bounds that hold the focus. */
export function usePopoverHost() {
  const modalPanel = useContext(ModalPanelContext)
  const [host] = useState(() => modalPanel?.current ?? findOverlayRoot())
  return host
}
