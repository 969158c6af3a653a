/*
 * Shows its children as a Text with fixed size, danger colour and margin.
 */
import type { ReactNode } from 'react'
import { Text } from '../base/Text'

interface ErrorTextProps {
  children?: ReactNode
  className?: string
}

export function ErrorText({ children, className }: ErrorTextProps) {
  return (
    <Text size="02" color="danger" margin="both" className={className}>
      {children}
    </Text>
  )
}
