import {
  arrow,
  autoUpdate,
  FloatingNode,
  flip,
  limitShift,
  offset as moveAway,
  type OpenChangeReason,
  type Placement,
  safePolygon,
  shift,
  size,
  useClick,
  useDismiss,
  useFloating,
  useFloatingNodeId,
  useFocus,
  useHover,
  useInteractions,
  useMergeRefs,
} from '@floating-ui/react'
import {
  cloneElement,
  type HTMLProps,
  type KeyboardEvent,
  type MouseEvent,
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useId,
  useRef,
  useState,
} from 'react'
import { hasModifierKey } from '../../../model/dom/has-modifier-key'
import { endPress } from './end-press'
import { rememberOpener } from './focus-return'
import { type PopoverLookProps, PopoverSurface } from './PopoverSurface'
import { Tooltip } from './Tooltip'
import { findFirstStop, staysInside } from './tab-order'
import { useCloseKeyClaim } from './use-close-key-claim'
import { useExit } from './use-exit'

export interface PopoverProps extends PopoverLookProps {
  /** The anchor. */
  button: ReactElement<HTMLProps<Element>>
  children: ReactNode
  isOpen?: boolean
  onOpenChange: (isOpen: boolean, event?: Event, reason?: OpenChangeReason) => void
  /** `none` leaves opening and closing to the owner. */
  trigger?: 'click' | 'focus' | 'hover' | 'none'
  placement?: Placement
  offset?: number
  caret?: boolean
  /** What the panel holds: a `listbox` is a menu, and its first choice gets the focus. */
  role?: 'listbox' | 'dialog' | 'combobox'
  /** Asked before a press outside or Escape closes the panel; false keeps it open. */
  onDismissOutside?: (event: Event) => boolean
  /** The focus stays on the page. */
  disableFocus?: boolean
  /** As wide as the anchor. */
  fullWidth?: boolean
  /** False leaves the panel where it opened, whatever moves below it. */
  shouldAutoUpdate?: boolean
  /** The panel is in the window even while its anchor is scrolled out of it. */
  staysInWindow?: boolean
  tooltipContent?: ReactNode
  tooltipPlacement?: Placement
  /** The anchor's element. */
  ref?: Ref<Element>
}

const popupKinds = { listbox: 'menu', dialog: 'dialog', combobox: 'listbox' } as const

