/*
 * Joins a fixed base class, the caller's own class and one more for each flag that is set; `muted`
 * adds `is-muted` rather than an `item-header` modifier.
 */
import { classNames } from '../../kit/base/class-names'
import './item-header.css'

interface ItemHeaderLook {
  className?: string
  muted?: boolean
  normalCase?: boolean
  underline?: boolean
  wordWrap?: boolean
}

/** The class of a title in a list. */
export function itemHeaderClass({ className, muted, normalCase, underline, wordWrap }: ItemHeaderLook) {
  return classNames(
    'item-header',
    className,
    normalCase && 'item-header--normal-case',
    underline && 'item-header--underline',
    wordWrap && 'item-header--word-wrap',
    muted && 'is-muted',
  )
}
