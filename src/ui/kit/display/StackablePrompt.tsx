import { Children, type ReactNode } from 'react'
import { AI, BlueskySign, Board, Icon, RedditSign, TwitterSign } from '../../icons'
import { addClass, type Classed } from '../base/add-class'
import { ButtonRow } from '../base/ButtonRow'
import { classNames } from '../base/class-names'
import { Text } from '../base/Text'
import styles from './StackablePrompt.module.css'

const glyphs = {
  bluesky: { glyph: BlueskySign, color: 'bluesky' },
  board: { glyph: Board, color: 'accent' },
  ixo: { glyph: AI, color: 'accent' },
  reddit: { glyph: RedditSign, color: 'reddit' },
  twitter: { glyph: TwitterSign, color: 'twitter' },
} as const

interface StackablePromptProps {
  buttons?: Classed[]
  children: ReactNode
  className?: string
  hideIcon?: boolean
  /** In place of the type's glyph. A phone has no room for either. */
  specialIcon?: Classed
  /** Whose colour the bar has. */
  type?: keyof typeof glyphs
}

/** What the app asks or tells the reader about an article, beside a coloured bar. */
export function StackablePrompt({
  buttons = [],
  children,
  className,
  hideIcon = false,
  specialIcon,
  type = 'ixo',
}: StackablePromptProps) {
  return (
    <div className={classNames(styles.prompt, styles[`type--${type}`], className)}>
      <div className={styles.decoration}>
        {!hideIcon && addClass(specialIcon ?? <Icon {...glyphs[type]} />, styles.glyph)}
        <div className={styles.bar} />
      </div>
      <Text tagName="div" size="02" color="primary">
        {children}
      </Text>
      {buttons.length > 0 && (
        <ButtonRow wrap className={styles.buttons}>
          {Children.map(buttons, (button) => addClass(button, styles.button))}
        </ButtonRow>
      )}
    </div>
  )
}
