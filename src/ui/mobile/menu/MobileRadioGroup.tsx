import { Children, cloneElement, isValidElement, type KeyboardEvent, type ReactNode } from 'react'
import { classNames } from '../../kit/base/class-names'
import type { RadioProps } from '../../kit/form/Radio'
import { RadioGroup } from '../../kit/form/RadioGroup'
import './MobileRadioGroup.css'

interface MobileRadioGroupProps<Value> {
  'aria-label'?: string
  'aria-labelledby'?: string
  /** Radios. */
  children?: ReactNode
  /**
   * Closes what the group stands in, at every choice, also of what is chosen already. By themselves the arrow keys
   * choose at every step; then they only lead to a radio, and the space bar and Enter choose it.
   */
  closeOnChoice?: () => void
  name: string
  /** Hears of another choice, not of the same one again. */
  onChange?: (value: Value) => void
  selectedValue?: Value
}

/** Radios drawn as rows of a menu. */
export function MobileRadioGroup<Value>({ children, closeOnChoice, ...props }: MobileRadioGroupProps<Value>) {
  return (
    <RadioGroup {...props} className="MobileRadioGroup" gap="none">
      {Children.map(
        children,
        (radio) =>
          isValidElement<RadioProps>(radio) &&
          cloneElement(radio, {
            className: classNames('MobileRadioGroup__radio', radio.props.className),
            ...(closeOnChoice && { onClick: closeOnChoice, onKeyDown: moveFocus }),
          }),
      )}
    </RadioGroup>
  )
}

const steps: Partial<Record<string, number>> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 }

function moveFocus(event: KeyboardEvent<HTMLInputElement>) {
  const radio = event.currentTarget
  // By itself the space bar does nothing on the radio that is chosen already.
  if (event.key === 'Enter' || event.key === ' ') {
    event.preventDefault()
    radio.click()
  }
  const step = steps[event.key]
  if (!step) return
  event.preventDefault()
  const radios = [...(radio.closest('.MobileRadioGroup')?.querySelectorAll('input') ?? [])]
  radios.at((radios.indexOf(radio) + step) % radios.length)?.focus()
}
