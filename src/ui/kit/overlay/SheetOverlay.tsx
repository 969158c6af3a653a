import type { ReactNode, Ref } from 'react'
import { classNames } from '../base/class-names'
import { ThemeScope } from '../base/ThemeScope'
import { FocusTrapScope } from './FocusTrapScope'
import { ignoreWhileMoving } from './ignore-while-moving'
import styles from './SheetOverlay.module.css'

export interface SheetOverlayProps {
  children: ReactNode
  className?: string
  isClosing?: boolean
  /** Asked for by a tap beside the sheet. */
  onClose: () => void
  ref?: Ref<HTMLDivElement>
  /** Where a finger holds the sheet. */
  transform?: string
  'aria-label'?: string
  'aria-labelledby'?: string
}

/** A sheet at the foot of the screen, over a dimmed page. */
export function SheetOverlay({
  children,
  className,
  isClosing = false,
  onClose,
  ref,
  transform,
  ...labels
}: SheetOverlayProps) {
  return (
    <ThemeScope theme="contextual" className={classNames(styles.layer, isClosing && styles.closing)}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: a place to tap beside the sheet, not a control */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: drawers close by their own key */}
      <div
        className={styles.overlay}
        onClickCapture={ignoreWhileMoving}
        onClick={(event) => {
          event.stopPropagation()
          onClose()
        }}
      />
      <FocusTrapScope focusPanel>
        <div
          {...labels}
          ref={ref}
          role="dialog"
          tabIndex={-1}
          className={classNames('floating', styles.sheet, className)}
          style={transform ? { transform, transition: 'none' } : undefined}
          onClickCapture={ignoreWhileMoving}
        >
          <div className={styles.grip} />
          {children}
        </div>
      </FocusTrapScope>
    </ThemeScope>
  )
}
