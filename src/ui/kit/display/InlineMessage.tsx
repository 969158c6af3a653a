/*
 * Sets a notice beside a glyph, with one colour name choosing the glyph, the text colour and the
 * background class.
 */
import type { ReactElement, ReactNode } from 'react'
import { Icon, Idea, Info, MarkRead, Warning } from '../../icons'
import { classNames } from '../base/class-names'
import { Flex, type FlexProps } from '../base/Flex'
import { Text } from '../base/Text'
import styles from './InlineMessage.module.css'

/**
 * The keys are also the allowed values of the color prop, so a new kind starts here; with a
 * background it also looks up a class of that name in the stylesheet.
 */
const glyphs = {
  accent: MarkRead,
  black: Info,
  danger: Warning,
  notification: Idea,
  warning: Warning,
}

interface InlineMessageProps extends Pick<FlexProps, 'align' | 'className' | 'id'> {
  background?: boolean
  children: ReactNode
  color?: keyof typeof glyphs
  /** In place of the colour's own glyph. */
  icon?: ReactElement
  small?: boolean
}

/** A short notice behind a glyph that tells of what kind it is. */
export function InlineMessage({
  background = false,
  children,
  className,
  color = 'black',
  icon,
  small = false,
  ...props
}: InlineMessageProps) {
  // Black is no colour of its own for the parts: its glyph is tertiary, or secondary on a
  // background. Other kinds pass their name on, so "danger" colours the glyph and the text, but on
  // a background the text is always primary.
  const isBlack = color === 'black'
  const quietColor = background ? 'secondary' : 'tertiary'
  const textColor = isBlack ? 'tertiary' : color
  return (
    <Flex
      {...props}
      inline
      gap={300}
      className={classNames(
        background && styles.background,
        background && styles[`background--${color}`],
        small && styles.small,
        className,
      )}
    >
      {icon ?? <Icon glyph={glyphs[color]} color={isBlack ? quietColor : color} tiny={small} fromUI />}
      <Text
        tagName="div"
        size={small ? '04' : '02'}
        color={background ? 'primary' : textColor}
        className={styles.text}
      >
        {children}
      </Text>
    </Flex>
  )
}
