import {
  type MouseEvent,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { Back, Forward, Icon, type IconProps } from '../../icons'
import { Button } from '../base/Button'
import { Text } from '../base/Text'
import { MenuLabelRow } from './MenuLabelRow'
import { MenuLevel, MenuLevelContext } from './MenuLevel'
import { MenuOption, menuRow } from './MenuOption'
import styles from './MenuRow.module.css'

interface SubMenuProps {
  /** Its rows. */
  children?: ReactNode
  /** Stands first, for what is new. */
  dot?: ReactNode
  /** A word on what is chosen in it. */
  hint?: ReactNode
  icon?: IconProps['glyph']
  label: ReactNode
  small?: boolean
}

/** A row of a `Menu` that leads to others: they take the place of the rows around it until the way back is taken. */
export function SubMenu({ children, dot, hint, icon, label, small }: SubMenuProps) {
  const { setIsVisible } = useContext(MenuLevelContext)
  const [isOpen, setIsOpen] = useState(false)
  const isReturning = useRef(false)

  useLayoutEffect(() => {
    if (!isOpen) return
    setIsVisible(false)
    return () => setIsVisible(true)
  }, [isOpen, setIsVisible])

  function change(event: MouseEvent<HTMLElement>) {
    event.stopPropagation()
    isReturning.current = isOpen
    setIsOpen(!isOpen)
  }

  /** The row is there again only when the rows around it are. */
  function takeFocusBack(row: HTMLElement | null) {
    if (!row || !isReturning.current) return
    isReturning.current = false
    row.focus()
  }

  if (isOpen) {
    return (
      <MenuLevel>
        <BackMenuItem aria-label="Back to main menu" autoFocus onClick={change}>
          {label}
        </BackMenuItem>
        {children}
      </MenuLevel>
    )
  }
  return (
    <MenuOption ref={takeFocusBack} data-no-menu-close aria-haspopup="menu" small={small} onClick={change}>
      {dot}
      {icon && <Icon glyph={icon} color="secondary" />}
      <div className={styles.content}>{label}</div>
      {hint && (
        <Text tagName="span" size="04" color="tertiary">
          {hint}
        </Text>
      )}
      <Icon glyph={Forward} color="secondary" />
    </MenuOption>
  )
}

interface BackMenuItemProps {
  'aria-label'?: string
  autoFocus?: boolean
  /** The label. */
  children?: ReactNode
  disabled?: boolean
  onClick: (event: MouseEvent<HTMLElement>) => void
}

/** Leads back from the rows below it. */
export function BackMenuItem({
  'aria-label': ariaLabel = 'Back',
  autoFocus = false,
  children,
  disabled,
  onClick,
}: BackMenuItemProps) {
  const { isVisible } = useContext(MenuLevelContext)
  const buttonRef = useRef<HTMLElement>(null)
  useEffect(() => {
    if (autoFocus) buttonRef.current?.focus()
  }, [autoFocus])
  if (!isVisible) return null
  return (
    <MenuLabelRow className={styles.back}>
      <Button
        ref={buttonRef}
        {...menuRow()}
        aria-label={ariaLabel}
        data-no-menu-close
        disabled={disabled}
        iconStart={<Icon glyph={Back} color="secondary" />}
        importance="tertiary"
        role="menuitem"
        size="small"
        onClick={onClick}
      />
      {children}
    </MenuLabelRow>
  )
}
