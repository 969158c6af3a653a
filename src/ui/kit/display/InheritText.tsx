import { memo } from 'react'
import { Text, type TextProps } from '../base/Text'

/** Takes colour and size from what is around it. */
export const InheritText = memo(function InheritText(props: Omit<TextProps, 'color' | 'size'>) {
  return <Text {...props} color="inherit" size="inherit" />
})
