/*
 * Renders the labels of form fields as elements whose tag the caller can choose, with the look
 * made up of CSS module classes. Both components pass the remaining attributes on, children among
 * them, and set `className` last so that the caller's class is joined to their own instead of
 * replacing it.
 */
import { createElement, type HTMLAttributes, type ReactNode } from 'react'
import { classNames } from '../base/class-names'
import type { ElementName } from '../base/scales'
import styles from './Label.module.css'

export type LabelSize = 'small' | 'medium' | 'large'

export interface LabelProps {
  children?: ReactNode
  className?: string
  fontWeight?: 'bold' | 'regular'
  htmlFor?: string
  id?: string
  /** Adds the word "Optional"; `required` wins over it. */
  optional?: boolean
  /** Adds the word "Required". */
  required?: boolean
  size?: LabelSize
  tagName?: ElementName
}

/**
 * `required` and `optional` end here as classes and do not reach the element as attributes. With
 * both set, only the class for required is added.
 */
export function Label({
  className,
  fontWeight = 'bold',
  optional = false,
  required = false,
  size = 'medium',
  tagName = 'label',
  ...attributes
}: LabelProps) {
  return createElement(tagName, {
    ...attributes,
    className: classNames(
      styles.label,
      'ui-Label',
      styles[`size--${size}`],
      styles[`fontWeight--${fontWeight}`],
      required ? styles.required : optional && styles.optional,
      className,
    ),
  })
}

export interface SubLabelProps extends HTMLAttributes<HTMLElement> {
  htmlFor?: string
  size?: LabelSize
  tagName?: ElementName
}

/**
 * A `div` by default, for which `htmlFor` does nothing; pass `tagName="label"` to tie it to a
 * field.
 */
export function SubLabel({ className, size = 'medium', tagName = 'div', ...attributes }: SubLabelProps) {
  return createElement(tagName, {
    ...attributes,
    className: classNames(styles.sub, styles[`size--${size}`], className),
  })
}
