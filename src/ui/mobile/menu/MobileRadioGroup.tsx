import { Children, cloneElement, isValidElement, type ReactNode } from 'react'
import { classNames } from '../../kit/base/class-names'
import { RadioGroup } from '../../kit/form/RadioGroup'
import './MobileRadioGroup.css'

interface MobileRadioGroupProps<Value> {
  'aria-label'?: string
  'aria-labelledby'?: string
  /** Radios. */
  children?: ReactNode
  name: string
  /** Hears of another choice, not of the same one again. */
  onChange?: (value: Value) => void
  selectedValue?: Value
}

/** Radios drawn as rows of a menu. */
export function MobileRadioGroup<Value>({ children, ...props }: MobileRadioGroupProps<Value>) {
  return (
    <RadioGroup {...props} className="MobileRadioGroup" gap="none">
      {Children.map(
        children,
        (radio) =>
          isValidElement<{ className?: string }>(radio) &&
          cloneElement(radio, { className: classNames('MobileRadioGroup__radio', radio.props.className) }),
      )}
    </RadioGroup>
  )
}
