/*
 * Shows its children in a tooltip on a small button that bears only a help glyph. As there is no
 * visible label, the button gets its name from `aria-label`.
 */
import type { ReactNode } from 'react'
import { Help, Icon, type IconColor } from '../../icons'
import { Button } from '../base/Button'
import { classNames } from '../base/class-names'
import styles from './HoverHelp.module.css'
import { Tooltip } from './Tooltip'

interface HoverHelpProps {
  /** What the help says. */
  children: ReactNode
  /** The glyph's colour. */
  importance?: IconColor
  /**
   * Only picks a class, such as `size--large`; the `Button` itself is `small` in each case.
   */
  size?: 'small' | 'medium' | 'large'
  className?: string
}

/**
 * The glyph takes `importance` as its colour directly, while the label knows two cases: `primary`
 * stays, and whatever else is given becomes `default`.
 */
export function HoverHelp({ children, importance = 'secondary', size = 'small', className }: HoverHelpProps) {
  return (
    <Tooltip hoverable content={children}>
      <Button
        importance="tertiary"
        size="small"
        labelColor={importance === 'primary' ? 'primary' : 'default'}
        aria-label="Help"
        className={classNames(styles[`size--${size}`], className)}
        iconStart={<Icon glyph={Help} color={importance} />}
      />
    </Tooltip>
  )
}
