/*
 * Draws one row of a listbox: a picture or a spinner, a label with the typed text highlighted, and
 * an indicator for adding or removing. The props that aren't named here go to `ListboxItem` as
 * they are; `selected` and `disabled` are also given to the indicator, so that both show the same
 * state.
 */
import type { ReactNode } from 'react'
import { classNames } from '../../../../ui/kit/base/class-names'
import { LoadingIcon } from '../../../../ui/kit/base/LoadingIcon'
import { MatchingTextLabel } from '../../../../ui/kit/display/Highlighter'
import { AddRemoveButton, type AddRemoveButtonProps } from '../../../../ui/kit/menu/AddRemoveButton'
import type { BaseMenuItemProps } from '../../../../ui/kit/menu/BaseMenuItem'
import { ListboxItem } from '../../../../ui/kit/menu/ListboxItem'
import './AddRemoveMenuItem.css'

interface AddRemoveMenuItemProps
  extends Pick<
    BaseMenuItemProps,
    'active' | 'className' | 'disabled' | 'id' | 'onClick' | 'role' | 'selected'
  > {
  /**
   * Passed to the indicator as its `verb`.
   */
  actionPhrase?: AddRemoveButtonProps['verb']
  /** The typed text, to highlight in the label. */
  highlightedText?: string
  label: string
  /**
   * Puts a spinner in the place of `visual`. It doesn't disable the row; that takes `disabled`.
   */
  loading?: boolean
  visual?: ReactNode
}

/** A row of a `Listbox` that adds something to a folder or a board, or removes it. */
export function AddRemoveMenuItem({
  actionPhrase,
  className,
  highlightedText,
  label,
  loading = false,
  role = 'option',
  visual,
  ...row
}: AddRemoveMenuItemProps) {
  return (
    <ListboxItem {...row} role={role} className={classNames('AddRemoveMenuItem', className)}>
      {loading ? <LoadingIcon size="20" /> : visual}
      <span dir="auto" className="AddRemoveMenuItem__label">
        <MatchingTextLabel label={label} matchingText={highlightedText} />
      </span>
      <AddRemoveButton
        className="AddRemoveMenuItem__indicator"
        disabled={row.disabled}
        selected={row.selected}
        verb={actionPhrase}
      />
    </ListboxItem>
  )
}
