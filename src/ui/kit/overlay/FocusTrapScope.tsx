import { FloatingFocusManager, FloatingNode, useFloating, useFloatingNodeId } from '@floating-ui/react'
import { type ReactElement, useState } from 'react'
import { findOverlayRoot } from './OverlayRoot'

interface FocusTrapScopeProps {
  /** The panel, and nothing else. */
  children: ReactElement
  /** The panel's element, once it stands. */
  panel: HTMLElement | null
  /** Focuses the panel instead of the first control in it. */
  focusPanel?: boolean
}

/** Keeps the focus, and who reads by ear, in a panel as long as it is on screen; then gives the focus back. */
export function FocusTrapScope({ children, panel, focusPanel = false }: FocusTrapScopeProps) {
  const nodeId = useFloatingNodeId()
  const { context } = useFloating({ nodeId, open: true, elements: { floating: panel } })
  // By itself the library goes back to what had the focus last: perhaps something in an overlay that is gone too.
  const [openedFrom] = useState(() => ({ current: findFocusedElement() }))
  return (
    <FloatingNode id={nodeId}>
      <FloatingFocusManager
        context={context}
        initialFocus={focusPanel ? { current: panel } : 0}
        returnFocus={openedFrom}
        // What the panel opens in turn is drawn there.
        getInsideElements={() => [findOverlayRoot()].filter((root) => !root.contains(panel))}
      >
        {children}
      </FloatingFocusManager>
    </FloatingNode>
  )
}

function findFocusedElement() {
  const { activeElement, body } = document
  return activeElement instanceof HTMLElement && activeElement !== body ? activeElement : null
}
