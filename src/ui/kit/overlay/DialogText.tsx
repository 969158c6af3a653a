/*
 * Renders a `Text` in the size of dialogs, in the secondary colour unless `primary` is set.
 */
import { Text, type TextProps } from '../base/Text'

/**
 * Translates a margin named by the missing side into the side that is left: `no-top` becomes
 * `bottom`.
 */
const textMargins = { none: 'none', 'no-top': 'bottom', 'no-bottom': 'top', both: 'both' } as const

interface DialogTextProps extends Omit<TextProps, 'color' | 'margin' | 'size'> {
  margin?: keyof typeof textMargins
  primary?: boolean
}

export function DialogText({ margin = 'none', primary = false, ...props }: DialogTextProps) {
  return <Text {...props} size="02" color={primary ? 'primary' : 'secondary'} margin={textMargins[margin]} />
}
