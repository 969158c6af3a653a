import { cloneElement, type FocusEvent, type ReactElement, useState } from 'react'
import { classNames } from './class-names'
import { isUsingKeyboard } from './input-kind'

export interface FocusableProps {
  className?: string
  onFocus?: (event: FocusEvent<HTMLElement>) => void
  onBlur?: (event: FocusEvent<HTMLElement>) => void
}

export interface FocusVisibleProps {
  children: ReactElement<FocusableProps>
  className?: string
  /** Added while the focus came by keyboard. */
  focusVisibleClass?: string
  onFocusVisible?: (isVisible: boolean) => void
}

/** Focus that has been shown already: of elements within each other only the innermost shows it. */
const shownFocus = new WeakSet<Event>()

export function FocusVisible({ children, className, focusVisibleClass, onFocusVisible }: FocusVisibleProps) {
  const [isFocusVisible, setIsFocusVisible] = useState(false)
  const { props } = children
  return cloneElement(children, {
    className: classNames(props.className, className, isFocusVisible && focusVisibleClass),
    onFocus(event) {
      // A focus trap may have moved the focus on already, and then no blur event follows.
      const isHere = event.target === document.activeElement
      const isVisible = isHere && isUsingKeyboard() && !shownFocus.has(event.nativeEvent)
      shownFocus.add(event.nativeEvent)
      setIsFocusVisible(isVisible)
      if (isVisible) onFocusVisible?.(true)
      props.onFocus?.(event)
    },
    onBlur(event) {
      setIsFocusVisible(false)
      onFocusVisible?.(false)
      props.onBlur?.(event)
    },
  })
}
