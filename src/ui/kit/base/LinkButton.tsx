/*
 * Gives an anchor the look and states of `BaseButton`. While it is disabled or loading, the anchor
 * gets `aria-disabled` in place of an address and a click handler, so the caller's `onClick` is
 * not run either.
 */
import type { MouseEvent, ReactNode } from 'react'
import { BaseButton, type ButtonLookProps } from './BaseButton'
import { keepOpenable, openOutside } from './open-outside'

interface LinkButtonProps extends ButtonLookProps {
  children?: ReactNode
  href?: string
  newWindow?: boolean
}

export function LinkButton({
  children,
  disabled = false,
  loading = false,
  href,
  newWindow = false,
  onClick,
  ...props
}: LinkButtonProps) {
  // An anchor knows no disabled state: without an address it leads nowhere.
  const isDead = disabled || loading
  // The caller goes first, as `openOutside` leaves an event alone whose default was prevented.
  function follow(event: MouseEvent<HTMLElement>) {
    onClick?.(event)
    openOutside(event)
  }

  return (
    <BaseButton {...props} disabled={disabled} loading={loading} focusable={!isDead && props.focusable}>
      <a
        {...(isDead ? { 'aria-disabled': true } : { href: keepOpenable(href), onClick: follow })}
        {...(newWindow && { target: '_blank', rel: 'noopener noreferrer' })}
      >
        {children}
      </a>
    </BaseButton>
  )
}
