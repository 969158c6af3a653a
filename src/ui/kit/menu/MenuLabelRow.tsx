/*
 * Renders an element for what stands between rows, a `li` unless told otherwise. Its default role
 * of `none` keeps that `li` from being announced as a list item inside a menu.
 */
import { createElement, type HTMLAttributes } from 'react'
import { classNames } from '../base/class-names'
import type { ElementName } from '../base/scales'
import styles from './MenuLabelRow.module.css'

interface MenuLabelRowProps extends HTMLAttributes<HTMLElement> {
  tagName?: ElementName
}

/** Names the rows below it. */
export function MenuLabelRow({ className, tagName = 'li', role = 'none', ...attributes }: MenuLabelRowProps) {
  return createElement(tagName, { ...attributes, role, className: classNames(styles.labelRow, className) })
}
