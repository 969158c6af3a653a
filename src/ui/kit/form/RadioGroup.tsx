import { Children, cloneElement, isValidElement, type ReactNode, useId } from 'react'
import { classNames } from '../base/class-names'
import { Flex, type FlexProps } from '../base/Flex'
import { joinIds } from './join-ids'
import styles from './RadioGroup.module.css'

export interface RadioGroupProps<Value>
  extends Pick<
    FlexProps,
    'aria-describedby' | 'aria-label' | 'aria-labelledby' | 'className' | 'gap' | 'role' | 'tagName'
  > {
  /** Radios, or other elements with a value of their own. */
  children?: ReactNode
  name: string
  selectedValue?: Value
  /** Hears of another choice, not of the same one again. */
  onChange?: (value: Value) => void
  horizontal?: boolean
  required?: boolean
}

/** What the group gives to each element in it. */
interface ChoiceProps<Value> {
  value: Value
  name?: string
  required?: boolean
  selected?: boolean
  onChange?: () => void
  'aria-describedby'?: string
}

export function RadioGroup<Value>({
  children,
  name,
  selectedValue,
  onChange,
  horizontal = false,
  gap = horizontal ? 'l' : 's',
  required = false,
  role = 'radiogroup',
  className,
  'aria-describedby': describedBy,
  ...attributes
}: RadioGroupProps<Value>) {
  // Radios of one name are one group in the whole document, and pages below this one may have the same.
  const ownName = `${name}-${useId()}`
  return (
    <Flex
      {...attributes}
      role={role}
      align="start"
      direction={horizontal ? 'row' : 'column'}
      gap={gap}
      className={classNames(styles.group, className)}
      aria-describedby={describedBy}
    >
      {Children.toArray(children).map(
        (child) =>
          isValidElement<ChoiceProps<Value>>(child) &&
          cloneElement(child, {
            'aria-describedby': joinIds(describedBy, child.props['aria-describedby']),
            name: ownName,
            required,
            selected: child.props.value === selectedValue,
            onChange: () => {
              if (child.props.value !== selectedValue) onChange?.(child.props.value)
            },
          }),
      )}
    </Flex>
  )
}
