import {
  FloatingFocusManager,
  FloatingNode,
  useDismiss,
  useFloating,
  useFloatingNodeId,
  useMergeRefs,
} from '@floating-ui/react'
import { cloneElement, type ReactElement, type Ref, useRef, useState } from 'react'
import { rememberOpener } from './focus-return'
import { findOverlayRoot } from './OverlayRoot'
import { useIsPainted } from './use-is-painted'

interface FocusTrapScopeProps {
  /** The panel. */
  children: ReactElement<{ ref?: Ref<HTMLElement> }>
  /** Focuses the panel itself instead of the first control in it. */
  focusPanel?: boolean
  /** Only called when nothing that the panel has opened takes the key. */
  onEscape?: () => void
}

/** Keeps the focus and screen readers in a panel as long as it is there, and then gives the focus back. */
export function FocusTrapScope({ children, focusPanel = false, onEscape }: FocusTrapScopeProps) {
  const panelRef = useRef<HTMLElement>(null)
  const [opener] = useState(() => rememberOpener())
  const nodeId = useFloatingNodeId()
  const { context, refs } = useFloating({ nodeId, open: true, onOpenChange: onEscape })
  useDismiss(context, { enabled: Boolean(onEscape), outsidePress: false })

  return (
    <FloatingNode id={nodeId}>
      <FloatingFocusManager
        context={context}
        disabled={!useIsPainted()}
        initialFocus={focusPanel ? panelRef : 0}
        returnFocus={opener}
        // Popovers of the panel are drawn there, and may have the focus, too.
        getInsideElements={() => [findOverlayRoot()].filter((root) => !root.contains(panelRef.current))}
      >
        {cloneElement(children, { ref: useMergeRefs([children.props.ref, panelRef, refs.setFloating]) })}
      </FloatingFocusManager>
    </FloatingNode>
  )
}
