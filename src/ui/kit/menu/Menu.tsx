import { useEffect, useEffectEvent } from 'react'
import { MenuList, type MenuListProps } from './MenuList'
import { useMenuKeys } from './use-menu-keys'

interface MenuProps
  extends Pick<
    MenuListProps,
    | 'aria-label'
    | 'aria-labelledby'
    | 'children'
    | 'className'
    | 'id'
    | 'maxHeight'
    | 'minWidth'
    | 'ref'
    | 'tagName'
    | 'width'
  > {
  /** A row was chosen by keyboard. */
  onClose?: () => void
}

/** A menu for the keyboard as well as for fingers; its rows are `MenuOption`s and what is built on them. */
export function Menu({ onClose, ...props }: MenuProps) {
  const close = useEffectEvent(() => onClose?.())
  useEffect(() => {
    /** Pressed since the menu is open. The key that has opened it is only released here, and chooses nothing. */
    const pressedKeys = new Set<string>()
    const onKeyDown = ({ key, repeat }: KeyboardEvent) => {
      if (!repeat) pressedKeys.add(key)
    }
    const onKeyUp = ({ key, target }: KeyboardEvent) => {
      if (!pressedKeys.delete(key) || (key !== 'Enter' && key !== ' ')) return
      const staysOpen =
        target instanceof Element && target.closest('[data-no-menu-close], [aria-disabled="true"]')
      if (!staysOpen) close()
    }
    document.addEventListener('keydown', onKeyDown, { capture: true })
    document.addEventListener('keyup', onKeyUp)
    return () => {
      document.removeEventListener('keydown', onKeyDown, { capture: true })
      document.removeEventListener('keyup', onKeyUp)
    }
  }, [])

  return <MenuList {...props} {...useMenuKeys()} role="menu" />
}
