import type { MouseEvent, ReactNode } from 'react'
import { BaseButton, type ButtonLookProps } from './BaseButton'
import { openOutside } from './open-outside'

interface LinkButtonProps extends ButtonLookProps {
  children?: ReactNode
  href?: string
  newWindow?: boolean
}

export function LinkButton({
  children,
  disabled = false,
  href,
  newWindow = false,
  onClick,
  ...props
}: LinkButtonProps) {
  function follow(event: MouseEvent<HTMLElement>) {
    onClick?.(event)
    openOutside(event)
  }

  return (
    <BaseButton {...props} disabled={disabled} focusable={!disabled && props.focusable}>
      <a
        {...(disabled ? { 'aria-disabled': true } : { href, onClick: follow })}
        {...(newWindow && { target: '_blank', rel: 'noopener noreferrer' })}
      >
        {children}
      </a>
    </BaseButton>
  )
}
