/*
 * Builds headings with an optional line above and below, all inside the one heading element.
 * `Heading` works out colour and margins, wraps plain kickers and subs in their own components,
 * and leaves ready-made ones as they are. The presets and `SectionTitle` only fix some of its
 * props, so a change to `Heading` reaches all of them.
 */
import { createElement, type HTMLAttributes, isValidElement, type ReactNode, type Ref } from 'react'
import { classNames } from './class-names'
import styles from './Heading.module.css'
import type { ElementName, SpaceStep } from './scales'
import spacing from './spacing.module.css'

export type HeadingAppearance = '01' | '02' | '03' | '04' | '05'
export type HeadingColor = 'accent' | 'notification' | 'secondary' | 'tertiary' | 'white' | 'yellow'
type Align = 'center' | 'left' | 'right'

export interface HeadingProps extends Omit<HTMLAttributes<HTMLElement>, 'color'> {
  ref?: Ref<HTMLElement>
  tagName: ElementName
  appearance: HeadingAppearance
  /** Stays as it is whatever text size the reader has chosen. */
  sizeInPixels?: boolean
  /**
   * A colour given here wins over the one that `light` would bring to appearance `05`.
   */
  color?: HeadingColor
  light?: boolean
  align?: Align
  /** The line above, a text or a `KickerLine`. */
  kicker?: ReactNode
  /** The line below, a text or a `HeadingSub`. */
  sub?: ReactNode
  /** The older way to set margins. Any `marginTop` or `marginBottom`, 0 included, switches it off. */
  margin?: 'both' | 'top' | 'bottom' | 'none'
  marginTop?: SpaceStep
  marginBottom?: SpaceStep
}

export function Heading({
  tagName,
  appearance,
  sizeInPixels = false,
  color,
  light = false,
  align,
  kicker,
  sub,
  margin = 'both',
  marginTop,
  marginBottom,
  className,
  children,
  ...attributes
}: HeadingProps) {
  // Also decides the colour of the line below. A light `05` without a colour becomes `secondary`,
  // so its sub turns `tertiary`; an `01` without a colour stays undefined and its sub is
  // `secondary`.
  const shownColor = color ?? (appearance === '05' && light ? 'secondary' : undefined)
  // Compared with undefined because 0 is a real step: `marginTop={0}` has to switch off the older
  // margins too.
  const hasSteps = marginTop !== undefined || marginBottom !== undefined
  // Empty kickers and subs are passed on unwrapped, so no empty line is drawn. A ready-made
  // `HeadingSub` gets nothing from the heading: its owner has to set alignment, size and colour on
  // it.
  return createElement(
    tagName,
    {
      ...attributes,
      className: classNames(
        styles.heading,
        styles[`appearance--${appearance}`],
        sizeInPixels && 'type--fixed',
        shownColor && styles[`color--${shownColor}`],
        light && styles.light,
        align && styles[`align--${align}`],
        !hasSteps && (margin === 'both' || margin === 'top') && styles.marginTop,
        !hasSteps && (margin === 'both' || margin === 'bottom') && styles.marginBottom,
        spacing[`marginTop--${marginTop}`],
        spacing[`marginBottom--${marginBottom}`],
        className,
      ),
    },
    !kicker || isElementOf(kicker, KickerLine) ? kicker : <KickerLine>{kicker}</KickerLine>,
    children,
    !sub || isElementOf(sub, HeadingSub) ? (
      sub
    ) : (
      <HeadingSub
        align={align}
        appearance={appearance === '01' ? '01' : '02'}
        color={shownColor === 'secondary' ? 'tertiary' : 'secondary'}
      >
        {sub}
      </HeadingSub>
    ),
  )
}

/**
 * Compares the component itself, so a fragment or another component that contains a `KickerLine`
 * does not match and gets wrapped in a second one.
 */
function isElementOf(node: ReactNode, component: unknown) {
  return isValidElement(node) && node.type === component
}

export interface HeadingSubProps extends Omit<HTMLAttributes<HTMLElement>, 'color'> {
  tagName?: ElementName
  appearance?: '01' | '02'
  color?: 'secondary' | 'tertiary'
  align?: Align
}

/**
 * These defaults matter when it is used directly. Inside `Heading`, a plain sub gets `01` only
 * below an `01` heading and `02` below the rest.
 */
export function HeadingSub({
  tagName = 'div',
  appearance = '01',
  color = 'secondary',
  align,
  className,
  ...attributes
}: HeadingSubProps) {
  return createElement(tagName, {
    ...attributes,
    className: classNames(
      styles.sub,
      styles[`sub--${appearance}`],
      styles[`color--${color}`],
      align && styles[`align--${align}`],
      className,
    ),
  })
}

export function KickerLine({ className, children }: { className?: string; children: ReactNode }) {
  return <div className={classNames(styles.kicker, className)}>{children}</div>
}

/**
 * `appearance` is left out because each preset fixes it, after the spread.
 */
type PresetProps = Omit<HeadingProps, 'appearance'>

export const H1 = (props: PresetProps) => <Heading {...props} appearance="01" />
export const H2 = (props: PresetProps) => <Heading {...props} appearance="02" />
export const H3 = (props: PresetProps) => <Heading {...props} appearance="03" />
export const H4 = (props: PresetProps) => <Heading {...props} appearance="04" />
/** The bar above a section of a list. */
export const H5 = (props: PresetProps) => <Heading {...props} appearance="05" />

export interface SectionTitleProps extends Omit<PresetProps, 'margin'> {
  /** Given by the section header. */
  large?: boolean
}

/**
 * `margin="none"` switches off only the older margins; `marginTop` and `marginBottom` still work.
 * `large` moves the title from appearance `03` to `02`.
 */
export function SectionTitle({ large = false, className, ...props }: SectionTitleProps) {
  return (
    <Heading
      {...props}
      appearance={large ? '02' : '03'}
      margin="none"
      className={classNames(styles.sectionTitle, className)}
    />
  )
}
