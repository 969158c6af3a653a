import {
  type ChangeEvent,
  type CSSProperties,
  type InputHTMLAttributes,
  type MouseEvent,
  type ReactNode,
  type Ref,
  useId,
} from 'react'
import { classNames } from '../base/class-names'
import { Flex } from '../base/Flex'
import styles from './Input.module.css'

type Attributes = Omit<InputHTMLAttributes<HTMLInputElement>, 'className' | 'onChange' | 'size'>

export interface InputProps extends Attributes {
  ref?: Ref<HTMLInputElement>
  size?: 'small' | 'medium' | 'large' | 'xlarge'
  onChange?: (value: string, event: ChangeEvent<HTMLInputElement>) => void
  /** Hears what the browser has against the text, in the user's language. */
  onErrorMessage?: (message: string) => void
  onFocusChange?: (isFocused: boolean) => void
  onHoverChange?: (isHovered: boolean) => void
  elementsBefore?: ReactNode
  elementsAfter?: ReactNode
  elementsBelow?: ReactNode
  inputClassName?: string
  wrapperClassName?: string
  /** Styles of the block around the field. It moves from one to the next. */
  animation?: CSSProperties
}

/** A field without a frame; `SearchInput` is the one for screens. */
export function Input({
  size = 'large',
  type = 'text',
  id,
  onChange,
  onErrorMessage,
  onFocus,
  onBlur,
  onFocusChange,
  onHoverChange,
  elementsBefore,
  elementsAfter,
  elementsBelow,
  inputClassName,
  wrapperClassName,
  animation,
  ...attributes
}: InputProps) {
  const ownId = useId()
  return (
    <Flex
      className={classNames(styles.wrapper, styles[`size--${size}`], wrapperClassName)}
      onMouseDown={focusFromBeside}
    >
      {elementsBefore && <Flex className={styles.before}>{elementsBefore}</Flex>}
      <div className={styles.block} style={animation}>
        <input
          dir="auto"
          {...attributes}
          id={id ?? ownId}
          type={type}
          className={classNames(
            styles.field,
            type === 'number' && styles.number,
            Boolean(elementsBefore) && styles.withBefore,
            Boolean(elementsAfter) && styles.withAfter,
            inputClassName,
          )}
          onChange={(event) => {
            onChange?.(event.target.value, event)
            const message = event.target.validationMessage
            if (message) onErrorMessage?.(message)
          }}
          onFocus={(event) => {
            onFocusChange?.(true)
            onFocus?.(event)
          }}
          onBlur={(event) => {
            onFocusChange?.(false)
            onBlur?.(event)
          }}
          // A finger leaves no pointer behind: only a mouse hovers.
          onPointerEnter={({ pointerType }) => onHoverChange?.(pointerType === 'mouse')}
          onPointerLeave={() => onHoverChange?.(false)}
        />
        {elementsBelow && <div>{elementsBelow}</div>}
      </div>
      {elementsAfter && <Flex className={styles.after}>{elementsAfter}</Flex>}
    </Flex>
  )
}

/** A press on a glyph beside the field is meant for the field. One on the glyph's tooltip comes here too. */
function focusFromBeside(event: MouseEvent<HTMLElement>) {
  const target = event.target as Element
  if (!event.currentTarget.contains(target) || target.closest('button, a, input')) return
  event.preventDefault()
  event.currentTarget.querySelector('input')?.focus()
}
