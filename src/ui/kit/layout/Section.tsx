import type { HTMLAttributes } from 'react'
import { classNames } from '../base/class-names'
import spacing from '../base/spacing.module.css'

interface SectionProps extends HTMLAttributes<HTMLElement> {
  marginTop?: 600 | 700 | 800
}

/** A part of a page, with room above it. */
export function Section({ marginTop = 800, className, ...attributes }: SectionProps) {
  return <section {...attributes} className={classNames(spacing[`marginTop--${marginTop}`], className)} />
}
