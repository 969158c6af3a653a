import { cloneElement, type ReactElement } from 'react'
import { classNames } from './class-names'

/** An element that takes a class. */
export type Classed = ReactElement<{ className?: string }>

/** The same element with more classes. */
export function addClass(element: Classed, ...names: Parameters<typeof classNames>) {
  return cloneElement(element, { className: classNames(element.props.className, ...names) })
}
