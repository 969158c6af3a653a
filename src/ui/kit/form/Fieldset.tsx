import type { FieldsetHTMLAttributes } from 'react'
import { classNames } from '../base/class-names'
import styles from './Fieldset.module.css'

/** Without a frame, as wide as there is room. */
export function Fieldset({ className, ...attributes }: FieldsetHTMLAttributes<HTMLFieldSetElement>) {
  return <fieldset {...attributes} className={classNames(styles.fieldset, className)} />
}
