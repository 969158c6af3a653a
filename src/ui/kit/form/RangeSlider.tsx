/*
 * Lays an invisible-in-logic native range input over a row of bars and lets it do the dragging and
 * the keyboard work. Each move changes only the local `level`, which the bars, the thumb and the
 * spoken text follow; the owner hears of it through a native change listener once the move is
 * finished. A new `value` from the owner overrides the local level. Level numbers start at `min`,
 * while `rangeValues`, the bars and the thumbs are counted from 0, so `min` is subtracted on the
 * way from one to the other.
 */
import { type AriaAttributes, useState } from 'react'
import { formatCompactNumber } from '../../../model/text/compact-number'
import { classNames } from '../base/class-names'
import { FocusVisible } from '../base/FocusVisible'
import { Text } from '../base/Text'
import { Loading } from '../display/Loading'
import styles from './RangeSlider.module.css'

interface RangeSliderProps extends AriaAttributes {
  value?: number
  /** Hears of a level once it is let go. */
  onChange?: (level: number) => void
  min: number
  max: number
  /**
   * Affects only the input; there is a bar for every whole level whatever the step.
   */
  step?: number
  /** How many articles a week each level lets through; a negative number is the level "Off". */
  rangeValues?: number[]
  /** In pixels, of the highest bar. */
  sliderHeight: number
  /**
   * The spinner takes the place of bars and input, but the box keeps its size, so nothing around
   * it moves.
   */
  isLoading?: boolean
  className?: string
}

/** A bar of 28 px and a pixel of room. */
const BAR_PITCH = 29

/** A level on a row of bars, which show how much each level lets through. */
export function RangeSlider({
  value = 0,
  onChange,
  min,
  max,
  step = 1,
  rangeValues = [],
  sliderHeight,
  isLoading = false,
  className,
  ...attributes
}: RangeSliderProps) {
  const [level, setLevel] = useState(value)
  const [hoveredLevel, setHoveredLevel] = useState<number>()
  const [followedValue, setFollowedValue] = useState(value)
  // Compared with the last value received, not with `level`: otherwise each step of a drag would
  // be set back to the owner's value at once. Setting state while rendering makes React render
  // again before anything is painted with the old level.
  if (value !== followedValue) {
    setFollowedValue(value)
    setLevel(value)
  }

  // Both ends count: `min` 0 and `max` 3 give the four levels 0 to 3.
  const levels = Array.from({ length: max - min + 1 }, (_, index) => min + index)
  // Numbers beyond the last level are cut off first, or a high one without a bar would press all
  // the others down.
  const heights = getBarHeights(rangeValues.slice(0, levels.length), sliderHeight)
  const describe = (shownLevel: number) => getLabel(rangeValues[shownLevel - min])

  /** React's own change event comes with every move, this one when the thumb is let go. */
  function hearRelease(input: HTMLInputElement) {
    // The level is read from the input when the event comes, so it does not depend on the render
    // that added the listener. `hearRelease` is created anew on rendering, so React swaps the
    // listener and the current `onChange` is called.
    const commit = () => onChange?.(input.valueAsNumber)
    input.addEventListener('change', commit)
    return () => input.removeEventListener('change', commit)
  }

  // The last bar needs no room after it, hence the pixel less: four levels are 4 × 29 - 1 = 115 px
  // wide.
  return (
    <div
      className={classNames(styles.slider, className)}
      style={{ width: levels.length * BAR_PITCH - 1, height: sliderHeight }}
    >
      {isLoading ? (
        <Loading margin="none" />
      ) : (
        <>
          {levels.map((barLevel, index) => (
            <div
              key={barLevel}
              className={classNames(
                styles.bar,
                level !== 0 && barLevel <= level && (rangeValues[index] ?? 0) > 0 && styles.filled,
              )}
              style={{ height: heights[index] ?? 1 }}
            />
          ))}
          <Thumb index={level - min} label={hoveredLevel === undefined && describe(level)} />
          {hoveredLevel !== undefined && <Thumb index={hoveredLevel - min} label={describe(hoveredLevel)} />}
          <FocusVisible focusVisibleClass={styles.focusVisible}>
            <input
              aria-valuetext={describe(level)}
              {...attributes}
              ref={hearRelease}
              type="range"
              className={styles.input}
              min={min}
              max={max}
              step={step}
              value={level}
              onChange={(event) => setLevel(event.target.valueAsNumber)}
              onPointerMove={({ clientX, currentTarget, pointerType }) => {
                const x = clientX - currentTarget.getBoundingClientRect().left
                // With `min` 0, a pointer 60 px from the left is over level floor(60 / 29) = 2.
                const pointedLevel = min + Math.floor(x / BAR_PITCH)
                // Over the chosen level no second thumb is needed, as the first one already
                // carries the label. Fingers and pens get none either.
                const isHovering = pointerType === 'mouse' && rangeValues.length > 0 && pointedLevel !== level
                setHoveredLevel(isHovering ? pointedLevel : undefined)
              }}
              onPointerLeave={() => setHoveredLevel(undefined)}
            />
          </FocusVisible>
        </>
      )}
    </div>
  )
}

/**
 * Stands near the right end of its bar: index 0 gives 22.5 px, index 3 gives 109.5 px. While
 * another level is hovered, the chosen one's thumb gets `false` and leaves the label to the other.
 */
function Thumb({ index, label }: { index: number; label?: string | false }) {
  return (
    <div className={styles.thumb} style={{ left: (index + 1) * BAR_PITCH - 6.5 }}>
      {label && (
        <Text tagName="span" size="03" className={styles.label}>
          {label}
        </Text>
      )}
    </div>
  )
}

/** From one pixel to the whole height, on a logarithmic scale. */
function getBarHeights(values: number[], sliderHeight: number) {
  // Adding 1 keeps the logarithm finite for 0; negative numbers are raised to 0 first, so "Off"
  // counts as nothing.
  const logarithms = values.map((value) => Math.log(Math.max(value, 0) + 1))
  // The extra 0 covers an empty list, for which `Math.max` would return -Infinity.
  const top = Math.max(...logarithms, 0)
  // If every number is 0, `top` is 0 and the division is skipped, so each bar gets one pixel
  // instead of NaN. The scale covers the height less that pixel, so the highest bar is exactly
  // `sliderHeight`.
  return logarithms.map((logarithm) => (top && Math.round((logarithm / top) * (sliderHeight - 1))) + 1)
}

/**
 * Undefined where a level has no number: the thumb then shows no label and the input gets no
 * `aria-valuetext` from here.
 */
function getLabel(articleCount: number | undefined) {
  if (articleCount === undefined) return undefined
  if (articleCount < 0) return 'Off'
  return `${formatCompactNumber(articleCount)} ${articleCount === 1 ? 'article' : 'articles'} per week`
}