/** A panel beside its anchor. Its owner decides whether it is open. */
export function Popover({
  button,
  children,
  isOpen = false,
  onOpenChange,
  trigger = 'click',
  placement = 'bottom',
  caret = false,
  offset = caret ? 10 : 0,
  role = 'listbox',
  onDismissOutside,
  disableFocus = false,
  fullWidth = false,
  shouldAutoUpdate = true,
  staysInWindow = false,
  tooltipContent,
  tooltipPlacement,
  ref,
  ...surfaceProps
}: PopoverProps) {
  const surfaceRef = useRef<HTMLDivElement>(null)
  const caretRef = useRef<HTMLSpanElement>(null)
  const [isDrawn, setIsDrawn] = useState(isOpen)
  if (isOpen && !isDrawn) setIsDrawn(true)
  useExit(isDrawn && !isOpen, surfaceRef, () => setIsDrawn(false))
  useCloseKeyClaim(isOpen && trigger !== 'none')

  const isHoverable = trigger === 'hover'
  const opensOnFocus = trigger === 'focus' || isHoverable
  const nodeId = useFloatingNodeId()
  const { context, refs } = useFloating({
    nodeId,
    open: isOpen,
    onOpenChange(willOpen, event, reason) {
      if (willOpen === isOpen) return
      const isDismissed = reason === 'outside-press' || reason === 'escape-key'
      if (event && isDismissed && onDismissOutside?.(event) === false) return
      // Who has not asked for the panel means what they press.
      if (reason === 'outside-press' && !disableFocus) endPress()
      if (opensOnFocus && !willOpen && surfaceRef.current?.contains(document.activeElement)) focusAnchor()
      onOpenChange(willOpen, event, reason)
    },
    placement,
    // The surface has a use for transforms itself.
    transform: false,
    middleware: [
      moveAway(offset),
      // Beside the anchor a phone often has no room at all; above and below it, the panel can be shifted into view.
      flip({ fallbackAxisSideDirection: /^(left|right)/.test(placement) ? 'end' : 'none' }),
      measure,
      fullWidth && takeAnchorWidth,
      shift({ padding: 8, crossAxis: staysInWindow, limiter: limitShift({ crossAxis: !staysInWindow }) }),
      caret && arrow({ element: caretRef, padding: 16 }),
    ],
    whileElementsMounted: shouldAutoUpdate ? autoUpdate : undefined,
  })

  const { getReferenceProps, getFloatingProps } = useInteractions([
    useClick(context, {
      // A finger can't hover.
      enabled: trigger === 'click' || isHoverable,
      ignoreMouse: isHoverable,
      keyboardHandlers: false,
    }),
    useFocus(context, { enabled: opensOnFocus }),
    useHover(context, {
      enabled: isHoverable,
      mouseOnly: true,
      delay: { open: 300 },
      handleClose: safePolygon({ blockPointerEvents: true }),
    }),
    useDismiss(context, { enabled: trigger !== 'none', capture: true }),
  ])

  useEffect(() => {
    if (isOpen) rememberOpener(refs.domReference.current)
  }, [isOpen, refs])

  function focusAnchor() {
    const { current: anchorElement } = refs.domReference
    if (anchorElement instanceof HTMLElement) anchorElement.focus({ preventScroll: true })
  }

  /** The focus has opened the panel, and stayed on the anchor: the tab key leads on into the panel. */
  function enterPanel(event: KeyboardEvent<Element>) {
    if (!opensOnFocus || !isOpen || event.key !== 'Tab' || event.shiftKey || hasModifierKey(event)) return
    const stop = surfaceRef.current && findFirstStop(surfaceRef.current)
    if (!stop) return
    event.preventDefault()
    stop.focus({ preventScroll: true })
  }

  /** The panel is drawn at the end of the document: who leaves it by the tab key goes on from the anchor. */
  function goOnFromAnchor(event: KeyboardEvent<HTMLElement>) {
    const { currentTarget: panel, key, nativeEvent, shiftKey, target } = event
    if (key !== 'Tab' || hasModifierKey(event) || !(target instanceof Element)) return
    if (!panel.contains(target) || staysInside(panel, target, shiftKey)) return
    focusAnchor()
    if (trigger !== 'none') onOpenChange(false, nativeEvent)
  }

  /** While the panel fades away, the second click of a double click would choose once more. */
  function ignoreRepeated(event: MouseEvent) {
    if (!isOpen && event.detail > 1) event.stopPropagation()
  }

  const generatedId = useId()
  const anchorId = button.props.id ?? generatedId
  const surfaceId = `${anchorId}-popover`
  const anchor = cloneElement(
    button,
    getReferenceProps({
      ...button.props,
      ref: useMergeRefs([button.props.ref, ref, refs.setReference]),
      id: anchorId,
      'aria-expanded': isOpen,
      'aria-haspopup': popupKinds[role],
      'aria-controls': isOpen ? surfaceId : undefined,
      onClick(event) {
        button.props.onClick?.(event)
        if (trigger === 'click') event.stopPropagation()
      },
      onKeyDown(event) {
        button.props.onKeyDown?.(event)
        enterPanel(event)
      },
    }),
  )

  return (
    <FloatingNode id={nodeId}>
      {tooltipContent ? (
        <Tooltip content={tooltipContent} placement={tooltipPlacement} disabled={isOpen}>
          {/* A disabled button hears of no pointer. */}
          {button.props.disabled ? <span style={{ display: 'inline-flex' }}>{anchor}</span> : anchor}
        </Tooltip>
      ) : (
        anchor
      )}
      {isDrawn && (
        <PopoverSurface
          {...surfaceProps}
          {...getFloatingProps({ onClickCapture: ignoreRepeated, onKeyDown: goOnFromAnchor })}
          {...(role === 'dialog' && { role, 'aria-labelledby': anchorId })}
          ref={surfaceRef}
          id={surfaceId}
          caretRef={caret ? caretRef : undefined}
          context={context}
          initialFocus={disableFocus ? 'none' : getInitialFocus(trigger, role)}
        >
          {children}
        </PopoverSurface>
      )}
    </FloatingNode>
  )
}

function getInitialFocus(trigger: PopoverProps['trigger'], role: PopoverProps['role']) {
  if (trigger === 'focus' || trigger === 'hover') return 'none'
  return trigger === 'click' && role === 'listbox' ? 'first-choice' : 'first-control'
}

/** For the panel's style sheet: the width of the anchor, and how much height the screen has left for the panel. */
const measure = size({
  padding: 8,
  apply({ availableHeight, elements, rects }) {
    // The larger side of the anchor has at least this much: a panel that grows beyond the smaller one moves there.
    const half = (innerHeight - rects.reference.height) / 2 - 20
    elements.floating.style.setProperty('--anchor-width', `${rects.reference.width}px`)
    elements.floating.style.setProperty('--room', `${Math.max(availableHeight, half)}px`)
  },
})

const takeAnchorWidth = size({
  apply({ elements, rects }) {
    elements.floating.style.width = `${rects.reference.width}px`
  },
})
