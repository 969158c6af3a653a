/*
 * Turns a row of toggle buttons into one choice, or several. Each child is cloned with its role,
 * its selected state looked up by its `value`, and a handler that adds this value to the report.
 * The selection stays with the caller, who has to work out the next set from the value and the
 * flag.
 */
import { Children, cloneElement, isValidElement, type ReactNode, useId } from 'react'
import { classNames } from '../base/class-names'
import { Flex } from '../base/Flex'
import type { ToggleButtonProps } from './ToggleButton'
import styles from './ToggleGroup.module.css'

interface ToggleGroupProps<Value> {
  /** `ToggleButton`s, each with a value. */
  children?: ReactNode
  /** One value, or a set of them. */
  selectedValue?: Value | ReadonlySet<Value>
  onChange: (value: Value, isSelected: boolean) => void
  /** Several may be selected at a time. */
  multiSelect?: boolean
  /**
   * For buttons that do not set their own.
   */
  muted?: boolean
  /** The buttons touch. */
  segmented?: boolean
  fullWidth?: boolean
  'aria-label'?: string
  className?: string
}

export function ToggleGroup<Value>({
  children,
  selectedValue,
  onChange,
  multiSelect = false,
  muted = false,
  segmented = false,
  fullWidth = false,
  className,
  ...labels
}: ToggleGroupProps<Value>) {
  // Radios with the same name exclude each other and share the arrow keys. A generated one keeps
  // two groups on a page apart.
  const name = useId()
  // One lookup then serves both forms. With no selection the set holds undefined, which matches no
  // button that has a value.
  const selection = selectedValue instanceof Set ? selectedValue : new Set([selectedValue])
  return (
    <Flex
      {...labels}
      role={multiSelect ? 'group' : 'radiogroup'}
      align="stretch"
      justify={fullWidth ? 'space-between' : 'start'}
      gap={segmented ? 'none' : 's'}
      wrap={!segmented}
      fullWidth={fullWidth}
      className={className}
    >
      {Children.toArray(children).map(
        (child) =>
          isValidElement<ToggleButtonProps>(child) &&
          cloneElement(child, {
            ...(multiSelect ? { role: 'checkbox', showSelectedHover: true } : { role: 'radio', name }),
            selected: selection.has(child.props.value),
            muted: child.props.muted ?? muted,
            // Replaces an `onChange` of the child's own, which is never called inside a group.
            onChange: (isSelected) => onChange(child.props.value as Value, isSelected),
            className: classNames(
              child.props.className,
              fullWidth && styles.grow,
              segmented && styles.segment,
            ),
          }),
      )}
    </Flex>
  )
}
