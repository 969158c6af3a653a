/*
 * Draws a slider from plain layers and lays a native range input among them, so that the browser
 * handles the dragging and the keys. The value belongs to the caller: a move is passed on as a
 * number, and the filled part changes when the new `value` comes back. Attributes without a use
 * here, `onTouchStart` among them, go straight to the input.
 */
import type { AriaAttributes, TouchEventHandler } from 'react'
import { FocusVisible } from '../base/FocusVisible'
import styles from './StepSlider.module.css'

interface StepSliderProps extends AriaAttributes {
  value: number
  onChange: (value: number) => void
  min?: number
  max?: number
  step?: number
  /** Marks each step on the track. */
  showSteps?: boolean
  /** For a drawer around it, which must not follow the finger meanwhile. */
  onTouchStart?: TouchEventHandler<HTMLInputElement>
  /** Also when the phone takes the touch away. */
  onTouchEnd?: TouchEventHandler<HTMLInputElement>
}

export function StepSlider({
  value,
  onChange,
  min = 1,
  max = 10,
  step = 1,
  showSteps = true,
  onTouchEnd,
  ...attributes
}: StepSliderProps) {
  // With the defaults this gives (10 - 1) / 1 + 1 = 10 marks, from 1 to 10. A step of 2 gives 5.5,
  // which `Array.from` cuts to 5: 1, 3, 5, 7 and 9.
  const steps = Array.from({ length: (max - min) / step + 1 }, (_, index) => min + index * step)
  return (
    <div className={styles.slider}>
      <div className={styles.track} />
      <div className={styles.filled} style={{ width: `${((value - min) / (max - min)) * 100}%` }} />
      {showSteps && (
        <div className={styles.steps}>
          {steps.map((stepValue) => (
            <span key={stepValue} />
          ))}
        </div>
      )}
      <FocusVisible focusVisibleClass={styles.focusVisible}>
        <input
          {...attributes}
          type="range"
          className={styles.input}
          min={min}
          max={max}
          step={step}
          value={value}
          onChange={(event) => onChange(event.target.valueAsNumber)}
          onTouchEnd={onTouchEnd}
          onTouchCancel={onTouchEnd}
        />
      </FocusVisible>
    </div>
  )
}
