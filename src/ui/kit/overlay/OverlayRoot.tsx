import { FloatingTree } from '@floating-ui/react'
import type { ReactNode } from 'react'

const ROOT_ID = 'root'

/** Around the whole app: the one tree of everything that floats, and the place in the document where it is drawn. */
export function OverlayRoot({ children }: { children: ReactNode }) {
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
