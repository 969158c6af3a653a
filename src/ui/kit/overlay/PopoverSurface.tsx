import {
  type Alignment,
  type FloatingContext,
  FloatingFocusManager,
  type Placement,
  type Side,
} from '@floating-ui/react'
import {
  type CSSProperties,
  type HTMLAttributes,
  type Ref,
  type RefObject,
  type SyntheticEvent,
  useEffect,
} from 'react'
import { classNames } from '../base/class-names'
import { PortalTo } from '../base/PortalTo'
import { ThemeScope } from '../base/ThemeScope'
import { Caret } from './Caret'
import { usePopoverHost } from './OverlayRoot'
import styles from './PopoverSurface.module.css'

export interface PopoverLookProps {
  /** A click inside closes the panel. */
  closeOnClick?: boolean
  color?: 'default' | 'accent'
  className?: string
  /** Its `transformOrigin` is where the panel grows from, in place of the corner at the anchor. */
  style?: CSSProperties
}

interface PopoverSurfaceProps extends PopoverLookProps, Omit<HTMLAttributes<HTMLDivElement>, 'color'> {
  ref?: Ref<HTMLDivElement>
  caretRef?: RefObject<HTMLSpanElement | null>
  context: FloatingContext
  /** What gets the focus. */
  initialFocus: 'first-choice' | 'first-control' | 'none'
}

const firstChoice =
  ':is([role="menuitem"], [role="menuitemradio"], [role="menuitemcheckbox"]):not(:disabled, [aria-disabled="true"])'

const stopPropagation = (event: SyntheticEvent) => event.stopPropagation()

/** The panel of a popover; there from its opening until it has faded out. */
export function PopoverSurface({
  caretRef,
  children,
  className,
  closeOnClick = false,
  color = 'default',
  context,
  initialFocus,
  style,
  ...attributes
}: PopoverSurfaceProps) {
  const { elements, floatingStyles, middlewareData, open: isOpen, placement, refs } = context
  const panel = elements.floating

  useEffect(() => {
    if (!isOpen || !panel || initialFocus !== 'first-choice') return
    const timer = setTimeout(() => {
      const choice = panel.querySelector<HTMLElement>(firstChoice)
      choice?.focus({ preventScroll: true })
      if (panel.contains(document.activeElement)) return
      // Rows of a listbox take no focus: the list has it for them.
      const holder =
        choice?.closest<HTMLElement>('[tabindex]') ?? panel.querySelector<HTMLElement>('[tabindex]')
      holder?.focus({ preventScroll: true })
    })
    return () => clearTimeout(timer)
  }, [isOpen, panel, initialFocus])

  return (
    <PortalTo target={usePopoverHost()}>
      <FloatingFocusManager
        context={context}
        disabled={!isOpen || initialFocus === 'none'}
        initialFocus={initialFocus === 'first-choice' ? -1 : 0}
        // Screen readers still reach the page, and a press beside the panel closes it.
        modal={false}
        closeOnFocusOut={false}
      >
        <ThemeScope ref={refs.setFloating} theme="contextual" className={styles.place} style={floatingStyles}>
          {/* biome-ignore lint/a11y/noStaticElementInteractions: keeps its events from what lies around the anchor */}
          {/* biome-ignore lint/a11y/useKeyWithClickEvents: Escape closes the panel too */}
          <div
            {...attributes}
            className={classNames(
              'floating',
              styles.surface,
              styles[`color--${color}`],
              !isOpen && styles.leaving,
              className,
            )}
            style={{ transformOrigin: getTransformOrigin(placement), ...style }}
            onClick={(event) => {
              event.stopPropagation()
              // Headings and disabled rows do nothing.
              const isIdle = (event.target as Element).closest('[role="none"], [aria-disabled="true"]')
              if (closeOnClick && !isIdle) context.onOpenChange(false, event.nativeEvent)
            }}
            onPointerDown={stopPropagation}
            onContextMenu={stopPropagation}
          >
            {caretRef && <Caret ref={caretRef} placement={placement} position={middlewareData.arrow} />}
            {children}
          </div>
        </ThemeScope>
      </FloatingFocusManager>
    </PortalTo>
  )
}

/** The panel grows out of the anchor. */
function getTransformOrigin(placement: Placement) {
  const [side, alignment] = placement.split('-') as [Side, Alignment?]
  const edges =
    side === 'top' || side === 'bottom' ? { start: 'left', end: 'right' } : { start: 'top', end: 'bottom' }
  return classNames(oppositeSides[side], alignment && edges[alignment])
}

const oppositeSides = { top: 'bottom', bottom: 'top', left: 'right', right: 'left' }
