/*
 * Builds a small label on `MockButton` that can be pressed or removed. Neighbouring texts are
 * joined first, then each gets a span of its own with its own writing direction, while elements
 * pass through as they are. The chip does not remove itself: a press calls `onClick`, and the
 * caller takes it away.
 */
import { Children, memo, type ReactNode } from 'react'
import { Close, Icon } from '../../icons'
import { classNames } from '../base/class-names'
import { MockButton, type MockButtonProps } from '../base/MockButton'
import styles from './Chip.module.css'

interface ChipProps
  extends Omit<MockButtonProps, 'activationKey' | 'danger' | 'importance' | 'size' | 'tagName'> {
  bold?: boolean
  /** A click on it removes it. */
  deletable?: boolean
  /** Among what is being typed, Backspace removes it and Enter does not. */
  deletableOnBackspace?: boolean
  size?: 'small' | 'medium' | 'large'
}

export const Chip = memo(function Chip({
  bold = false,
  children,
  className,
  deletable = false,
  deletableOnBackspace = false,
  size = 'medium',
  ...attributes
}: ChipProps) {
  // `deletable` gives the look and the close icon, `deletableOnBackspace` only chooses the key.
  // Without `onClick`, neither key nor click does anything.
  return (
    <MockButton
      {...attributes}
      tagName="span"
      importance="tertiary"
      danger={deletable}
      activationKey={deletableOnBackspace ? 'Backspace' : 'Enter'}
      className={classNames(
        styles.chip,
        styles[`size--${size}`],
        attributes.onClick && `touchable ${styles.clickable}`,
        bold && styles.bold,
        deletable && styles.deletable,
        className,
      )}
    >
      {Children.map(joinTexts(children), (part) =>
        typeof part === 'string' ? (
          <span dir="auto" className={styles.label}>
            {part}
          </span>
        ) : (
          part
        ),
      )}
      {deletable && (
        <Icon
          glyph={Close}
          role="img"
          aria-label="Remove"
          color="tertiary"
          width={14}
          height={14}
          fromUI
          className={styles.close}
        />
      )}
    </MockButton>
  )
})

/** `{count} feeds` are two children, but one text. */
function joinTexts(children: ReactNode) {
  const parts: ReactNode[] = []
  // `toArray` flattens nested arrays and drops null, undefined and booleans, so a condition that
  // yields nothing does not part two texts.
  for (const child of Children.toArray(children)) {
    const isText = typeof child === 'string' || typeof child === 'number'
    const before = parts.at(-1)
    // Numbers are stored as strings, so `+` joins and never adds: 12 is kept as "12", and " feeds"
    // then makes it "12 feeds". An element in between ends the text, and the next one starts a new
    // part.
    if (isText && typeof before === 'string') parts[parts.length - 1] = before + child
    else parts.push(isText ? String(child) : child)
  }
  return parts
}
