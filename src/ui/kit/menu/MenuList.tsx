/*
 * Renders the scrolling element around a menu's rows and opens a `MenuLevel` in it, through which
 * a submenu can hide the rows beside it. The height limit comes from `useFittedHeight`, which
 * works on the rendered element.
 */
import { useMergeRefs } from '@floating-ui/react'
import { createElement, type HTMLAttributes, type Ref, useRef } from 'react'
import { classNames } from '../base/class-names'
import type { ElementName } from '../base/scales'
import { MenuLevel } from './MenuLevel'
import styles from './MenuList.module.css'
import { type MenuHeight, useFittedHeight } from './use-fitted-height'

export interface MenuListProps extends HTMLAttributes<HTMLElement> {
  ref?: Ref<HTMLElement>
  maxHeight?: MenuHeight
  minWidth?: number | string
  tagName?: ElementName
  width?: number | string
}

/** What the rows of a menu stand in. It scrolls where they need more room. */
export function MenuList({
  children,
  className,
  maxHeight = '70vh',
  minWidth,
  ref,
  style,
  tagName = 'ul',
  width,
  ...attributes
}: MenuListProps) {
  // The list needs a ref of its own even if the caller passes none; both are merged below.
  const listRef = useRef<HTMLElement>(null)
  const height = useFittedHeight(listRef, maxHeight)
  // The size props are written after `style`, so they replace the same fields there even when they
  // are undefined.
  return createElement(
    tagName,
    {
      ...attributes,
      ref: useMergeRefs([ref, listRef]),
      className: classNames(styles.list, className),
      style: { ...style, maxHeight: height, minWidth, width },
    },
    <MenuLevel>{children}</MenuLevel>,
  )
}
