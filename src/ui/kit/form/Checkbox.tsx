/*
 * Joins a native checkbox input, a drawn glyph and up to two lines of text into one control. The
 * parent holds the state: label, second line and input all lead to a click on the same input,
 * which reports through onChange and waits for new props. The glyph is drawn from those props as
 * well, so what is seen and what is read aloud agree.
 */
import {
  type ChangeEventHandler,
  type MouseEventHandler,
  type ReactNode,
  type Ref,
  useEffect,
  useId,
  useRef,
} from 'react'
import type { IconColor } from '../../icons'
import { classNames } from '../base/class-names'
import { TextFocusRing } from '../base/FocusRing'
import { Text } from '../base/Text'
import styles from './Checkbox.module.css'
import { CheckboxGlyph } from './CheckboxGlyph'
import { joinIds } from './join-ids'

interface CheckboxProps {
  /** The outer block. */
  ref?: Ref<HTMLDivElement>
  /**
   * Goes to the input, not to the outer block; the second line's id is built from it.
   */
  id?: string
  className?: string
  /** The label. */
  children?: ReactNode
  /** A second line under the label. */
  sub?: ReactNode
  /** Shown under the label while it is ticked. */
  checkedContent?: ReactNode
  /**
   * The input is controlled, so a click lasts only if the parent answers onChange with a new
   * value.
   */
  checked?: boolean
  /** Some of what it stands for is chosen. */
  indeterminate?: boolean
  disabled?: boolean
  color?: IconColor
  size?: 'small' | 'medium' | 'large'
  onChange?: ChangeEventHandler<HTMLInputElement>
  /**
   * Heard on the input, which also receives the clicks made on the label and on the second line.
   */
  onClick?: MouseEventHandler<HTMLInputElement>
  'aria-describedby'?: string
}

/**
 * Both tables are keyed by the size prop, so a new size needs an entry in each: "small" pairs text
 * "03" with a 16 pixel glyph.
 */
const textSizes = { small: '03', medium: '02', large: '01' } as const
const glyphSizes = { small: '16', medium: '20', large: '24' } as const

export function Checkbox({
  ref,
  id,
  className,
  children,
  sub,
  checkedContent,
  checked = false,
  indeterminate = false,
  disabled = false,
  color,
  size = 'medium',
  onChange,
  onClick,
  'aria-describedby': describedBy,
}: CheckboxProps) {
  const ownId = useId()
  // The label needs an id to point at, so one is made when the caller gives none, different for
  // each checkbox on the page.
  const inputId = id ?? `ui-Checkbox--${ownId}`
  const subId = `${inputId}-sub`
  const inputRef = useRef<HTMLInputElement>(null)
  // HTML has no attribute for this state, and the browser resets it at each click.
  useEffect(() => {
    // Ticked wins over half ticked, in the same order as in CheckboxGlyph; otherwise the browser
    // would announce "mixed" beside a drawn tick.
    if (inputRef.current) inputRef.current.indeterminate = indeterminate && !checked
  })

  // The second line stands outside the label, so it describes the input and is not part of its
  // name. It therefore passes its clicks on by script, which does nothing while the input is
  // disabled. The content for the ticked state lies outside the choice altogether, so buttons in
  // it don't tick the box.
  return (
    <div ref={ref} className={classNames(styles[`size--${size}`], disabled && styles.disabled, className)}>
      <TextFocusRing focusVisibleClass={styles.focusVisible}>
        <div className={styles.choice}>
          <span className={styles.box}>
            <CheckboxGlyph
              checked={checked}
              indeterminate={indeterminate}
              disabled={disabled}
              color={color}
              size={glyphSizes[size]}
            />
            <input
              ref={inputRef}
              id={inputId}
              type="checkbox"
              className={styles.input}
              checked={checked}
              disabled={disabled}
              onChange={onChange}
              onClick={onClick}
              aria-describedby={joinIds(describedBy, Boolean(sub) && subId)}
            />
          </span>
          <div className={styles.texts}>
            <Text
              tagName="label"
              htmlFor={inputId}
              size={textSizes[size]}
              color={sub || checkedContent ? 'primary' : 'secondary'}
              disabled={disabled}
              className={styles.label}
            >
              {children}
            </Text>
            {sub && (
              <Text
                id={subId}
                size="04"
                color="tertiary"
                disabled={disabled}
                className={styles.sub}
                onClick={() => inputRef.current?.click()}
              >
                {sub}
              </Text>
            )}
          </div>
        </div>
      </TextFocusRing>
      {checked && checkedContent && <div className={styles.checkedContent}>{checkedContent}</div>}
    </div>
  )
}
