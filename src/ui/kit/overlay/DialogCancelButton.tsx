/*
 * Lets a button deep in a dialog close it: `DialogModal` provides its `onClose` through the
 * context, and the button calls that on a click.
 */
import { createContext, useContext } from 'react'
import { Button, type ButtonProps } from '../base/Button'

/** What closes the dialog around. */
export const DialogCloseContext = createContext<(() => void) | undefined>(undefined)

/**
 * The fixed props follow the spread, so an `onClick` or `size` from the caller has no effect.
 */
export function DialogCancelButton({ label = 'Cancel', ...props }: ButtonProps) {
  return (
    <Button
      {...props}
      importance="secondary"
      size="medium"
      label={label}
      onClick={useContext(DialogCloseContext)}
    />
  )
}
