import { useMergeRefs } from '@floating-ui/react'
import {
  createElement,
  type HTMLAttributes,
  type Ref,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { classNames } from '../base/class-names'
import type { ElementName } from '../base/scales'
import { fitMenuHeight, type MenuHeight } from './fit-menu-height'
import styles from './MenuList.module.css'
import { MenuLevelContext } from './menu-level'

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
  const listRef = useRef<HTMLElement>(null)
  const [height, setHeight] = useState<number>()
  useLayoutEffect(() => {
    if (listRef.current) setHeight(fitMenuHeight(listRef.current, maxHeight))
  }, [maxHeight])

  const [isVisible, setIsVisible] = useState(true)
  const level = useMemo(() => ({ isVisible, setIsVisible }), [isVisible])

  return (
    <MenuLevelContext value={level}>
      {createElement(
        tagName,
        {
          ...attributes,
          ref: useMergeRefs([ref, listRef]),
          className: classNames(styles.list, className),
          style: { ...style, maxHeight: limitHeight(height), minWidth, width },
        },
        children,
      )}
    </MenuLevelContext>
  )
}

/** A popover says how much room it has on the screen. */
export function limitHeight(height: number | undefined) {
  return height && `min(${height}px, var(--room, 100vh))`
}
