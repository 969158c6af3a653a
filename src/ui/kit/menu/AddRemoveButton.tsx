/*
 * Draws one or two small buttons for the end of a row: the offer in any case, and before it the
 * state once the row is selected. The whole is hidden from assistive technology, so the row has to
 * convey its name and state itself.
 */
import type { HTMLAttributes } from 'react'
import { Add, Check, Close, Icon } from '../../icons'
import { BaseButton } from '../base/BaseButton'
import { classNames } from '../base/class-names'
import styles from './AddRemoveButton.module.css'

/**
 * Removing is worded the same for each verb and so has no entry here.
 */
const verbs = {
  add: { offer: 'Add', state: 'Added' },
  save: { offer: 'Save', state: 'Saved' },
  select: { offer: 'Select', state: 'Selected' },
}

/**
 * Passed on to the outer `span` ahead of `aria-hidden`, which a caller therefore can't override.
 */
export interface AddRemoveButtonProps extends HTMLAttributes<HTMLElement> {
  /**
   * Takes away the `enabled` style and nothing else; the buttons are still drawn.
   */
  disabled?: boolean
  selected?: boolean
  verb?: keyof typeof verbs
}

/** Says at the end of a row whether it is chosen, and what a tap on the row would do. The row itself is the control. */
export function AddRemoveButton({
  className,
  disabled = false,
  selected = false,
  verb = 'add',
  ...attributes
}: AddRemoveButtonProps) {
  // With `save`, an unselected row gets "Save", a selected one "Saved" and "Remove".
  const { offer, state } = verbs[verb]
  return (
    <span
      {...attributes}
      aria-hidden="true"
      className={classNames(styles.holder, !disabled && styles.enabled, className)}
    >
      {selected && (
        <BaseButton className={styles.state} iconStart={<Icon glyph={Check} />} label={state} size="small">
          <span />
        </BaseButton>
      )}
      <BaseButton
        className={styles.offer}
        color={selected ? 'danger' : 'accent'}
        iconStart={<Icon glyph={selected ? Close : Add} />}
        importance="secondary"
        label={selected ? 'Remove' : offer}
        size="small"
      >
        <span />
      </BaseButton>
    </span>
  )
}
