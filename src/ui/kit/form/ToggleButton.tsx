/*
 * Shows a checkbox or radio as a button. The native input is hidden but stays in the label, so a
 * press anywhere on the label reaches it, and keyboard and form behaviour come from the browser.
 * Whether it is selected is up to the caller: the input reports the opposite of `selected` and
 * changes its look once the prop does.
 */
import { cloneElement, type InputHTMLAttributes, type ReactElement, type ReactNode, useState } from 'react'
import type { IconColor, IconProps } from '../../icons'
import { classNames } from '../base/class-names'
import { FocusRing } from '../base/FocusRing'
import { LoadingIcon } from '../base/LoadingIcon'
import { Text } from '../base/Text'
import { VisuallyHidden } from '../base/VisuallyHidden'
import styles from './ToggleButton.module.css'

/**
 * The four left out are defined anew below or set by the component. The rest, such as `value` and
 * `name`, ends up on the input and not on the label.
 */
type Attributes = Omit<InputHTMLAttributes<HTMLInputElement>, 'onChange' | 'role' | 'size' | 'type'>

export interface ToggleButtonProps extends Attributes {
  children?: ReactNode
  /**
   * It is cloned with a colour, so a `color` set on the element itself is lost; `iconColor` is the
   * way to choose one.
   */
  icon?: ReactElement<Partial<IconProps>>
  iconColor?: IconColor
  selected?: boolean
  /**
   * A radio that is already selected fires no change, so as a radio this hears only true.
   */
  onChange?: (isSelected: boolean) => void
  loading?: boolean
  /** Grey while selected. */
  muted?: boolean
  showSelectedHover?: boolean
  size?: 'small' | 'medium' | 'large'
  /**
   * A checkbox is announced as a switch, and has to be looked up by that role; a radio keeps its
   * native one.
   */
  role?: 'checkbox' | 'radio'
}

/** As in a button of the same size. */
const textSizes = { small: '03', medium: '04', large: '02' } as const

export function ToggleButton({
  children,
  icon,
  iconColor,
  selected = false,
  onChange,
  disabled = false,
  loading = false,
  muted = false,
  showSelectedHover = false,
  size = 'large',
  role = 'checkbox',
  className,
  ...attributes
}: ToggleButtonProps) {
  const [isHovered, setIsHovered] = useState(false)
  // Loading blocks the input just as `disabled` does, so nobody can toggle again while the last
  // change is under way.
  const isDead = disabled || loading
  return (
    <FocusRing placement="both">
      <label
        className={classNames(
          'touchable',
          styles.toggle,
          styles[`size--${size}`],
          muted && styles.muted,
          selected && styles.selected,
          showSelectedHover && styles.showSelectedHover,
          isDead && styles.disabled,
          loading && styles.loading,
          className,
        )}
        // A finger leaves no pointer behind: only a mouse hovers.
        onPointerEnter={({ pointerType }) => setIsHovered(pointerType === 'mouse')}
        onPointerLeave={() => setIsHovered(false)}
      >
        <VisuallyHidden excludeFromLayout>
          <input
            {...attributes}
            type={role}
            role={role === 'checkbox' ? 'switch' : undefined}
            checked={selected}
            disabled={isDead}
            onChange={() => onChange?.(!selected)}
          />
        </VisuallyHidden>
        {icon &&
          cloneElement(icon, {
            color: iconColor ?? (isDead || isHovered || selected ? 'primary' : 'secondary'),
            disabled: isDead,
            fromUI: true,
            tiny: size !== 'large',
          })}
        <Text tagName="span" color="inherit" size={textSizes[size]} className={styles.text}>
          {children}
        </Text>
        {loading && <LoadingIcon size={size === 'small' ? '16' : '20'} className={styles.spinner} />}
      </label>
    </FocusRing>
  )
}
