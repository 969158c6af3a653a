import { useMergeRefs } from '@floating-ui/react'
import {
  type CSSProperties,
  type Ref,
  type TextareaHTMLAttributes,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { classNames } from '../base/class-names'
import styles from './AutoGrowTextArea.module.css'

type Attributes = Omit<TextareaHTMLAttributes<HTMLTextAreaElement>, 'cols' | 'onChange' | 'style' | 'value'>

export interface AutoGrowTextAreaProps extends Attributes {
  ref?: Ref<HTMLTextAreaElement>
  value?: string
  onChange?: (value: string) => void
  /** So many rows at least. */
  rows?: number
  /** It grows with its text by so many, then it scrolls. */
  extraRows?: number
  size?: 'small' | 'medium' | 'large'
  /** Hears how many rows the text fills, at first and after each change. */
  onRowsChange?: (rows: number) => void
}

export function AutoGrowTextArea({
  ref,
  value = '',
  onChange,
  rows = 3,
  extraRows = 0,
  size = 'medium',
  autoFocus = false,
  readOnly = false,
  disabled = false,
  className,
  onRowsChange,
  ...attributes
}: AutoGrowTextAreaProps) {
  const areaRef = useRef<HTMLTextAreaElement>(null)
  const mergedRef = useMergeRefs([areaRef, ref])

  const [hadText] = useState(value !== '')
  useEffect(() => {
    const area = areaRef.current
    if (!area || !autoFocus || readOnly) return
    area.focus()
    if (!hadText) return
    area.setSelectionRange(area.value.length, area.value.length)
    area.scrollTop = area.scrollHeight
  }, [autoFocus, readOnly, hadText])

  // biome-ignore lint/correctness/useExhaustiveDependencies: text in an area of fixed height changes no size
  useLayoutEffect(() => {
    const area = areaRef.current
    if (!area || !onRowsChange) return
    const observer = new ResizeObserver(() => {
      // In a hidden page the area has no width: each letter would count as a row.
      if (area.clientWidth > 0) onRowsChange(countRows(area))
    })
    observer.observe(area)
    return () => observer.disconnect()
  }, [onRowsChange, value])

  return (
    // An invisible copy of the text gives the block its height, and the area fills the block.
    <div
      className={classNames(styles.block, styles[`size--${size}`], className)}
      style={{ '--rows': rows, '--most-rows': rows + extraRows } as CSSProperties}
      data-text={value}
    >
      <textarea
        dir="auto"
        {...attributes}
        ref={mergedRef}
        className={styles.area}
        value={value}
        disabled={disabled || readOnly}
        onChange={(event) => onChange?.(event.target.value)}
      />
    </div>
  )
}

function countRows(area: HTMLElement) {
  const style = getComputedStyle(area)
  const frame = [style.paddingTop, style.paddingBottom, style.borderTopWidth, style.borderBottomWidth]
  const height = frame.reduce((rest, width) => rest - Number.parseFloat(width), area.scrollHeight)
  return Math.round(height / Number.parseFloat(style.lineHeight))
}
