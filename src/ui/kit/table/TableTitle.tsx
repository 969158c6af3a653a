/*
 * Draws a title as a link, a button or plain text, with an optional button to open the same thing
 * and an icon or badge after it. `href` is tested before `onClick`, and the open button follows
 * the same choice, so both lead to the same place. The children are not named here: they travel in
 * `...props` to whichever element is drawn.
 */
import { cloneElement, type ReactElement, type ReactNode } from 'react'
import { Icon, type IconProps, OpenOutside } from '../../icons'
import { Button } from '../base/Button'
import { ButtonLink } from '../base/ButtonLink'
import { classNames } from '../base/class-names'
import { Link, type LinkProps } from '../base/Link'
import { LinkButton } from '../base/LinkButton'
import { StrongText } from '../base/Text'
import { TableCellSlot } from './TableCellSlot'
import styles from './TableTitle.module.css'

interface TableTitleProps extends Pick<LinkProps, 'aria-label' | 'className' | 'title'> {
  badge?: ReactElement<{ className?: string; size?: string }>
  children?: ReactNode
  /** Takes precedence over `onClick`. */
  href?: string
  icon?: ReactElement<Partial<IconProps>>
  muted?: boolean
  onClick?: () => void
  /**
   * Has no effect on a title without `href` and `onClick`, as there is nothing to open.
   */
  showOpenButton?: boolean
  verticalAlign?: 'top' | 'center'
}

/** What the thing of a row is called, and the way to it. */
export function TableTitle({
  badge,
  className,
  href,
  icon,
  muted = false,
  onClick,
  showOpenButton = false,
  verticalAlign = 'top',
  ...props
}: TableTitleProps) {
  // Shared by the link and the button so that they look alike. Plain text doesn't use it: it takes
  // only the rest of the props and the caller's class, and is "primary" instead of "secondary"
  // when not muted.
  const look = {
    ...props,
    bold: true,
    color: muted ? 'tertiary' : 'secondary',
    underline: 'hover',
    className: classNames(styles.link, className),
  } as const
  const openButton = {
    importance: 'tertiary',
    size: 'small',
    iconStart: <Icon glyph={OpenOutside} color="secondary" tiny />,
  } as const

  const title = href ? (
    <>
      <Link {...look} href={href} />
      {showOpenButton && (
        <TableCellSlot verticalAlign={verticalAlign}>
          <LinkButton {...openButton} href={href}>
            Open
          </LinkButton>
        </TableCellSlot>
      )}
    </>
  ) : onClick ? (
    <>
      <ButtonLink {...look} onClick={onClick} />
      {showOpenButton && (
        <TableCellSlot verticalAlign={verticalAlign}>
          <Button {...openButton} label="Open" onClick={onClick} />
        </TableCellSlot>
      )}
    </>
  ) : (
    <StrongText {...props} color={muted ? 'tertiary' : 'primary'} className={className} />
  )

  // The clones override the size that the caller gave: an icon becomes tiny, a badge small.
  return (
    <span className={styles.title}>
      {title}
      {icon && <span className={styles.after}>{cloneElement(icon, { fromUI: true, tiny: true })}</span>}
      {badge && <span className={styles.after}>{cloneElement(badge, { size: 'small' })}</span>}
    </span>
  )
}
