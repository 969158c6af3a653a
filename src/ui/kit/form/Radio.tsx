/*
 * Draws a radio as a label around a glyph and a native input, so that a click on the texts selects
 * it and the browser provides the keyboard handling. It holds no state: `selected` comes from
 * outside, usually from RadioGroup, which also hands in the name and the change handler. These
 * land on the native input through `attributes`.
 */
import {
  type AriaAttributes,
  cloneElement,
  type InputHTMLAttributes,
  type ReactElement,
  type ReactNode,
  useId,
} from 'react'
import { capitalize } from '../../../model/text/letter-case'
import { classNames } from '../base/class-names'
import { TextFocusRing } from '../base/FocusRing'
import { Text } from '../base/Text'
import styles from './Radio.module.css'
import { RadioGlyph, type RadioSize } from './RadioGlyph'

/**
 * `value` is left out of the native attributes because it may be any node; it serves as the label
 * and for the comparison in RadioGroup and is not written to the input.
 */
export interface RadioProps extends Omit<InputHTMLAttributes<HTMLInputElement>, 'id' | 'size' | 'value'> {
  value?: ReactNode
  /** The label; without one the value is shown. */
  children?: ReactNode
  /** A second line under the label. */
  sub?: ReactNode
  selected?: boolean
  /** Follows the radio while it is selected, named by it. */
  selectedChild?: ReactElement<AriaAttributes>
  size?: RadioSize
}

/**
 * With no children, the value "magazine" is shown as "Magazine"; a value that is not a string is
 * shown as it is.
 */
export function Radio({
  value,
  children = typeof value === 'string' ? capitalize(value) : value,
  sub,
  selected = false,
  selectedChild,
  size = 'medium',
  className,
  ...attributes
}: RadioProps) {
  // The label's id, by which `selectedChild` gets its name. The input needs a different one for
  // `htmlFor`.
  const id = useId()
  const inputId = `${id}-input`
  // `selectedChild` stands outside the label: inside, its content would count towards the radio's
  // name, and clicks on it could reach the radio.
  return (
    <>
      <TextFocusRing focusVisibleClass={styles.focusVisible}>
        <label
          id={id}
          htmlFor={inputId}
          className={classNames(
            styles.radio,
            styles[`size--${size}`],
            Boolean(sub) && styles.withSub,
            attributes.disabled && styles.disabled,
            className,
          )}
        >
          <RadioGlyph selected={selected} size={size}>
            <input {...attributes} id={inputId} type="radio" checked={selected} className={styles.input} />
          </RadioGlyph>
          <span className={styles.texts}>
            <Text tagName="span" size="inherit" color="inherit">
              {children}
            </Text>
            {sub && (
              <Text tagName="span" size="04" color="tertiary">
                {sub}
              </Text>
            )}
          </span>
        </label>
      </TextFocusRing>
      {selected && selectedChild && (
        <div className={styles.selectedChild}>{cloneElement(selectedChild, { 'aria-labelledby': id })}</div>
      )}
    </>
  )
}
