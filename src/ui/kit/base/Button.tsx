/*
 * Puts a native `<button>` inside `BaseButton`, which uses its children as the label, and defaults
 * to a type that does not submit forms.
 */
import { memo, type ReactNode } from 'react'
import { BaseButton, type ButtonLookProps } from './BaseButton'

export interface ButtonProps extends ButtonLookProps {
  children?: ReactNode
  type?: 'button' | 'submit' | 'reset'
}

export const Button = memo(function Button({ children, type = 'button', ...props }: ButtonProps) {
  return (
    <BaseButton {...props}>
      <button type={type}>{children}</button>
    </BaseButton>
  )
})
