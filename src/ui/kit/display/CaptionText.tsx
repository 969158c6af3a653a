/*
 * Presets `Text` as a small block for captions, tertiary in colour unless told otherwise.
 */
import type { ReactNode } from 'react'
import { Text, type TextProps } from '../base/Text'

interface CaptionTextProps extends Pick<TextProps, 'className' | 'color' | 'id'> {
  centered?: boolean
  children: ReactNode
}

export function CaptionText({ centered = false, color = 'tertiary', ...props }: CaptionTextProps) {
  // The fixed props follow the spread and so win. Setting `marginTop` also makes `Text` leave out
  // its older margin class.
  return (
    <Text
      {...props}
      tagName="div"
      size="04"
      color={color}
      marginTop={200}
      align={centered ? 'center' : undefined}
    />
  )
}
