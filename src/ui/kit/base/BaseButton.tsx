/*
 * Dresses a native button or anchor, handed in as the only child, as a control of the kit. It
 * clones that element, joins its classes with the caller's and replaces its content with a start
 * glyph, a label, an end glyph and a spinner while loading. Hover is tracked here and keyboard
 * focus is reported by `FocusRing`. Both are kept as state, because the glyphs take their colour
 * from props.
 */
import {
  type AllHTMLAttributes,
  cloneElement,
  memo,
  type PointerEvent,
  type ReactElement,
  type ReactNode,
  type Ref,
  useState,
} from 'react'
import type { IconProps } from '../../icons'
import styles from './BaseButton.module.css'
import { classNames } from './class-names'
import { FocusRing } from './FocusRing'
import { IconSlot } from './IconSlot'
import { LoadingIcon } from './LoadingIcon'
import { focusRingPlacement, type Importance } from './scales'

/**
 * `type` is left out because it belongs to the native control: `Button` sets it on its own
 * `<button>`.
 */
type Attributes = Omit<AllHTMLAttributes<HTMLElement>, 'children' | 'color' | 'label' | 'size' | 'type'>

export interface ButtonLookProps extends Attributes {
  ref?: Ref<HTMLElement>
  /** Takes precedence over the children. */
  label?: ReactNode
  iconStart?: ReactElement<Partial<IconProps>>
  iconEnd?: ReactElement<Partial<IconProps>>
  importance?: Importance
  size?: 'small' | 'medium' | 'large' | 'xlarge'
  /** `danger-hover` looks like any other button until the pointer is over it. */
  color?: 'accent' | 'accent-main' | 'danger' | 'danger-hover'
  labelWeight?: 'bold' | 'regular'
  labelColor?: 'default' | 'primary'
  disabled?: boolean
  loading?: boolean
  /** Cuts a long label instead of wrapping it. */
  ellipsis?: boolean
  float?: 'left' | 'right'
  fullWidth?: boolean
  rounded?: boolean
  /** False takes it out of the tab order. */
  focusable?: boolean
}

interface BaseButtonProps extends ButtonLookProps {
  /** The native control, a button or an anchor. */
  children: ReactElement<AllHTMLAttributes<HTMLElement>>
}

export const BaseButton = memo(function BaseButton({
  children: control,
  label = control.props.children,
  iconStart,
  iconEnd,
  importance = 'primary',
  size = 'large',
  color,
  labelWeight = 'bold',
  labelColor = 'default',
  disabled = false,
  loading = false,
  ellipsis = false,
  float,
  fullWidth = false,
  rounded = false,
  focusable = true,
  className,
  ...attributes
}: BaseButtonProps) {
  const [isHovered, setIsHovered] = useState(false)
  const [isFocusVisible, setIsFocusVisible] = useState(false)

  const isDanger = color === 'danger' || color === 'danger-hover'
  // A label of 0 is falsy but still gets drawn, so it is counted separately. An empty string or
  // null counts as no label, and a lone glyph then gets the `glyphOnly` class.
  const hasLabel = Boolean(label) || label === 0
  const hasGlyph = Boolean(iconStart || iconEnd)
  // Shared by both glyphs so that they change together. With `primary` importance the glyph keeps
  // its own colour under keyboard focus; with the others it turns to the accent or danger colour.
  const slot = {
    disabled,
    hover: isHovered,
    hidden: loading,
    focusColor: isDanger ? 'danger' : 'accent',
    showFocusColor: isFocusVisible && importance !== 'primary',
  } as const

  // The children given to `cloneElement` replace those of the control, which is why the default of
  // `label` reads them first. Caller attributes override the control's own props, but the keys
  // written after the spread win over both. When neither `disabled` nor `loading` is set,
  // `disabled` becomes undefined and the attribute is left off.
  return (
    <FocusRing
      color={isDanger ? 'danger' : 'default'}
      placement={focusRingPlacement[importance]}
      focusVisibleClass="BaseButton--focus-visible"
      onFocusVisible={setIsFocusVisible}
    >
      {cloneElement(
        control,
        {
          ...attributes,
          className: classNames(
            'touchable',
            styles.button,
            styles[`size--${size}`],
            styles[importance],
            styles[`labelWeight--${labelWeight}`],
            control.props.className,
            className,
            color && styles[`color--${color}`],
            disabled && styles.disabled,
            float && styles[`float--${float}`],
            fullWidth && styles.fullWidth,
            fullWidth && hasGlyph && styles.spread,
            hasGlyph && !hasLabel && (iconStart && iconEnd ? styles.glyphPair : styles.glyphOnly),
            labelColor === 'primary' && styles.labelColorPrimary,
            loading && styles.loading,
            rounded && styles.rounded,
          ),
          disabled: disabled || loading || undefined,
          'aria-busy': loading || undefined,
          // A finger leaves no pointer behind: only a mouse hovers.
          onPointerEnter(event: PointerEvent<HTMLElement>) {
            setIsHovered(event.pointerType === 'mouse')
            // This handler takes the place of the one spread in with `attributes`, so the caller's
            // has to be called by hand.
            attributes.onPointerEnter?.(event)
          },
          onPointerLeave(event: PointerEvent<HTMLElement>) {
            setIsHovered(false)
            attributes.onPointerLeave?.(event)
          },
          ...(!focusable && { tabIndex: -1 }),
        },
        <IconSlot {...slot}>{iconStart}</IconSlot>,
        hasLabel && (
          <span dir="auto" className={classNames(styles.label, ellipsis && styles.ellipsis)}>
            {label}
          </span>
        ),
        <IconSlot {...slot}>{iconEnd}</IconSlot>,
        loading && <LoadingIcon size="16" className={styles.spinner} />,
      )}
    </FocusRing>
  )
})
