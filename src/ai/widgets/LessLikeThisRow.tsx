/*
 * Draws one reason in the menu for disliking an article, if need be with a strip of buttons for
 * narrower choices. A click on the row calls `onClick`, a click on a button calls the `onChoose`
 * of its choice.
 */
import type { LucideIcon } from 'lucide-react'
import { Icon } from '../../ui/icons'
import { Button } from '../../ui/kit/base/Button'
import { MobileMenuItem } from '../../ui/mobile/menu/MobileMenuItem'

export interface Choice {
  glyph?: LucideIcon
  /**
   * Has to be unique within a row, as React tells the buttons apart by it.
   */
  key: string
  label: string
  onChoose: () => void
}

interface LessLikeThisRowProps {
  /** More precise choices, in a strip below the row. */
  choices?: Choice[]
  glyph: LucideIcon
  label: string
  onClick?: () => void
}

/** A reason why the user may dislike an article. */
export function LessLikeThisRow({ choices, glyph, label, onClick }: LessLikeThisRowProps) {
  // An empty list hides the whole row, because there is nothing to choose. Without a list the row
  // is shown, just with no strip.
  if (choices?.length === 0) return null
  return (
    <>
      <MobileMenuItem className="LessLikeThisSelector__row" onClick={onClick}>
        <Icon glyph={glyph} color="secondary" />
        {label}
      </MobileMenuItem>
      {choices && (
        <div className="LessLikeThisSelector__horizontal-scroll">
          {choices.map((choice) => (
            <Button
              key={choice.key}
              className="LessLikeThisSelector__topic-button"
              iconStart={choice.glyph && <Icon glyph={choice.glyph} />}
              importance="secondary"
              label={choice.label}
              size="medium"
              onClick={choice.onChoose}
            />
          ))}
        </div>
      )}
    </>
  )
}
