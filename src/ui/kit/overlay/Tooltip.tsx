import {
  arrow,
  autoUpdate,
  FloatingNode,
  flip,
  limitShift,
  offset as moveAway,
  type Placement,
  safePolygon,
  shift,
  useClick,
  useDismiss,
  useFloating,
  useFloatingNodeId,
  useFloatingTree,
  useFocus,
  useHover,
  useInteractions,
  useMergeRefs,
  useRole,
} from '@floating-ui/react'
import {
  cloneElement,
  type HTMLProps,
  type ReactElement,
  type ReactNode,
  useEffect,
  useRef,
  useState,
} from 'react'
import { classNames } from '../base/class-names'
import { PortalTo } from '../base/PortalTo'
import { ThemeScope } from '../base/ThemeScope'
import { Caret } from './Caret'
import { findOverlayRoot } from './OverlayRoot'
import styles from './Tooltip.module.css'
import { useCloseKeyClaim } from './use-close-key-claim'

export interface TooltipProps {
  /** The anchor. */
  children: ReactElement<HTMLProps<Element>>
  content: ReactNode
  placement?: Placement
  offset?: number
  color?: 'dark' | 'light'
  /** `large-width` takes what room there is. */
  width?: 'content-width' | 'large-width'
  /** The pointer may move into it, for links and buttons there. */
  hoverable?: boolean
  keepOpen?: boolean
  disabled?: boolean
  className?: string
}

/**
 * Says more about its anchor while the pointer rests there or the keyboard has led there.
 * A tap opens it too, unless the anchor has a use for the tap itself.
 */
export function Tooltip({
  children: anchor,
  content,
  placement: wishedPlacement = 'top',
  offset = 10,
  color = 'dark',
  width = 'content-width',
  hoverable = false,
  keepOpen = false,
  disabled = false,
  className,
}: TooltipProps) {
  const [isOpen, setIsOpen] = useState(false)
  // While it is disabled no event closes it, so it would show again when that ends.
  if (disabled && isOpen) setIsOpen(false)
  const caretRef = useRef(null)
  const nodeId = useFloatingNodeId()
  const { context, floatingStyles, middlewareData, placement, refs } = useFloating({
    nodeId,
    open: !disabled && (isOpen || keepOpen),
    onOpenChange: setIsOpen,
    placement: wishedPlacement,
    middleware: [
      moveAway(offset),
      flip({ fallbackAxisSideDirection: 'start' }),
      shift({ padding: 8, limiter: limitShift() }),
      arrow({ element: caretRef, padding: 12 }),
    ],
    whileElementsMounted: autoUpdate,
  })
  const enabled = !disabled
  const { getReferenceProps, getFloatingProps } = useInteractions([
    useHover(context, {
      enabled,
      mouseOnly: true,
      move: false,
      delay: { open: hoverable ? 300 : 150 },
      restMs: 250,
      handleClose: hoverable ? safePolygon() : null,
    }),
    useFocus(context, { enabled }),
    useClick(context, {
      enabled: enabled && !anchor.props.onClick && !anchor.props.href,
      ignoreMouse: true,
      keyboardHandlers: false,
      toggle: false,
    }),
    useDismiss(context, { enabled }),
    useRole(context, { enabled, role: 'tooltip' }),
  ])
  useCloseKeyClaim(isOpen && enabled)

  const { onClick, ...anchorProps } = getReferenceProps({
    ...anchor.props,
    ref: useMergeRefs([anchor.props.ref, refs.setReference]),
  }) as HTMLProps<Element>

  const { events } = useFloatingTree() ?? {}
  useEffect(() => {
    const hide = () => setIsOpen(false)
    events?.on(HIDE_EVENT, hide)
    return () => events?.off(HIDE_EVENT, hide)
  }, [events])

  return (
    <FloatingNode id={nodeId}>
      {cloneElement(anchor, {
        ...anchorProps,
        // `onClick` would make a button of an anchor that is none, and hear the taps on buttons within it.
        ...(anchor.props.onClick ? { onClick } : { onClickCapture: onClick }),
      })}
      {context.open && (
        <PortalTo target={findOverlayRoot()}>
          <ThemeScope
            {...getFloatingProps()}
            ref={refs.setFloating}
            theme={color === 'dark' ? 'dark' : 'contextual'}
            className={classNames(styles.tooltip, styles[color], styles[width], className)}
            style={floatingStyles}
          >
            <Caret ref={caretRef} placement={placement} position={middlewareData.arrow} />
            {content}
          </ThemeScope>
        </PortalTo>
      )}
    </FloatingNode>
  )
}

const HIDE_EVENT = 'hidetooltips'

/** For what leads elsewhere from within a tooltip. */
export function useTooltipControl() {
  const tree = useFloatingTree()
  return { hideTooltip: () => tree?.events.emit(HIDE_EVENT) }
}
