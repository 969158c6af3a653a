import { type AllHTMLAttributes, createElement, type KeyboardEvent, type Ref } from 'react'
import { classNames } from './class-names'
import { FocusRing } from './FocusRing'
import styles from './MockButton.module.css'
import { type ElementName, focusRingPlacement } from './scales'

export interface MockButtonProps extends AllHTMLAttributes<HTMLElement> {
  ref?: Ref<HTMLElement>
  tagName?: ElementName
  /** The one key that presses it. */
  activationKey?: string
  importance?: keyof typeof focusRingPlacement
  danger?: boolean
}

/** Gives any element the behaviour and the focus ring of a button; without `onClick` it is none. */
export function MockButton({
  tagName = 'div',
  onClick,
  activationKey = 'Enter',
  importance,
  danger = false,
  role = 'button',
  onKeyDown,
  className,
  ...attributes
}: MockButtonProps) {
  function pressByKey(event: KeyboardEvent<HTMLElement>) {
    onKeyDown?.(event)
    // Keys pressed in a control inside it are that control's.
    if (event.key !== activationKey || event.target !== event.currentTarget) return
    // Otherwise the key would also scroll the page, or write into a field that the click focuses.
    event.preventDefault()
    event.currentTarget.click()
  }

  return (
    <FocusRing
      color={danger ? 'danger' : 'default'}
      placement={importance && focusRingPlacement[importance]}
      focusVisibleClass="MockButton--focus-visible"
    >
      {createElement(tagName, {
        ...attributes,
        className: classNames(
          onClick && styles.clickable,
          (importance === 'secondary' || importance === 'tertiary') && styles.framed,
          className,
        ),
        ...(onClick && { role, tabIndex: attributes.tabIndex ?? 0, onClick, onKeyDown: pressByKey }),
      })}
    </FocusRing>
  )
}
