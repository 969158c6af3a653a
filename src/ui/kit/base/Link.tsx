/*
 * Renders a link as an anchor or another element, with its colour and underline chosen by class
 * name. The address passes `keepOpenable` before it reaches the element, so one that is refused
 * leaves the link without `href`. A click runs the caller's handler and then `openOutside`. The
 * element is wrapped in a focus ring unless that is switched off.
 */
import { type AllHTMLAttributes, createElement, type MouseEvent, type Ref } from 'react'
import { classNames } from './class-names'
import { TextFocusRing } from './FocusRing'
import styles from './Link.module.css'
import { keepOpenable, openOutside } from './open-outside'
import type { ElementName } from './scales'

export interface LinkProps extends Omit<AllHTMLAttributes<HTMLElement>, 'as' | 'color'> {
  ref?: Ref<HTMLElement>
  as?: ElementName
  bold?: boolean
  color?:
    | 'default'
    | 'primary'
    | 'secondary'
    | 'tertiary'
    | 'danger'
    | 'lightest'
    | 'notification'
    | 'warning'
    | 'inherit'
  disableFocusVisible?: boolean
  newWindow?: boolean
  underline?: 'always' | 'hover' | 'never'
}

/** In a text its touch area is one line high, or it would cover other links. Standing alone it needs `touchable`. */
export function Link({
  as = 'a',
  bold = false,
  className,
  color = 'default',
  disableFocusVisible = false,
  href,
  newWindow = false,
  onClick,
  underline = 'always',
  ...attributes
}: LinkProps) {
  // The attributes are spread first: with `newWindow`, a `target` or `rel` from the caller gives
  // way to the ones set here.
  const link = createElement(as, {
    ...attributes,
    href: keepOpenable(href),
    ...(newWindow && { target: '_blank', rel: 'noopener noreferrer' }),
    className: classNames(
      styles.link,
      bold && styles.bold,
      styles[`color--${color}`],
      styles[`underline--${underline}`],
      disableFocusVisible && styles.noFocusRing,
      className,
    ),
    // The order matters: `openOutside` does nothing once the default is prevented, so the caller's
    // handler can keep an outside address from being opened.
    onClick(event: MouseEvent<HTMLElement>) {
      onClick?.(event)
      openOutside(event)
    },
  })
  return disableFocusVisible ? link : <TextFocusRing>{link}</TextFocusRing>
}
